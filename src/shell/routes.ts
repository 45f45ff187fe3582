import { useNavigationContainerRef, usePathname } from "expo-router";
import { CommonActions } from "expo-router/react-navigation";
import { useEffect } from "react";

let present = "";
let pagesOpen = () => 0;
let tabsShown = false;
let arrival = Promise.withResolvers<void>();

/** Ends once there are pages. What opened one earlier would put it in the place of the tabs. */
export const pagesThere = () => arrival.promise;

/** What lies below these pages, where a link has opened one. All others lie right above home. */
const lists: Record<string, { name: string; params?: object }> = {
  "conversation/[id]": { name: "(drawer)/messages" },
  "instagram/[id]": { name: "(drawer)/messages", params: { channel: "instagram" } },
  "skill/[slug]": { name: "(drawer)/skill" },
  "tournament/[id]/index": { name: "(drawer)/tournaments" },
};

type Navigation = ReturnType<typeof useNavigationContainerRef>;

/** So that the back key and all other ways back find the list, too. */
function layListBelow(navigation: Navigation) {
  const stack = navigation.getRootState()?.routes[0]?.state;
  const [tabs, page, ...more] = stack?.routes ?? [];
  const list = page && lists[page.name];
  if (!stack?.key || !tabs || !list || more.length) return;
  const below = [tabs, { key: `${list.name}:below`, ...list }];
  // One after the other, as if they had been opened: browsers keep an entry for each.
  for (const routes of [below, [...below, page]]) {
    const state = { ...stack, index: routes.length - 1, routes } as typeof stack;
    navigation.dispatch({ ...CommonActions.reset(state), target: stack.key });
  }
}

/** Keeps track of the open page, and of whether a link has opened the app there. */
export function useRoutes() {
  const pathname = usePathname();
  const navigation = useNavigationContainerRef();
  useEffect(() => {
    pagesOpen = () => navigation.getRootState()?.routes[0]?.state?.routes.length ?? 0;
    tabsShown = false;
    layListBelow(navigation);
    arrival.resolve();
    return () => {
      arrival = Promise.withResolvers();
    };
  }, [navigation]);
  useEffect(() => {
    present = pathname;
    if (pagesOpen() === 1) tabsShown = true;
  }, [pathname]);
}

/** Below this page lie only the tabs, which nobody has seen yet. */
export const isLanding = () => pagesOpen() === 2 && !tabsShown;

export const isOpen = (path: string) => path === present;
