import type { NetworkReport } from "./network";

/** The browser's own flag: a probe of some outside host would call a preview without internet offline. */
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
