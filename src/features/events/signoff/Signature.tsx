/*
 * Closes every signing form with a box to tick, an error line and the button that signs. The form
 * above decides whether its own fields are complete, and this part adds the condition that the
 * guest has agreed to the present wording. Sending is left to the caller, which reports back
 * through `busy` and `error`.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { EventRequirement } from "@/api/records/events";
import { Button } from "@/ui/Button";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { Column } from "@/ui/Row";
import { radius, space, touchSize } from "@/ui/scale";
import { ErrorLine } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { wordsOf } from "./steps";

type SignatureProps = {
  requirement: EventRequirement;
  /** What the guest agrees to, in a sentence. */
  agreement: string;
  label: string;
  /** Whether everything else is filled in. */
  isReady: boolean;
  busy: boolean;
  error: string | null | undefined;
  onSign: () => void;
};

/** The end of a form: the guest agrees, and signs. */
export function Signature(props: SignatureProps) {
  const { requirement, agreement, label, isReady, busy, error, onSign } = props;
  const words = wordsOf(requirement);
  // Once the host changes the text, it is another one.
  const [agreedTo, setAgreedTo] = useState<string>();
  // The wording itself is remembered, not a mere yes. If the guest ticks at wording A and the host
  // changes it to B, the comparison fails and the box is clear again, without an effect to reset
  // it.
  const agreed = agreedTo === words;
  // An earlier error is hidden while a new attempt runs. The hint below the button speaks only of
  // missing fields, not of an unticked box.
  return (
    <Column gap="m">
      <AgreeRow
        label={agreement}
        on={agreed}
        onChange={(on) => setAgreedTo(on ? words : undefined)}
      />
      {error && !busy && <ErrorLine error={null} fallback={error} />}
      <Button label={label} busy={busy} disabled={!agreed || !isReady} onPress={onSign} />
      {!isReady && (
        <Txt kind="caption" color="textDim" align="center">
          Something above is missing or incomplete.
        </Txt>
      )}
    </Column>
  );
}

type AgreeRowProps = { label: string; on: boolean; onChange: (on: boolean) => void };

/**
 * Holds no state of its own: it reports the opposite of `on`, and the parent decides. The whole
 * row is the checkbox, so pressing the sentence works too.
 */
function AgreeRow({ label, on, onChange }: AgreeRowProps) {
  const { theme } = useTheme();
  const box = on
    ? { borderColor: theme.accent, backgroundColor: theme.accent }
    : { borderColor: theme.borderStrong };
  return (
    <Press
      role="checkbox"
      label={label}
      checked={on}
      onPress={() => onChange(!on)}
      style={styles.row}
    >
      <View style={[styles.box, box]}>
        {on && <IconSymbol name="checkmark" size={16} color="textOnAccent" />}
      </View>
      <Column fill>
        <Txt kind="small">{label}</Txt>
      </Column>
    </Press>
  );
}

/**
 * The box is small, so the row's minimum height is what makes it easy to hit.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: space.m, minHeight: touchSize },
  box: {
    width: 24,
    height: 24,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.s / 2,
    borderWidth: 1,
  },
});
