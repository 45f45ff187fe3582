/*
 * Builds a reader for each kind of record that post markers carry. Small readers for plays,
 * podiums and standings are put together, with `recordOf` around nested records and `listOf`
 * around lists, and `markers.ts` picks one of the exported readers by the marker's kind. Pictures
 * go through `ownPicture`, because a picture loaded from elsewhere would tell its server who reads
 * the post.
 */
import type {
  LiveSessionSummary,
  PlannedChart,
  RecapPlay,
  SessionHeartRate,
  SessionPlanPayload,
  SessionShareEmbed,
  SessionShareRow,
  WcAward,
  WcPersonalPayload,
  WcPodiumEntry,
  WcStanding,
  WcSummaryPayload,
} from "@/api/records/social";
import { ownPicture } from "@/kit/chart/jackets";
import { playFields } from "@/kit/score/readPlay";
import { listOf, recordOf, recordReader, text, untouched } from "@/lib/recordReader";

/*
 * The records that travel in the text of posts. Anybody can write them, so each is read once and field by field; the
 * cards then get what they expect, or nothing.
 */

const session = {
  sessionTitle: text,
  sessionDateLabel: text,
  sessionTimeRange: text,
  sessionDurationLabel: text,
  sessionMachineName: text,
};

/**
 * The type of an optional field without its null or undefined, since a nested reader describes a
 * record that is there.
 */
type Part<T, Name extends keyof T> = NonNullable<T[Name]>;

/**
 * Names no fields, so it is for places where only the outer shape, a record or a list, is settled
 * here.
 */
const plain = <T extends object>() => recordReader<T>({});
const list = (value: unknown) => (Array.isArray(value) ? value : []);

/**
 * The picture readers come after `playFields`, so they win if both name the same field. A foreign
 * picture costs only itself, not its play: a row with a foreign `jacket_url` and level 4 keeps its
 * level.
 */
const writtenPlay = {
  ...playFields,
  avatar: ownPicture,
  jacket_url: ownPicture,
  background_url: ownPicture,
};

const recapPlays = listOf(recordReader<RecapPlay>(writtenPlay));

const readHeartRate = recordReader<SessionHeartRate>({
  series: untouched,
  zone_seconds: recordOf(plain()),
  peak_song: recordOf(recordReader<Part<SessionHeartRate, "peak_song">>(playFields)),
  per_level: listOf(plain()),
});

export const readLiveSession = recordReader<LiveSessionSummary>({
  ...session,
  hostUsername: text,
  participantRole: text,
  sessionShoeLabel: text,
  postText: text,
  judgmentTotals: recordOf(plain()),
  topSongsByScore: recapPlays,
  topSongsByRating: recapPlays,
  hr: recordOf(readHeartRate),
});

export const readSessionShare = recordReader<SessionShareEmbed>({
  ...session,
  filterMode: text,
  minGradeLabel: text,
  levelRangeLabel: text,
  streamUrl: text,
  rows: listOf(recordReader<SessionShareRow>({ ...writtenPlay, replay_embed_url: text })),
});

const planned = listOf(recordReader<PlannedChart>({ mode: text, jacket_url: ownPicture }));

export const readSessionPlan = recordReader<SessionPlanPayload>({
  // A value that is no list gives an empty one, and entries that `text` leaves empty are dropped,
  // so the card gets no blank skills.
  skillsTrain: (value) => list(value).map(text).filter(Boolean),
  activation: planned,
  scoring: planned,
  passing: planned,
});

const podium = listOf(recordReader<WcPodiumEntry>({ username: text, avatar: ownPicture }));

export const readWcSummary = recordReader<WcSummaryPayload>({
  weekLabel: text,
  topOverallPodium: podium,
  awards: recordOf(recordReader<Part<WcSummaryPayload, "awards">>({ overall: podium })),
  nextWeek: recordOf(
    recordReader<Part<WcSummaryPayload, "nextWeek">>({
      weekLabel: text,
      weekKey: text,
      previewCharts: list,
    }),
  ),
});

/**
 * Shared by the three rankings below, which differ only in name.
 */
const standing = recordOf(plain<WcStanding>());

export const readWcPersonal = recordReader<WcPersonalPayload>({
  weekLabel: text,
  podiums: listOf(recordReader<WcAward>({ awardKey: text, awardLabel: text })),
  rankings: recordOf(
    recordReader<Part<WcPersonalPayload, "rankings">>({
      overall: standing,
      singles: standing,
      doubles: standing,
    }),
  ),
  highestRatedPlay: recordOf(
    recordReader<Part<WcPersonalPayload, "highestRatedPlay">>({
      songTitle: text,
      jacketUrl: ownPicture,
      grade: text,
    }),
  ),
  bracketComparison: recordOf(
    recordReader<Part<WcPersonalPayload, "bracketComparison">>({ bracketName: text }),
  ),
});
