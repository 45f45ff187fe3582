import NetInfo, { type NetInfoState } from "@react-native-community/netinfo";
import { Platform } from "react-native";
import { untilInFront } from "./whileInFront";

export type NetworkReport = Pick<NetInfoState, "isConnected" | "isInternetReachable">;

/** Until Android 9, nobody can tell how fast a VPN is, and the library takes that for no connection. */
const isUnclear = ({ type }: NetInfoState) => type === "vpn" && Number(Platform.Version) < 29;

/** Since Android 15, an app in the background soon has no network, although the phone has one. */
const isOnlyInFront = ({ isConnected, isInternetReachable }: NetworkReport) =>
  Number(Platform.Version) >= 35 && isConnected && isInternetReachable !== false;

/** Reports the network state now and on every change. Returns a function to stop. */
export function watchNetwork(onReport: (report: NetworkReport) => void) {
  let latest: NetInfoState | undefined;
  async function tell(state: NetInfoState) {
    latest = state;
    const report = isUnclear(state) ? { ...state, isInternetReachable: null } : state;
    if (isOnlyInFront(report)) await untilInFront();
    if (latest === state) onReport(report);
  }
  void NetInfo.fetch().then(tell, () => undefined);
  return NetInfo.addEventListener(tell);
}

/** Whether the player pays for what is downloaded. */
export const isMetered = () =>
  NetInfo.fetch().then(
    ({ details }) =>
      !!(details && "isConnectionExpensive" in details && details.isConnectionExpensive),
    () => true,
  );
