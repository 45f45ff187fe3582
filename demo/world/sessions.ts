/*
 * Groups a player's plays into evenings and derives what is shown about them: titles, time labels,
 * a recap, an embed for sharing and heart rate figures. `sessionsOf` makes the sessions, and most
 * other functions take one and compute everything from its plays. Nothing is stored, so the id,
 * title and message count come from the first play's id and stay the same when the evening grows.
 * `sessionPlan` stands apart: it needs only the songs and the player's level.
 */
import type {
  LiveSessionSummary,
  RecapPlay,
  SessionHeartRate,
  SessionPlanPayload,
  SessionShareEmbed,
} from "@/api/records/social";
import { hrZoneFor, parseHrSeries } from "@/kit/heartRate/heartRate";
import { readNumber, sum } from "@/lib/numbers";
import { ukRange, VENUE_TIMEZONE } from "@/lib/time/venueClock";
import type { Account } from "./accounts.ts";
import { idBeside } from "./ids.ts";
import { asPlay, type Plays, type WorldPlay } from "./plays.ts";
import { ratingOf } from "./rating.ts";
import { isPass } from "./scoring.ts";
import { type Songs, skills } from "./songs/songs.ts";
import { hour, minute } from "./time.ts";

/** A player's plays of one evening, in order. */
export type Session = [WorldPlay, ...WorldPlay[]];

/**
 * Depends on the first play alone, so further plays in the same evening don't change the id.
 */
export const sessionIdOf = ([first]: Session) => idBeside(first.id, "live session");

/** A player's evenings, latest first. */
export function sessionsOf(plays: Plays, player: Account) {
  const sessions: Session[] = [];
  // Relies on plays coming oldest first. The four hours run from the evening's first play, not
  // from the previous one: after 18:00 and 21:30, a play at 22:10 starts a new session.
  for (const play of plays.of(player.id)) {
    const evening = sessions[0];
    if (evening && play.at - evening[0].at < 4 * hour) evening.push(play);
    else sessions.unshift([play]);
  }
  return sessions;
}

/** The evenings that a player showed live, latest first. Taken from `plays.start`, they are the same everywhere. */
export const broadcastsOf = (plays: Plays, player: Account) =>
  sessionsOf(plays, player).filter((_, place) => place % 2 === 0);

/**
 * The title is picked by remainder, so adding or removing one gives many sessions another title.
 */
const titles = [
  "조용한 연습 · Quiet practice",
  "Doubles until somebody falls over",
  "Rainy day practice · 비 오는 날 연습, and everybody who is stuck at work is welcome to watch",
  "같이 밟아요! · Open cabinet",
  "Requests open!",
  "Warming up for the winter cup",
  "초보 환영! 천천히 밟기",
  "Ten songs, then home. Honestly.",
  "Dobles y café ☕",
  "Trying to pass one chart, whatever it takes",
  "Brackets, brackets, brackets",
];

/** The order in which the sessions were played, as their ids have it. */
const numberOf = (session: Session) => Math.floor(sessionIdOf(session) / 100_000);

/**
 * With 11 titles, session number 25 gets the one at index 3.
 */
export const sessionTitle = (session: Session) =>
  titles[numberOf(session) % titles.length] as string;

/**
 * Between 12 and 41; number 25 gives 37.
 */
export const messageCount = (session: Session) => 12 + (numberOf(session) % 30);

/**
 * An empty list gives 0, since the divisor is then 1.
 */
const average = (values: readonly number[]) => Math.round(sum(values) / (values.length || 1));

/**
 * Rounded to one decimal: 7 of 9 is 778 tenths, so 77.8. A whole of 0 is divided by 1 instead.
 */
const percent = (part: number, whole: number) => Math.round((1000 * part) / (whole || 1)) / 10;

/**
 * Rounds after adding up, as the parts can be fractions of a second.
 */
const totalSeconds = (parts: readonly { seconds: number }[]) =>
  Math.round(parts.reduce((sum, { seconds }) => sum + seconds, 0));

function heartRate(session: Session): SessionHeartRate | undefined {
  // Plays without heart data are left out, so `play_count` can be lower than the session's song
  // count.
  const songs = session
    .filter(({ heart }) => heart)
    .map(({ chart, heart }) => ({
      chart,
      series: parseHrSeries(heart?.hr_series),
      peak: readNumber(heart?.hr_peak),
      seconds: readNumber(heart?.hr_duration_s),
      most: readNumber(heart?.hr_max),
    }));
  // The song with the highest peak, the earlier one if two are equal. It also supplies `max_hr`.
  const [hardest] = [...songs].sort((a, b) => b.peak - a.peak);
  if (!hardest) return undefined;
  // Each sample stands for an equal part of its song: 120 seconds with 40 samples make 3 seconds
  // each, added to the zone of that sample's rate.
  const zones = Map.groupBy(
    songs.flatMap(({ series, seconds, most }) =>
      series.map((bpm) => ({ key: hrZoneFor(bpm, most).key, seconds: seconds / series.length })),
    ),
    ({ key }) => key,
  );
  // Sorted before grouping because a Map keeps the order of insertion, which puts `per_level` in
  // ascending order of level.
  const levels = Map.groupBy(
    [...songs].sort((a, b) => a.chart.level - b.chart.level),
    ({ chart }) => `${chart.mode.charAt(0)}${chart.level}`,
  );
  // The averages run over all samples together, so a song with a longer series weighs more.
  return {
    hr_avg: average(songs.flatMap(({ series }) => series)),
    hr_peak: hardest.peak,
    max_hr: hardest.most,
    duration_s: totalSeconds(songs),
    play_count: songs.length,
    series: songs.flatMap(({ series }) => series),
    zone_seconds: Object.fromEntries([...zones].map(([key, parts]) => [key, totalSeconds(parts)])),
    peak_song: {
      hr_peak: hardest.peak,
      song_title: hardest.chart.song.title,
      mode: hardest.chart.mode,
      level: hardest.chart.level,
    },
    per_level: [...levels].map(([key, played]) => ({
      key,
      mode: key.charAt(0),
      hr_avg: average(played.flatMap(({ series }) => series)),
      hr_peak: Math.max(...played.map(({ peak }) => peak)),
      plays: played.length,
    })),
  };
}

