import type { SocialPost } from "@/api/records/social";
import { parseImages } from "@/lib/jsonList";
import { asRecord } from "@/lib/records";
import { parseLiveSessionMarker, splitMarker, withoutMarkers } from "./markers";

type PostSource = Pick<
  SocialPost,
  "content" | "images" | "wc_summary_payload" | "wc_personal_payload"
>;

/** Recognises a post that announces a new badge or title: one line with the news, maybe more text, and one picture. */
function parseAchievementBadgePost(text: string, images: readonly string[]) {
  const [image, ...more] = images;
  if (image === undefined || more.length > 0) return null;
  const [news = "", ...rest] = text
    .split("\n")
    .map((line) => line.trim())
    .filter(Boolean);
  const badgeName = /^new (?:.* )?(?:badge|title) unlocked:\s*(.+)$/i.exec(news)?.[1];
  return badgeName ? { badgeName, supportingCopy: rest.join("\n\n"), image: image.trim() } : null;
}

export type AchievementBadge = NonNullable<ReturnType<typeof parseAchievementBadgePost>>;

/** Splits a post into the records of its cards, the remaining text and the pictures. */
export function readPostBody(post: PostSource) {
  const live = parseLiveSessionMarker(String(post.content ?? ""));
  const wcSummary = splitMarker(live.content, "WC_SUMMARY");
  const wcPersonal = splitMarker(wcSummary.text, "WC_PERSONAL");
  const share = splitMarker(wcPersonal.text, "SHARE");
  const summary = splitMarker(share.text, "SUMMARY");
  const plan = splitMarker(summary.text, "SESSION_PLAN");
  const text = withoutMarkers(plan.text);
  const images = parseImages(post.images);
  return {
    live: live.summary,
    wcSummary: asRecord(post.wc_summary_payload ?? wcSummary.record),
    wcPersonal: asRecord(post.wc_personal_payload ?? wcPersonal.record),
    share: share.record,
    summary: summary.record,
    plan: plan.record,
    text,
    images,
    /** Shown instead of text, pictures and video. */
    badge: parseAchievementBadgePost(text, images),
  };
}

export type PostBody = ReturnType<typeof readPostBody>;
