import NetInfo, { type NetInfoState } from "@react-native-community/netinfo";
import { Platform } from "react-native";
import { wait } from "@/lib/wait";
import { isAppInFront } from "./appFocus";
import { untilInFront } from "./whileInFront";

export type NetworkReport = Pick<NetInfoState, "isConnected" | "isInternetReachable">;

/** Android cuts the connection of an app that has been left. */
export const isCutOff = () => !isAppInFront();

/** It gives the connection back a moment after the app's return. */
export async function untilConnected() {
  if (!isCutOff()) return;
  await untilInFront();
  await wait(1_000);
}

/** Until Android 9, nobody can tell how fast a VPN is, and the library takes that for no connection. */
const isUnclear = ({ type }: NetInfoState) => type === "vpn" && Number(Platform.Version) < 29;

/** Since Android 15, apps that were left are cut off within seconds, also while the phone itself is online. */
const isOnlyInFront = ({ isConnected, isInternetReachable }: NetworkReport) =>
  Number(Platform.Version) >= 35 && isConnected && isInternetReachable !== false;

/** Reports the network state now and on every change. Returns a function to stop. */
export function watchNetwork(onReport: (report: NetworkReport) => void) {
  let latest: NetInfoState | undefined;
  async function tell(state: NetInfoState) {
    latest = state;
    const report = isUnclear(state) ? { ...state, isInternetReachable: null } : state;
    if (isOnlyInFront(report)) await untilConnected();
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
