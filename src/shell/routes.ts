import { type SitemapType, useNavigationContainerRef, usePathname, useSitemap } from "expo-router";
import { useEffect } from "react";

/** Pages of this group live behind the menu; all others are stacked on top of it. */
const menuGroup = "./(drawer)/_layout.tsx";

const layoutIn = (route: SitemapType, file: string): SitemapType | undefined =>
  route.contextKey === file
    ? route
    : route.children.map((child) => layoutIn(child, file)).find(Boolean);

/** The screens of a layout, taken from the route files. `first` comes first and is the initial one. */
export function useScreenNames(file: string, first: string) {
  const pages = useSitemap();
  const names = (pages && layoutIn(pages, file))?.children.map(({ filename }) =>
    filename.replace(/(\/_layout)?\.tsx$/, ""),
  );
  return [first, ...(names ?? []).filter((name) => name !== first)];
}

const pagesOf = ({ href, children }: SitemapType): string[] =>
  children.length ? children.flatMap(pagesOf) : [String(href)];

/** A pattern for the paths of a route: "/(drawer)/events/[id]" matches "/events/7". */
export function addressPattern(page: string) {
  const address = page.replace(/\/\([^)]*\)/g, "") || "/";
  return new RegExp(`^${address.replace(/\[[^\]]+\]/g, "[^/]+")}$`);
}

let behindMenu: readonly RegExp[] = [];
let present = "";
let pagesOpen = () => 0;
let menuShown = false;

/** Tells `openPath` which pages live behind the menu, which page is open, and whether a link opened the app there. */
export function useRoutes() {
  const pages = useSitemap();
  const pathname = usePathname();
  const navigation = useNavigationContainerRef();
  useEffect(() => {
    const menu = pages && layoutIn(pages, menuGroup);
    behindMenu = menu ? pagesOf(menu).map(addressPattern) : [];
  }, [pages]);
  useEffect(() => {
    pagesOpen = () => navigation.getRootState()?.routes[0]?.state?.routes.length ?? 0;
    menuShown = false;
  }, [navigation]);
  useEffect(() => {
    present = pathname;
    if (pagesOpen() === 1) menuShown = true;
  }, [pathname]);
}

/** Below this page lies only the signed-in area, which nobody has seen yet. */
export const isLanding = () => pagesOpen() === 2 && !menuShown;

export const isOpen = (path: string) => path === present;

export function isBehindMenu(path: string) {
  const address = path.replace(/[?#].*/, "").replace(/\/+$/, "") || "/";
  return behindMenu.some((pattern) => pattern.test(address));
}
