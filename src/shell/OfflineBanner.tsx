/*
 * Tells the user when the phone has no connection, and passes the same news to the query library.
 * The hook turns network reports into one state; the banner mounts a strip for as long as that
 * state is offline. Whether the strip was pressed away is kept in the strip itself, so it is
 * forgotten once the connection returns.
 */
import { onlineManager } from "@tanstack/react-query";
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { type NetworkReport, watchNetwork } from "@/platform/network";
import { IconSymbol } from "@/ui/IconSymbol";
import { useAnnouncement } from "@/ui/Outcome";
import { Press } from "@/ui/Press";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";

/** Tracks the phone's network state, and pauses the query cache while offline. */
export function useConnectivity() {
  // Online is assumed until the first report, so no banner flashes at the start. `isKnown` tells
  // that assumption from a real report.
  const [state, setState] = useState({ isOnline: true, isKnown: false });
  useEffect(() => {
    // A report that arrives after the cleanup is dropped by this flag.
    let live = true;
    const onReport = ({ isConnected, isInternetReachable }: NetworkReport) => {
      if (!live) return;
      // Only a clear `false` counts as offline. Connected with reachability still null is online;
      // connected with reachability false is not.
      const isOnline = isConnected !== false && isInternetReachable !== false;
      setState({ isOnline, isKnown: true });
      onlineManager.setOnline(isOnline);
    };
    let stop: (() => void) | undefined;
    try {
      stop = watchNetwork(onReport);
    } catch {
      // If the phone can't tell, assume it is online.
    }
    return () => {
      live = false;
      // `stop` is undefined if watching could not start.
      stop?.();
    };
  }, []);
  return state;
}

export function OfflineBanner() {
  const { isOnline } = useConnectivity();
  return isOnline ? null : <OfflineStrip />;
}

const message =
  "You’re offline — showing what was loaded last. Changes will send when you’re back.";

/** It covers the buttons at the top of the page, so a press hides it until the connection drops again. */
function OfflineStrip() {
  const [shown, setShown] = useState(true);
  const { theme } = useTheme();
  const { top, left, right } = useSafeAreaInsets();
  useAnnouncement(message);
  if (!shown) return null;
  return (
    <View role="alert" aria-live="polite" style={styles.place}>
      <Press
        role="none"
        onPress={() => setShown(false)}
        style={{
          flexDirection: "row",
          alignItems: "center",
          justifyContent: "center",
          gap: space.s,
          paddingTop: top + space.s,
          paddingBottom: space.s,
          paddingLeft: left + space.l,
          paddingRight: right + space.l,
          backgroundColor: theme.accentDeep,
        }}
      >
        <IconSymbol name="wifi.slash" size={14} color="textOnAccent" />
        <Txt kind="small" weight="700" color="textOnAccent" style={{ flexShrink: 1 }}>
          {message}
        </Txt>
      </Press>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { position: "absolute", top: 0, left: 0, right: 0 },
});
