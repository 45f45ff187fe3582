/*
 * Turns the records of the messages service into the story types that the queries cache. Small
 * readers are built from field readers and then nested: a person sits inside circles, comments,
 * viewers and stories, and a score inside a story's snapshot and its list. The exported readers
 * are the entry points, and `readStories` also drops what can't be used.
 */
import type {
  HighlightCircle,
  StatusNote,
  StoryComment,
  StoryEngagement,
  StoryItem,
  StoryPerson,
  StoryScore,
  StoryStats,
} from "@/api/records/stories";
import { listOf, recordOf, recordReader, text } from "@/lib/recordReader";
import { recordsIn } from "@/lib/records";

export const readPerson = recordReader<StoryPerson>({ id: text, username: text, avatar: text });
/**
 * The same reader, wrapped for use as a field of another record.
 */
const person = recordOf(readPerson);

/**
 * In the note, `text` is both a field's name and the reader for it. `getNoteContent` later prefers
 * `content` and falls back to `text`.
 */
export const readCircle = recordReader<HighlightCircle>({
  user: person,
  note: recordOf(recordReader<StatusNote>({ content: text, text })),
});

export const readComment = recordReader<StoryComment>({
  user: person,
  content: text,
  created_at: text,
});

export const readViewer = recordReader<NonNullable<StoryStats["viewers"]>[number]>({
  user: person,
  viewed_at: text,
});

export const readEngagement = recordReader<StoryEngagement>({
  preview_comments: listOf(readComment),
});

/** Two of its fields have two spellings. */
type SentScore = StoryScore & { songTitle?: string; jacketUrl?: string };

const readFields = recordReader<SentScore>({
  song_title: text,
  songTitle: text,
  mode: text,
  grade: text,
  plate: text,
  jacket_url: text,
  jacketUrl: text,
});

/**
 * Folds the two spellings into one: `{ songTitle: "A" }` comes out with `song_title: "A"`, and a
 * filled `song_title` wins over `songTitle`. The second spellings are taken out of the rest, so
 * later code needs to know only one.
 */
function readScore(sent: StoryScore): StoryScore {
  const { songTitle, jacketUrl, ...score } = readFields(sent);
  return {
    ...score,
    song_title: score.song_title || songTitle,
    jacket_url: score.jacket_url || jacketUrl,
  };
}

const readStory = recordReader<StoryItem>({
  id: text,
  type: text,
  story_type: text,
  media_url: text,
  fallback_url: text,
  fallback_path: text,
  link: recordOf(
    recordReader<NonNullable<StoryItem["link"]>>({ path: text, url: text, label: text }),
  ),
  title: text,
  subtitle: text,
  caption: text,
  created_at: text,
  snapshot: recordOf(readScore),
  scores: listOf(readScore),
  engagement: recordOf(readEngagement),
  source: recordOf(recordReader<NonNullable<StoryItem["source"]>>({ kind: text })),
  source_kind: text,
  user: person,
});

/** Without an id, a story could be neither seen nor pumped. */
export const readStories = (stories: readonly StoryItem[] | null | undefined) =>
  recordsIn(stories)
    .map(readStory)
    .filter(({ id }) => id);
