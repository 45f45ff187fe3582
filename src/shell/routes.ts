import { type SitemapType, usePathname, useSitemap } from "expo-router";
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

/** Tells `openPath` which pages live behind the menu, and which page is open. */
export function useRoutes() {
  const pages = useSitemap();
  const pathname = usePathname();
  useEffect(() => {
    const menu = pages && layoutIn(pages, menuGroup);
    behindMenu = menu ? pagesOf(menu).map(addressPattern) : [];
  }, [pages]);
  useEffect(() => {
    present = pathname;
  }, [pathname]);
}

export const isOpen = (path: string) => path === present;

export function isBehindMenu(path: string) {
  const address = path.replace(/[?#].*/, "").replace(/\/+$/, "") || "/";
  return behindMenu.some((pattern) => pattern.test(address));
}
