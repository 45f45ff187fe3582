import { onlineManager, type Query, useQueryClient } from "@tanstack/react-query";
import { useNavigationContainerRef } from "expo-router";
import { CommonActions, useNavigationState } from "expo-router/react-navigation";
import { createContext, type ReactNode, useEffect, useRef, useState } from "react";
import { Keyboard, View } from "react-native";
import { isRefusal } from "@/api/client";
import { isMetered } from "@/platform/network";
import { areRoutesWarm } from "@/platform/warmRoutes";
import { useAfterChange } from "@/ui/useAfterChange";

/** How long nothing must have loaded, and nobody touched the screen. */
const quiet = 400;

/** Whether the service couldn't answer. What only asks the phone says nothing of that. */
const hasFailed = ({ state: { error }, options }: Query) =>
  !!error && !isRefusal(error) && options.networkMode !== "always";

/** The tab that is being drawn ahead. */
export const AheadTab = createContext<string | undefined>(undefined);

type TabsAheadProps = {
  names: readonly string[];
  /** Reads much: it isn't drawn ahead where the player pays for that. */
  costly: string;
  children: ReactNode;
};

/**
 * Around the tabs. On a cheap phone, each takes half a second to open for the first time. So their first screens are drawn
 * while the phone has nothing else to do, one after the other.
 */
export function TabsAhead({ names, costly, children }: TabsAheadProps) {
  const client = useQueryClient();
  const navigation = useNavigationContainerRef();
  const [canAfford, setCanAfford] = useState(false);
  useEffect(() => {
    void isMetered().then((metered) => setCanAfford(!metered));
  }, []);
  // Not below other pages, nor in the further sets of tabs that lie there.
  const next = useNavigationState(({ index, routes }) => {
    const opened = routes[0]?.state?.routes;
    const isDue = (name: string) =>
      (canAfford || name !== costly) && !opened?.some((route) => route.name === name);
    return index ? null : names.find(isDue);
  });
  const [ahead, setAhead] = useState<string>();
  /** What a touch has interrupted goes on later. */
  const [isInterrupted, setInterrupted] = useState(false);
  /** When the phone last had something to do. */
  const busy = useRef(0);
  const isCovered = next === null;
  useAfterChange(isCovered, () => {
    busy.current = Date.now();
  });

  useEffect(() => {
    if (isCovered || (!next && !ahead)) return;
    const timer = setInterval(() => {
      const now = Date.now();
      // Offline, there is nothing to draw yet.
      const isIdle = !client.isFetching() && areRoutesWarm() && onlineManager.isOnline();
      if (!isIdle || Keyboard.isVisible()) busy.current = now;
      if (now - busy.current < quiet) return;
      if (isInterrupted) {
        busy.current = now;
        return setInterrupted(false);
      }
      // The last one rests first: whatever has failed on screen then is the open page's, and the service has enough to do.
      if (ahead || !next) return setAhead(undefined);
      if (client.getQueryCache().findAll({ type: "active", predicate: hasFailed }).length) return;
      busy.current = now;
      setAhead(next);
      navigation.current?.dispatch(CommonActions.preload(next));
    }, quiet / 4);
    return () => clearInterval(timer);
  }, [client, navigation, isCovered, next, ahead, isInterrupted]);

  return (
    <View
      style={{ flex: 1 }}
      onTouchStart={() => {
        busy.current = Date.now();
        if (ahead) setInterrupted(true);
      }}
    >
      <AheadTab value={isCovered || isInterrupted ? undefined : ahead}>{children}</AheadTab>
    </View>
  );
}
