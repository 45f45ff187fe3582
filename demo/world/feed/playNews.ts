/*
 * Turns a player's plays into feed items about upscores, clears, titles and weekly challenges.
 * progressOf selects the plays, which are then split by whether the player had an earlier result,
 * and each batch goes to a function that writes one item. playNews does so in several turns that
 * use up shared lists, arrivalNews once for an import.
 */
import type { ClearEntry, FeedItem, UpscoreEntry, WeeklyPlayEntry } from "@/api/records/social";
import { truncate2 } from "@/kit/grade/pumbility";
import type { Account } from "../accounts.ts";
import { type Challenge, type Entry, total } from "../challenges/challenges.ts";
import { deedsOf } from "../exploreDeeds.ts";
import { type Arrival, asPlay, type Plays, type Progress, type WorldPlay } from "../plays.ts";
import { day, minute } from "../time.ts";

export type PlayNews = {
  type: "upscore" | "clear" | "weekly_challenge";
  /**
   * In milliseconds, on the same clock as Date.now(), which importedAt uses as its upper bound.
   */
  at: number;
  fields: Partial<FeedItem>;
  /** What the player did, in a few words. */
  deed: string;
  /** The plays it is about. */
  plays: readonly WorldPlay[];
};

type Row = Progress & { gain: number };

/** Plays reported together, latest first. */
type Batch = [Row, ...Row[]];
/**
 * Has to be checked before a batch is written: without rows there is no first entry, and the
 * latest time would be -Infinity.
 */
const isBatch = (rows: Row[]): rows is Batch => rows.length > 0;

/** The passes since then that beat what the player had before, oldest first. */
export const progressOf = (plays: Plays, player: Account, since: number) =>
  [...deedsOf(plays, player)].flatMap(([play, { before, gain }]): Row | [] =>
    play.at >= since ? { play, before, gain } : [],
  );

/** A play within a list of one player's plays. */
function asRow(play: WorldPlay) {
  // Takes out the play's id, to return it as `play_id`, and what describes the player or artist.
  const { id, user_id, username, avatar, artist, ...row } = asPlay(play);
  return { ...row, play_id: id };
}

/**
 * Moves the play's score and grade to the `new_` fields, so that they can stand next to the old
 * ones. Without an earlier result, the old ones are undefined.
 */
function asUpscore({ play, before, gain }: Row): UpscoreEntry {
  const { score, grade, ...row } = asRow(play);
  return {
    ...row,
    new_score: score,
    new_grade: grade,
    old_score: before?.result.score,
    old_grade: before?.result.grade,
    pumbility_gain: gain,
  };
}

const asClear = ({ play, gain }: Row): ClearEntry => ({
  ...asRow(play),
  pumbility_gain: gain,
});

/** The service sends lists in both forms. */
const asList = <T>(list: T[]) => (list.length % 2 ? list : JSON.stringify(list));

/** Scores are imported some time after the last song, those of the last minutes just now. */
const importedAt = (plays: readonly WorldPlay[]) =>
  Math.min(Math.max(...plays.map(({ at }) => at)) + 20 * minute, Date.now());

/**
 * One row gives the song's title, five give "5 charts".
 */
const songsOf = (rows: readonly { play: WorldPlay }[]) =>
  rows.length > 1 ? `${rows.length} charts` : String(rows[0]?.play.chart.song.title);

/** The fields that upscores and clears share. */
function summary(rows: Batch) {
  const plays = rows.map(({ play }) => play);
  // The gains are added up first and truncated once, so that small fractions aren't lost in each
  // row.
  const gain = rows.reduce((sum, each) => sum + each.gain, 0);
  return { plays, at: importedAt(plays), pumbility_gain: truncate2(gain) };
}

function upscores(rows: Batch): PlayNews {
  // Takes the total gain out of the news, since it belongs in `fields`. There it comes after the
  // first entry's fields, to replace that entry's own gain.
  const { pumbility_gain, ...news } = summary(rows);
  const entries = rows.map(asUpscore);
  return {
    ...news,
    type: "upscore",
    fields: { ...entries[0], pumbility_gain, upscores_json: asList(entries) },
    deed: `beat their best on ${songsOf(rows)}`,
  };
}

function clears(rows: Batch): PlayNews {
  const { pumbility_gain, ...news } = summary(rows);
  const entries = rows.map(asClear);
  return {
    ...news,
    type: "clear",
    fields: { ...entries[0], pumbility_gain, clears_json: asList(entries) },
    deed: `cleared ${songsOf(rows)}`,
  };
}

/** The older form, from before clears were batched. */
function loneClear([first]: Batch): PlayNews {
  // Writes only the first row of its batch, though playNews takes the whole batch off its list.
  // The null marks that there is no list, and the fields of the play itself remain.
  const { fields, ...news } = clears([first]);
  return { ...news, fields: { ...fields, clears_json: null } };
}

/**
 * Fifty titles, lowest first: index 0 is Beginner Lv.1, index 10 Intermediate Lv.1.
 */
const titleLadder = ["Beginner", "Intermediate", "Advanced", "Expert", "Master"].flatMap((family) =>
  Array.from({ length: 10 }, (_, index) => ({ family, level: index + 1 })),
);

