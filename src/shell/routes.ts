import { useNavigationContainerRef, usePathname } from "expo-router";
import { useEffect } from "react";

let present = "";
let pagesOpen = () => 0;
let tabsShown = false;

/** Keeps track of the open page, and of whether a link has opened the app there. */
export function useRoutes() {
  const pathname = usePathname();
  const navigation = useNavigationContainerRef();
  useEffect(() => {
    pagesOpen = () => navigation.getRootState()?.routes[0]?.state?.routes.length ?? 0;
    tabsShown = false;
  }, [navigation]);
  useEffect(() => {
    present = pathname;
    if (pagesOpen() === 1) tabsShown = true;
  }, [pathname]);
}

/** Below this page lie only the tabs, which nobody has seen yet. */
export const isLanding = () => pagesOpen() === 2 && !tabsShown;

export const isOpen = (path: string) => path === present;
