import type { TextKey } from "@/i18n/en";

type Status = { enabled: boolean; permissionGranted: boolean; running: boolean };

type CheckoutState = {
  /** How it stands; nothing as long as that isn't known. */
  line?: TextKey;
  /** The button that starts it. */
  start?: TextKey;
  isActive: boolean;
  /** It can only be mended in the phone's settings. */
  needsPermission: boolean;
};

export function checkoutState(status: Status | undefined, isCheckedIn: boolean): CheckoutState {
  if (!status?.enabled) {
    return {
      line: status && "checkin.auto.off",
      start: "checkin.auto.enable",
      isActive: false,
      needsPermission: false,
    };
  }
  const needsPermission = !status.permissionGranted;
  const isActive = !needsPermission && status.running;
  const isReady = !needsPermission && !isCheckedIn;
  return {
    line: isActive
      ? "checkin.auto.active"
      : isReady
        ? "checkin.auto.ready"
        : "checkin.auto.needsSetup",
    start: isActive || isReady ? undefined : "checkin.auto.retry",
    isActive,
    needsPermission,
  };
}
