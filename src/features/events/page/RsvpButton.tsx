/*
 * Shows the viewer's answer to an event on a button that opens a menu for changing it. Only the
 * menu's being open is kept here: a choice goes out through onAnswer, and the button reads
 * differently once a new status comes in.
 */
import { useState } from "react";
import { ActivityIndicator, StyleSheet } from "react-native";
import type { RsvpStatus } from "@/api/groups/events";
import { t } from "@/i18n/texts";
import { colorOf } from "@/ui/colors";
import { IconSymbol } from "@/ui/IconSymbol";
import { OptionSheet } from "@/ui/OptionSheet";
import { Press } from "@/ui/Press";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";

/**
 * The order is that of the menu. The constant types keep each value a literal, which lets a choice
 * be passed to onAnswer as an RsvpStatus.
 */
const answers = [
  { value: "going", label: "Going", sign: "✓", icon: "checkmark" },
  { value: "interested", label: "Interested", sign: "★", icon: "star.fill" },
  { value: "declined", label: "Can't go", sign: "✗", icon: "xmark" },
] as const;

type RsvpButtonProps = {
  /**
   * Any string is accepted; one that matches no answer is treated as no answer.
   */
  status: string | null | undefined;
  busy: boolean;
  onAnswer: (status: RsvpStatus | null) => void;
};

/** The viewer's answer, and the menu that changes it. */
export function RsvpButton({ status, busy, onAnswer }: RsvpButtonProps) {
  const { theme } = useTheme();
  const [isOpen, setOpen] = useState(false);
  // Undefined until the viewer has answered. The button then reads "RSVP" on solid accent, and the
  // menu offers no removal, as there is nothing to remove.
  const answer = answers.find(({ value }) => value === status);
  // Colours the text, the arrow and the spinner alike, to suit the pale tint of an answered button
  // or the solid accent of an unanswered one.
  const ink = answer ? colorOf(theme, "accent") : theme.textOnAccent;
  // "none" exists only inside the menu and is turned into null for onAnswer. Choosing the current
  // answer again calls nothing: with "going" set, "going" is ignored and "interested" is sent.
  const removal = { value: "none", label: t("events.removeRsvp"), icon: "minus" } as const;
  return (
    <>
      <Press
        name={t("events.changeRsvp")}
        busy={busy}
        hitSlop={6}
        onPress={() => setOpen(true)}
        style={[
          styles.button,
          answer
            ? { borderColor: ink, backgroundColor: theme.accentTint }
            : { borderColor: theme.accent, backgroundColor: theme.accent },
        ]}
      >
        {busy ? (
          <ActivityIndicator size="small" color={ink} />
        ) : (
          <Txt kind="small" weight="700" color={ink}>
            {answer ? `${answer.sign} ${answer.label}` : "RSVP"}
          </Txt>
        )}
        <IconSymbol name="chevron.down" size={14} color={ink} />
      </Press>
      {isOpen && (
        <OptionSheet
          title={t("events.yourRsvp")}
          options={answer ? [...answers, removal] : answers}
          value={answer?.value}
          onChange={(value) => value !== answer?.value && onAnswer(value === "none" ? null : value)}
          onClose={() => setOpen(false)}
        />
      )}
    </>
  );
}

/**
 * The minimum width keeps the button from collapsing when the spinner takes the place of the
 * words.
 */
const styles = StyleSheet.create({
  button: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: space.xs,
    minHeight: 32,
    minWidth: 80,
    paddingHorizontal: space.m,
    borderRadius: radius.s,
    borderWidth: 1,
  },
});
