import type { FeedItem, SocialPost } from "@/api/records/social";
import { readWcPersonal, readWcSummary } from "@/kit/posts/markerRecords";
import { playFields, readPlay } from "@/kit/score/readPlay";
import { parseImages, parseList } from "@/lib/jsonList";
import { recordOf, recordReader, text } from "@/lib/recordReader";

const batch = (value: unknown) => parseList(value as object[]).map(readPlay);

/** An item of the feed, or the record behind its own page. */
export const readItem = recordReader<FeedItem & SocialPost>({
  ...playFields,
  user_avatar: text,
  content: text,
  week_key: text,
  images: (value) => parseImages(value as string[]),
  upscores_json: batch,
  clears_json: batch,
  plays_json: batch,
  // A payload that is present but empty still replaces the marker in the text.
  wc_summary_payload: (value) => value && recordOf(readWcSummary)(value),
  wc_personal_payload: (value) => value && recordOf(readWcPersonal)(value),
});
