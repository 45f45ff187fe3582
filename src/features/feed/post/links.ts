import { WEB_ORIGIN } from "@/settings";

const serviceHost = new URL(WEB_ORIGIN).host;
const SERVICE_WEB_HOSTS = [serviceHost, `www.${serviceHost}`];

/** Paths that open the website, although the app has pages for the first three. */
const WEBSITE_ONLY_PREFIXES = [
  "/dojo/membership",
  "/shop",
  "/dojo/fridge",
  "/legacy",
  "/download",
  "/api/",
  "/_expo/",
  "/weekly-play/",
];

/** Compared as a whole, since the path of an app page may start the same way. */
const websitePages = ["/privacy", "/terms", "/guidelines", "/support"];

function isWebsiteOnly(path: string) {
  const address = path.toLowerCase();
  return (
    WEBSITE_ONLY_PREFIXES.some(
      (prefix) => address.startsWith(prefix) || `${address}/` === prefix,
    ) ||
    websitePages.includes(address.replace(/\/$/, "")) ||
    /\.[a-z\d]{2,5}$/.test(address)
  );
}

type LinkTarget = { kind: "route"; path: string } | { kind: "external"; url: string };

/** Where a link leads: to a page of this app or out of it. Null for what isn't an address. */
export function resolveAppLink(link: string): LinkTarget | null {
  const url = link.trim();
  if (!URL.canParse(url)) return null;
  const { protocol, host, pathname, search, hash } = new URL(url);
  const isOurs = /^https?:$/.test(protocol) && SERVICE_WEB_HOSTS.includes(host);
  if (!isOurs || pathname === "/" || isWebsiteOnly(pathname)) return { kind: "external", url };
  // With two slashes at its start, the path would name another site.
  return { kind: "route", path: pathname.replace(/^\/+/, "/") + search + hash };
}

export const displayLink = (url: string) =>
  url
    .trim()
    .replace(/^https?:\/\//i, "")
    .replace(/^www\./i, "");

/** Splits a text at its links: every second piece is one. Punctuation at the end of a link belongs to the sentence. */
export const splitAtLinks = (text: string) =>
  text.split(/(https?:\/\/[^\s<>()]*[^\s<>().,;:!?'"”’])/i);
