import { share } from "@/platform/share";
import { notify } from "@/ui/dialogs";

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