/** The player's latest titles, up to their current one. */
function latestTitles({ player, chart }: WorldPlay, count: number) {
  const borne = player.skill_title?.toLowerCase();
  const rung = titleLadder.findIndex(
    ({ family, level }) => borne === `${family} lv.${level}`.toLowerCase(),
  );
  // Intermediate Lv.3 is at index 12. For 7 titles, `last` is 13 and the slice runs from Beginner
  // Lv.7 to Intermediate Lv.3. An unknown or missing title gives index -1, and so the first 7
  // titles of the ladder. The newest one comes last.
  const last = Math.max(count, rung + 1);
  return titleLadder.slice(last - count, last).map(({ family, level }) => ({
    entry_type: "title_unlock",
    title_name: `${family} Lv.${level}`,
    title_family: family,
    title_level: level,
    title_required_points: 1_000 + 50 * level,
    title_earned_points: 1_000 + 53 * level,
    level: chart.level,
  }));
}

const titles =
  (count: number) =>
  ([first]: Batch): PlayNews => {
    // Only the batch's first play counts here: it supplies the player, the chart level and the
    // time.
    const entries = latestTitles(first.play, count);
    return {
      type: "clear",
      at: importedAt([first.play]),
      fields: { clears_json: asList(entries) },
      deed: `unlocked ${entries.at(-1)?.title_name}`,
      plays: [first.play],
    };
  };

/** The older form, which uses the fields of a play. */
function loneTitle([first]: Batch): PlayNews {
  const [title] = latestTitles(first.play, 1);
  return {
    type: "clear",
    at: importedAt([first.play]),
    fields: {
      song_title: title?.title_name,
      mode: "Skill Title",
      grade: "SKILL TITLE",
      score: title?.title_required_points,
      title_earned_points: title?.title_earned_points,
    },
    deed: `unlocked ${title?.title_name}`,
    plays: [first.play],
  };
}

/**
 * Seven kinds against four batch sizes, so a kind meets another size when it comes round again:
 * turn 1 writes seven titles from a batch of 1, turn 8 from a batch of 12.
 */
const clearKinds = [clears, titles(7), clears, loneClear, clears, titles(1), loneTitle];

function weekly(weekKey: string, clears: readonly Entry[]): PlayNews {
  const plays = clears.map(({ play }) => play);
  const entries = clears.map(
    ({ play, points, rank }): WeeklyPlayEntry => ({
      ...asRow(play),
      weekly_challenge_rank: rank,
      rating_points: points,
    }),
  );
  return {
    type: "weekly_challenge",
    at: importedAt(plays),
    plays,
    fields: {
      ...entries[0],
      week_key: weekKey,
      total_rating_points: total(clears, ({ points }) => points),
      plays_json: asList(entries),
    },
    deed: `took on ${songsOf(clears)} in the weekly challenge`,
  };
}

/** Batch sizes, in rotation. */
const sizes = [12, 1, 5, 6];

/** Feed items about a player's plays since then. Each turn covers other plays, in another form. */
export function playNews(
  plays: Plays,
  weeks: readonly Challenge[],
  player: Account,
  since: number,
  turns: readonly number[],
) {
  // Reversed to latest first, so that the first turn gets the newest plays.
  const progress = progressOf(plays, player, since).reverse();
  const beaten = progress.filter(({ before }) => before);
  const passed = progress.filter(({ before }) => !before);
  // Weeks in which the player cleared nothing stay in this list with no clears. They are skipped
  // when their turn comes.
  const played = weeks.map(({ weekKey, entries }) => ({
    weekKey,
    clears: entries.main.filter(
      ({ play, isClear }) => isClear && play.player === player && play.at >= since,
    ),
  }));
  return turns.flatMap((turn) => {
    const size = sizes[turn % sizes.length] as number;
    // splice takes the batch off the list, so the next turn continues with older plays. The turns
    // must therefore run in order. Once a list is used up, its batches are empty and give no item.
    const better = beaten.splice(0, size);
    const fresh = passed.splice(0, size);
    // Takes out the week with the most clears that is still left, so each turn reports another
    // week.
    const [fullest] = played.sort((a, b) => b.clears.length - a.clears.length).splice(0, 1);
    const news: PlayNews[] = [];
    if (isBatch(better)) news.push(upscores(better));
    if (isBatch(fresh)) news.push((clearKinds[turn % clearKinds.length] ?? clears)(fresh));
    if (fullest?.clears.length) news.push(weekly(fullest.weekKey, fullest.clears.slice(0, size)));
    return news;
  });
}

/** Older plays don't appear in the feed when they are imported. */
const newsDays = 7;

/** Feed items about newly imported plays. */
export function arrivalNews(plays: Plays, { player, at, plays: played }: Arrival) {
  // Newly imported plays can still be old ones: those from more than seven days before the import
  // are left out here.
  const rows = progressOf(plays, player, at - newsDays * day)
    .filter(({ play }) => played.includes(play))
    .sort((a, b) => b.play.at - a.play.at);
  const better = rows.filter(({ before }) => before);
  const fresh = rows.filter(({ before }) => !before);
  const news: PlayNews[] = [];
  if (isBatch(better)) news.push(upscores(better));
  if (isBatch(fresh)) news.push(clears(fresh));
  // Replaces the estimated time with that of the import itself, which the feed needs to put these
  // items in front.
  return news.map((each) => ({ ...each, at }));
}
