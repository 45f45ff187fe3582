import type { Id } from "@/api/address";
import { share } from "@/platform/share";
import { WEB_ORIGIN } from "@/settings";
import { notify } from "@/ui/dialogs";

/** Whatever has a public page of its own, by the name that its address begins with. */
export type PublicKind = "play" | "song" | "post" | "upscore" | "clear" | "weekly-play" | "live";

export const publicLink = (kind: PublicKind, id: Id) =>
  `${WEB_ORIGIN}/${kind}/${encodeURIComponent(id)}`;

/** Offers a link to the phone's other apps. Whoever changes their mind hears nothing more of it. */
export async function shareLink({
  title,
  text,
  url,
}: {
  title: string;
  text: string;
  url: string;
}) {
  const outcome = await share.text(title, text ? `${text}\n${url}` : url).catch(() => undefined);
  if (outcome === "copied") notify("Link copied", url);
}
