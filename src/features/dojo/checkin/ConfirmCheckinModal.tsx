/*
 * Asks for a last confirmation before a check-in and sends it through `useCheckIn`. The text, the
 * warning and whether one can confirm follow from the chosen member and the user's open visit. The
 * parent owns the member, while this component keeps only whether the picker is open. Given
 * `people`, the dialog also has a row that opens `PersonPicker`, whose choice goes up to the
 * parent and comes back as `member`.
 */
import type { UseQueryResult } from "@tanstack/react-query";
import { type ComponentProps, useState } from "react";
import { StyleSheet } from "react-native";
import { isSameId } from "@/api/address";
import type { Checkin } from "@/api/records/venue";
import type { ApprovedUser } from "@/api/records/venueAccess";
import { t } from "@/i18n/texts";
import { authorName } from "@/kit/people/authorName";
import { useAuth } from "@/shell/session";
import { markOf } from "@/ui/colors";
import { Dialog } from "@/ui/Dialog";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { Column } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { PersonPicker } from "./PersonPicker";
import { type Member, useCheckIn } from "./queries";

/**
 * Includes whatever `useCheckIn` takes, because the props are handed to that hook whole. A new
 * need of the hook thereby becomes a prop of this dialog.
 */
type ConfirmCheckinModalProps = Parameters<typeof useCheckIn>[0] & {
  /** The user's open visit. */
  checkin: Checkin | null | undefined;
  /** Whom an administrator has chosen, in place of the user. */
  member: Member | undefined;
  onChoose: ComponentProps<typeof PersonPicker>["onChoose"];
  /** Whom to choose from, for administrators. */
  people: UseQueryResult<ApprovedUser[]> | undefined;
  onCancel: () => void;
  /**
   * Handed to `write` together with the member, whereas `onCancel` is what closing the dialog
   * calls.
   */
  onDone: () => void;
};

/** The last question before a check-in at a cabinet. */
export function ConfirmCheckinModal(props: ConfirmCheckinModalProps) {
  const { machine, checkin, member, onChoose, people, onCancel, onDone } = props;
  const { theme } = useTheme();
  const { user } = useAuth();
  const [isPicking, setPicking] = useState(false);
  const { write, isPending, error, forgetError } = useCheckIn(props);
  const target = member ? authorName(member.username) : "You";
  // True when the user would check in where they already are, which disables the confirm button.
  // Choosing a member lifts that, as the open visit is the user's and says nothing about the
  // member.
  const isHere = !member && isSameId(machine.id, checkin?.machine_id);
  // A user with a visit at cabinet 1 who picks cabinet 2 is warned that the first visit ends.
  // Without a visit the optional chain gives undefined and there is no warning, nor is there one
  // for a chosen member.
  const isMoving = !member && !isHere && checkin?.machine_id !== undefined;
  const amber = markOf(theme, "amber");
  return (
    <>
      <Dialog
        title="Check in"
        text={
          isHere
            ? `You're already checked in at ${machine.name}. Pick who to check in below — pads fit two.`
            : `${member ? `${target} will` : "You'll"} be checked in at ${machine.name}.`
        }
        confirmLabel="Confirm"
        disabled={isHere}
        busy={isPending}
        error={error}
        errorText="Check-in failed."
        onConfirm={() => write(member, onDone)}
        onClose={onCancel}
      >
        {people && (
          <Press
            disabled={isPending}
            onPress={() => setPicking(true)}
            style={[styles.who, { borderColor: theme.borderStrong }]}
          >
            <Column fill>
              <Txt kind="eyebrow" color="textDim">
                {t("checkin.checkingIn")}
              </Txt>
              <Txt kind="label" numberOfLines={1}>
                {target}
              </Txt>
            </Column>
            <IconSymbol name="chevron.down" size={16} color="textMuted" />
          </Press>
        )}
        {isMoving && (
          <Txt
            kind="small"
            color={amber.ink}
            style={[styles.warning, { backgroundColor: amber.tint }]}
          >
            Active session found — this will check you out from{" "}
            {checkin?.machine_name || "the other cabinet"} first.
          </Txt>
        )}
      </Dialog>
      {people && isPicking && (
        <PersonPicker
          people={people}
          viewerId={user?.id}
          chosen={member}
          onChoose={(chosen) => {
            // It was about somebody else.
            forgetError();
            // The choice is stored by the parent, so the title row and the text change when
            // `member` comes back as a prop.
            onChoose(chosen);
          }}
          onClose={() => setPicking(false)}
        />
      )}
    </>
  );
}

/**
 * The warning's tint lies on the text itself, where rounded corners need `overflow: "hidden"` to
 * clip the background on iOS.
 */
const styles = StyleSheet.create({
  who: {
    flexDirection: "row",
    alignItems: "center",
    gap: space.s,
    paddingHorizontal: space.m,
    paddingVertical: space.s,
    borderRadius: radius.m,
    borderWidth: 1,
  },
  warning: { padding: space.m, borderRadius: radius.m, overflow: "hidden" },
});
