import { fullImageUrl } from "@/api/images";
import { OLDER_WEB_DOMAIN, SERVICE_ORIGIN } from "@/settings";
import { jacketPictures } from "./jacketPictures";

const webAddress = /^https?:\/\/([^/?#:@]+)(?::\d+)?(\/[^?#]*)?/i;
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

/** The image source for a jacket's address as the service gives it; undefined without one. */
export function resolveJacketSource(url: unknown) {
  const address = String(url ?? "").trim();
  return jacketPictures.get(servicePath(address) ?? "") ?? fullImageUrl(address);
}
