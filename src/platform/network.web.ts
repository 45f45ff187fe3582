import type { NetworkReport } from "./network";

/** Uses the browser's flag: probing an external host would report a local preview as offline. */
export function watchNetwork(onReport: (report: NetworkReport) => void) {
  const report = () => onReport({ isConnected: navigator.onLine, isInternetReachable: null });
  report();
  window.addEventListener("online", report);
  window.addEventListener("offline", report);
  return () => {
    window.removeEventListener("online", report);
    window.removeEventListener("offline", report);
  };
}

/** Tabs keep their connection. */
export const isCutOff = () => false;
export const untilConnected = async () => {};

type Connection = { saveData?: boolean };

/** Browsers only know whether somebody has asked to save data. */
export const isMetered = async () =>
  !!(navigator as { connection?: Connection }).connection?.saveData;
