import NetInfo, { type NetInfoState } from "@react-native-community/netinfo";

export type NetworkReport = Pick<NetInfoState, "isConnected" | "isInternetReachable">;

/** Reports the network state now and on every change. Returns a function to stop. */
export function watchNetwork(onReport: (report: NetworkReport) => void) {
  void NetInfo.fetch().then(onReport, () => undefined);
  return NetInfo.addEventListener(onReport);
}

/** Whether the player pays for what is downloaded. */
export const isMetered = () =>
  NetInfo.fetch().then(
    ({ details }) =>
      !!(details && "isConnectionExpensive" in details && details.isConnectionExpensive),
    () => true,
  );
