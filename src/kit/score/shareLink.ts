import { share } from "@/platform/share";
import { notify } from "@/ui/dialogs";

/** Shares a link with other apps. Cancelling shows no message. */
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
