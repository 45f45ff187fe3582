import { path } from "@/api/address";
import { apiBaseUrl } from "@/api/baseUrl";
import type { Play } from "@/api/records/plays";
import { share } from "@/platform/share";
import { authorName } from "../people/authorName";
import { publicLink } from "./publicLink";
import { scoreFacts, scoreLine } from "./scoreFacts";
import { shareLink } from "./shareLink";

/**
 * Shares a play with other apps: as the picture that the service renders, or else as a link. A picture that comes once the
 * player has gone on isn't shared any more.
 */
export async function sharePlay(play: Play, isHere: () => boolean) {
  const facts = scoreFacts(play);
  const { playId, chartId } = facts;
  const url = playId ? publicLink("play", playId) : publicLink("song", chartId);
  const title = play.username ? `${authorName(play.username)} · ${facts.title}` : facts.title;
  if (!playId || !(await share.canSendFiles())) {
    return shareLink({ title, text: scoreLine(facts), url });
  }
  const version = play.played_at_utc || play.date_played || playId;
  const { status, uri } = await share.download(
    apiBaseUrl + path`/og/play/${playId}/story.jpg?v=${version}`,
    // An id may come from a link, and the file layer reads "%2F" as a folder.
    `tavoro-score-${playId.replace(/[^\w-]/g, "")}.jpg`,
  );
  if (status === 200 && isHere()) await share.jpeg(uri, `${title} — ${url}`);
}
