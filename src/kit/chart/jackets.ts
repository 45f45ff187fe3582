import { fullImageUrl } from "@/api/images";
import { OLDER_WEB_DOMAIN, SERVICE_ORIGIN } from "@/settings";
import { jacketPictures } from "./jacketPictures";

// Nothing but a port may follow the host: in "https://ours@theirs/" it is only a user's name.
const webAddress = /^https?:\/\/([\w.-]+)(?::\d+)?(?=[/?#]|$)([^?#]*)/i;
const domainOf = (address: string) => webAddress.exec(address)?.[1]?.toLowerCase();

/** Where the service's web pages lived before: stored jacket addresses may still name it. */
const ownDomains = [domainOf(SERVICE_ORIGIN), OLDER_WEB_DOMAIN];

/** The path under which the service knows a picture; undefined for pictures on other sites. */
function servicePath(address: string) {
  if (!/^https?:/i.test(address)) return address;
  const [, host = "", path = "/"] = webAddress.exec(address) ?? [];
  const isOwn = ownDomains.some((domain) => `.${host.toLowerCase()}`.endsWith(`.${domain}`));
  return isOwn ? path : undefined;
}

/**
 * The address of a picture in a record that players write, if it is the service's own. Any other host would learn who
 * reads the record, and when.
 */
export function ownPicture(url: unknown) {
  const address = typeof url === "string" ? url.trim() : "";
  // Browsers read a host after two slashes, whichever way these lean.
  const namesHost = /^(\\|\/\s*[/\\])/.test(address);
  return namesHost || servicePath(address) === undefined ? undefined : address;
}

/** The image source for a jacket's address as the service gives it; undefined without one. */
export function resolveJacketSource(url: unknown) {
  const address = String(url ?? "").trim();
  return jacketPictures.get(servicePath(address) ?? "") ?? fullImageUrl(address);
}