/**
 * The fixed time zone keeps the date the same wherever this runs.
 */
const dates = new Intl.DateTimeFormat("en-GB", {
  weekday: "short",
  day: "numeric",
  month: "short",
  timeZone: VENUE_TIMEZONE,
});

/** When the last song was over. */
export const endOf = (session: Session) => (session.at(-1) as WorldPlay).at + 2 * minute;

/** A time as display texts. */
export const timeLabels = (start: number, end: number) => ({
  sessionDateLabel: dates.format(start),
  sessionTimeRange: ukRange(start, end),
  sessionDurationLabel: `${Math.round((end - start) / minute)} min`,
});

/**
 * The end is two minutes after the last play's time, so a session with a single play lasts 2 min.
 */
const labels = (session: Session) => ({
  ...timeLabels(session[0].at, endOf(session)),
  sessionMachineName: session[0].machine,
});

function counts(session: readonly WorldPlay[]) {
  const clears = session.filter(({ result }) => isPass(result)).length;
  return {
    songCount: session.length,
    clearCount: clears,
    clearRate: percent(clears, session.length),
  };
}

const judgements = ["perfect", "great", "good", "bad", "miss"] as const;

export function sessionSummary(session: Session): LiveSessionSummary {
  const judgmentTotals = Object.fromEntries(
    judgements.map((name) => [name, sum(session.map(({ result }) => result[name]))]),
  );
  // The five judgements together make up the steps, so `perfectRate` is the share of perfects
  // among them.
  const totalSteps = sum(Object.values(judgmentTotals));
  const plays = session.map(
    (play): RecapPlay => ({
      ...asPlay(play),
      play_id: play.id,
      rating: Math.round(ratingOf(play)),
      _rating: ratingOf(play),
    }),
  );
  // Sorts a copy by the exact `_rating`, since rounded ratings could tie. A session with fewer
  // than five plays gives them all.
  const top = (field: "score" | "_rating") =>
    [...plays].sort((a, b) => readNumber(b[field]) - readNumber(a[field])).slice(0, 5);
  return {
    sessionId: sessionIdOf(session),
    sessionTitle: sessionTitle(session),
    hostUsername: session[0].player.username,
    participantRole: "host",
    ...labels(session),
    sessionShoeLabel: "Old runners, soles sanded",
    ...counts(session),
    perfectRate: percent(judgmentTotals.perfect ?? 0, totalSteps),
    judgmentTotals,
    averageLevel: sum(session.map(({ chart }) => chart.level)) / session.length,
    averageScore: average(session.map(({ result }) => result.score)),
    messageCount: messageCount(session),
    totalSteps,
    estimatedKcal: Math.round(totalSteps * 0.045),
    topSongsByScore: top("score"),
    topSongsByRating: top("_rating"),
    postText: "Thank you for watching!",
    hr: heartRate(session),
  };
}

/** An evening with its six best songs, for sharing. */
export function sessionShare(session: Session): SessionShareEmbed {
  // Kept unrounded so that the total is rounded once: 10.4 and 10.4 make 21, not 20.
  const points = session.map(ratingOf);
  return {
    shareType: "live",
    sessionId: sessionIdOf(session),
    sessionTitle: sessionTitle(session),
    ...labels(session),
    filterMode: "Both",
    ...counts(session),
    averageScore: average(session.map(({ result }) => result.score)),
    averageRatingPoints: average(points),
    totalRatingPoints: Math.round(sum(points)),
    rows: [...session]
      .sort((a, b) => b.result.score - a.result.score)
      .slice(0, 6)
      .map(asPlay),
  };
}

/** A practice plan that suits the player's level. */
export function sessionPlan(songs: Songs, { skill_level }: Account): SessionPlanPayload {
  // Only a missing level becomes 10. That gives activation charts of level 4, scoring charts of
  // level 8 and passing charts of level 10.
  const level = skill_level ?? 10;
  // Takes the first charts of exactly this level in the song list's order, and fewer or none if
  // there aren't enough.
  const charts = (from: number, count: number) =>
    songs.charts
      .filter((chart) => chart.level === from && chart.mode !== "CoOp")
      .slice(0, count)
      .map(({ song, mode }) => ({ jacket_url: song.jacket, mode, level: from }));
  return {
    feeling: "good",
    chartMode: "both",
    scoringLevel: level - 3,
    adjustedScoringLevel: level - 2,
    passingLevel: level,
    skillsTrain: ["한발 연타", ...skills.slice(0, 6).map(({ name }) => name)],
    activation: charts(level - 6, 2),
    scoring: charts(level - 2, 5),
    passing: charts(level, 3),
  };
}
