/*
 * Shows how automatic checkout stands on this phone and lets the member switch it. The status
 * query feeds checkoutState, which picks the line of text and the start button; switching on
 * passes through a disclosure first, switching off doesn't. Whichever way a switch ends, the
 * status is read again, so the card follows what the phone reports and not what was pressed.
 */
import { useMutation } from "@tanstack/react-query";
import { ActivityIndicator } from "react-native";
import type { Checkin } from "@/api/records/venue";
import { currentSession } from "@/api/session";
import { t } from "@/i18n/texts";
import { phoneLocation } from "@/platform/location";
import {
  disableBackgroundCheckin,
  enableBackgroundCheckin,
  syncBackgroundCheckin,
} from "@/shell/checkin/backgroundCheckin";
import { backgroundCheckinQuery } from "@/shell/checkin/queries";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { confirmAction } from "@/ui/dialogs";
import { Row } from "@/ui/Row";
import { Notice } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { usePageQuery } from "@/ui/usePageQuery";
import { checkoutState } from "./checkoutState";

type AutomaticCheckoutProps = { userId: string; checkin?: Checkin | null };

/** Turns automatic checkout on and off, and tells whether it works. */
export function AutomaticCheckout({ userId, checkin }: AutomaticCheckoutProps) {
  const { theme } = useTheme();
  const status = usePageQuery(backgroundCheckinQuery(userId));
  // What remains in last is the latest switch's outcome and its argument, true for on and false
  // for off. A failed "off" counts as an error in any case, a failed "on" only while checkoutState
  // still offers a start. Say "on" fails during a visit because location is off: the status is
  // enabled but not running, start is "retry" and the error shows. Once a later status says
  // running, start is undefined and the error goes by itself.
  const { mutate, isPending, ...last } = useSwitch({ userId, checkin }, status.refetch);
  // A visit that has only just begun has no id yet, and can't be tracked before.
  const { line, start, isActive, needsPermission } = checkoutState(status.data, !!checkin?.id);
  // What couldn't start does so by itself once location is on, or with the next visit. Then nothing is left to start.
  const isError = last.isError && (!last.variables || !!start);
  // Compared with false, so that a status not yet read doesn't pass for an unsupported phone.
  const isUnsupported = status.data?.supported === false;
  // An approximate location is mentioned only when something is wrong as well; its text then takes
  // the place of the general setup error.
  const isApproximate = !!status.data?.approximate && (isError || needsPermission);

  // Nothing is switched on until the disclosure is confirmed.
  const ask = () =>
    confirmAction(t("checkin.auto.title"), t("checkin.auto.disclosure"), () => mutate(true), {
      confirmLabel: t("checkin.auto.continue"),
      cancelLabel: t("common.cancel"),
    });

  // At most one notice shows: trouble with the setup goes before a status that couldn't be read.
  // The button to the phone's settings comes with a failed switch or a missing permission, the
  // retry button with an unreadable status.
  return (
    <Card title={t("checkin.auto.title")}>
      {line && (
        <Txt kind="label" color={isActive ? "accent" : "text"} aria-live="polite">
          {t(line)}
        </Txt>
      )}
      <Txt kind="small" color="textMuted">
        {t("checkin.auto.description")}
      </Txt>
      {status.isLoading && <ActivityIndicator color={theme.spinner} />}
      {isUnsupported && <Txt kind="small">{t("checkin.auto.unsupported")}</Txt>}
      {isError || isApproximate ? (
        <Notice
          stay={!isError}
          text={t(isApproximate ? "checkin.auto.approximate" : "checkin.auto.setupError")}
        />
      ) : (
        status.isError && <Notice stay text={t("checkin.auto.statusError")} />
      )}
      <Row wrap gap="s">
        {start && (
          <Button
            label={t(start)}
            busy={isPending}
            busyLabel={t("checkin.auto.settingUp")}
            disabled={status.isLoading || isUnsupported}
            onPress={ask}
          />
        )}
        {!!status.data?.enabled && (
          <Button
            variant="secondary"
            label={t("checkin.auto.disable")}
            disabled={isPending}
            onPress={() => mutate(false)}
          />
        )}
        {(isError || needsPermission) && (
          <Button
            variant="secondary"
            label={t("checkin.auto.settings")}
            onPress={() => void phoneLocation.openSettings()}
          />
        )}
        {status.isError && (
          <Button
            variant="secondary"
            label={t("checkin.auto.retry")}
            busy={status.isFetching}
            onPress={() => void status.refetch()}
          />
        )}
      </Row>
    </Card>
  );
}

function useSwitch({ userId, checkin }: AutomaticCheckoutProps, readAgain: () => unknown) {
  return useMutation({
    // All of this happens on the phone.
    networkMode: "always",
    // Enabling has to come before the sync, which hands over the current visit. An error from any
    // step rejects the mutation and so reaches isError in the card.
    async mutationFn(on: boolean) {
      if (!on) return disableBackgroundCheckin(userId);
      // Taken before the wait, because enabling can outlast the session. If it's over by then, the
      // visit isn't synced for a member who is no longer signed in.
      const session = currentSession();
      await enableBackgroundCheckin(userId);
      if (session.isOver()) return;
      await syncBackgroundCheckin(userId, checkin);
      // Without location the sync starts nothing, and tells nobody.
      if (checkin?.id && !(await phoneLocation.isSwitchedOn())) throw new Error("Location is off");
    },
    onSettled: readAgain,
  });
}
