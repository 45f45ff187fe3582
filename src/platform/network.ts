import NetInfo, { type NetInfoState } from "@react-native-community/netinfo";

export type NetworkReport = Pick<NetInfoState, "isConnected" | "isInternetReachable">;

/** Reports the phone's network, now and on every change, until the returned function is called. */
export function watchNetwork(onReport: (report: NetworkReport) => void) {
  void NetInfo.fetch().then(onReport, () => undefined);
  return NetInfo.addEventListener(onReport);
}
