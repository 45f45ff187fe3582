/*
 * Builds the card that a chat shows for a shared story. Texts are trimmed and numbers read as
 * whole ones, so the card has plain values where the story has gaps. The lead score's fields are
 * spread into the card itself, while up to three scores go along as previews with a count of the
 * rest.
 */
import type { LinkShareEmbed, StoryPreviewItem } from "@/api/records/embeds";
import type { StoryItem, StoryPerson, StoryScore } from "@/api/records/stories";
import { readWhole } from "@/lib/numbers";
import { kindOf } from "./storyFacts";

/**
 * Missing text becomes "", so the fields built with it are always strings.
 */
const plain = (text: string | null | undefined) => (text ?? "").trim();

/** Without half an emoji at the end. */
const cut = (text: string, length: number) =>
  text.length > length ? text.slice(0, length).replace(/[\uD800-\uDBFF]$/, "") : text;

/**
 * Shared by the previews and the lead score, so both have the same fields and the same defaults.
 */
const asItem = (score: StoryScore): StoryPreviewItem => ({
  songTitle: plain(score.song_title),
  mode: plain(score.mode),
  level: readWhole(score.level),
  score: readWhole(score.score),
  grade: plain(score.grade),
  plate: plain(score.plate),
  jacketUrl: plain(score.jacket_url),
});

/** The snapshot, with the first score's values where it has none. */
function leadOf({ snapshot, scores }: StoryItem) {
  // Stays undefined for a missing or empty list, hence the optional access below.
  const [first] = scores ?? [];
  // Texts use `||`, so an empty one falls back to the first score. Level and score use `??`,
  // because 0 is a real value and must not be replaced.
  return asItem({
    song_title: snapshot?.song_title || first?.song_title,
    mode: snapshot?.mode || first?.mode,
    level: snapshot?.level ?? first?.level,
    score: snapshot?.score ?? first?.score,
    grade: snapshot?.grade || first?.grade,
    plate: snapshot?.plate || first?.plate,
    jacket_url: snapshot?.jacket_url || first?.jacket_url,
  });
}

/** A story as a card in a chat. */
export function buildStorySharePayload(
  story: StoryItem,
  owner: StoryPerson | null | undefined,
): LinkShareEmbed {
  const { link, source, source_kind, title, subtitle, caption, user } = story;
  const username = plain(owner?.username || user?.username);
  const avatar = plain(owner?.avatar || user?.avatar);
  // Kept apart from the default: `path` below becomes "/messages" when this is empty, while
  // `storyFallbackPath` stays empty.
  const path = plain(link?.path);
  const url = plain(link?.url);
  const previewItems = (story.scores ?? []).slice(0, 3).map(asItem);
  // Never less than the previews, so the extra count can't be negative: a total of 2 with 3
  // previews gives 3 and 0 more.
  const totalItemCount = Math.max(readWhole(story.total_count), previewItems.length);
  return {
    kind: "story",
    path: path || "/messages",
    url,
    storyId: story.id,
    storyOwnerId: plain(owner?.id || user?.id),
    storyOwnerUsername: username,
    storyOwnerAvatar: avatar,
    storyType: kindOf(story),
    storySourceKind: plain(source?.kind || source_kind),
    storyCaption: cut(plain(caption), 420),
    storyCreatedAt: plain(story.created_at),
    storyMediaUrl: plain(story.media_url),
    storyFallbackPath: path,
    storyFallbackUrl: url,
    title: cut(plain(title || `${username || "Player"} story`), 160),
    subtitle: cut(plain(subtitle || caption), 220),
    buttonLabel: "Open story",
    ...leadOf(story),
    playerName: username,
    playerAvatar: avatar,
    contextLabel: "Story",
    previewItems,
    totalItemCount,
    extraItemCount: totalItemCount - previewItems.length,
  };
}
