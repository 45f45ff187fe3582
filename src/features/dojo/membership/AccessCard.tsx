/*
 * Shows a member's access to the venue, with advice on what to do next and a way to cancel. The
 * subscription decides between its details and a plain description, while has_access decides the
 * card's look; the two are judged separately. Cancelling goes through a confirmation to the
 * caller, which also reports when it is under way.
 */
import { StyleSheet } from "react-native";
import type { VenueAccess } from "@/api/records/venueAccess";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { confirmAction } from "@/ui/dialogs";
import { Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { describeAccess, isRunning } from "./summary";
import { VenueMembershipDetails } from "./VenueMembershipDetails";

type AccessCardProps = {
  access: VenueAccess;
  /** Missing while it isn't known. */
  isApproved: boolean | undefined;
  /** What continuous membership has earned the member. */
  stripeMessage?: string | null;
  isCancelling: boolean;
  onCancel: () => void;
};

/** Where the member stands at the venue. */
export function AccessCard(props: AccessCardProps) {
  // isApproved has three states. True may bring the advice to buy, false brings the request to
  // contact an admin, and undefined shows neither, so nobody is turned away while it is still
  // unknown.
  const { access, isApproved, stripeMessage, isCancelling, onCancel } = props;
  const { subscription, has_access } = access;
  const styles = useThemedStyles(makeStyles);
  // Nothing is cancelled by the press itself: onCancel is handed to the dialog as the action to
  // confirm.
  const ask = () =>
    confirmAction(
      "Cancel membership?",
      "Access continues until the end of the current period.",
      onCancel,
      { confirmLabel: "Cancel membership", destructive: true },
    );
  // The advice to buy needs approval, no access and no running subscription. Someone whose
  // subscription runs without giving access sees the cancel button instead.
  return (
    <Card style={has_access ? styles.live : styles.none}>
      {subscription ? (
        <VenueMembershipDetails access={access} subscription={subscription} />
      ) : (
        <Txt kind="title" role="heading">
          {describeAccess(access)}
        </Txt>
      )}
      {subscription && !!stripeMessage && (
        <Txt kind="small" color="accent">
          {stripeMessage}
        </Txt>
      )}
      {isApproved && !has_access && !isRunning(subscription) && (
        <Txt color="textMuted">
          You're whitelisted to visit the Dojo — buy a day pass or membership below.
        </Txt>
      )}
      {isApproved === false && (
        <Txt color="textMuted">
          You need to be approved by an admin before you can purchase access. Please contact the
          venue admin.
        </Txt>
      )}
      {isRunning(subscription) && (
        <Row>
          <Button
            variant="dangerText"
            label={isCancelling ? "Cancelling…" : "Cancel membership"}
            disabled={isCancelling}
            onPress={ask}
          />
        </Row>
      )}
    </Card>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    live: { backgroundColor: theme.accentTint, borderColor: theme.accentDeep },
    none: { backgroundColor: theme.surfaceMuted },
  });
