import { type SitemapType, usePathname, useSitemap } from "expo-router";
import { useEffect } from "react";

/** The group whose pages lie behind the menu; all others lie above it. */
const menuGroup = "./(drawer)/_layout.tsx";

const layoutIn = (route: SitemapType, file: string): SitemapType | undefined =>
  route.contextKey === file
    ? route
    : route.children.map((child) => layoutIn(child, file)).find(Boolean);

/** The names of a layout's pages: each exists because its file does. `first` is the one to begin with. */
export function useScreenNames(file: string, first: string) {
  const pages = useSitemap();
  const names = (pages && layoutIn(pages, file))?.children.map(({ filename }) =>
    filename.replace(/(\/_layout)?\.tsx$/, ""),
  );
  return [first, ...(names ?? []).filter((name) => name !== first)];
}

const pagesOf = ({ href, children }: SitemapType): string[] =>
  children.length ? children.flatMap(pagesOf) : [String(href)];

/** The addresses that "/(drawer)/events/[id]" stands for, like "/events/7". */
export function addressPattern(page: string) {
  const address = page.replace(/\/\([^)]*\)/g, "") || "/";
  return new RegExp(`^${address.replace(/\[[^\]]+\]/g, "[^/]+")}$`);
}

let behindMenu: readonly RegExp[] = [];
let present = "";

/** Lets `openPath` know which pages lie behind the menu, and which page is open. */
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
