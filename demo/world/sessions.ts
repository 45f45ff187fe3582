import type {
  LiveSessionSummary,
  RecapPlay,
  SessionHeartRate,
  SessionPlanPayload,
  SessionShareEmbed,
} from "@/api/records/social";
import { hrZoneFor, parseHrSeries } from "@/kit/heartRate/heartRate";
import { readNumber } from "@/lib/numbers";
import { ukRange, VENUE_TIMEZONE } from "@/lib/venueTime";
import type { Account } from "./accounts.ts";
import { idBeside } from "./ids.ts";
import { asPlay, type Plays, type WorldPlay } from "./plays.ts";
import { ratingOf } from "./rating.ts";
import { isPass } from "./scoring.ts";
import { type Songs, skills } from "./songs.ts";
import { hour, minute } from "./time.ts";

/** A player's plays of one evening, in order. */
export type Session = [WorldPlay, ...WorldPlay[]];

export const sessionIdOf = ([first]: Session) => idBeside(first.id, "live session");

/** A player's evenings, latest first. */
export function sessionsOf(plays: Plays, player: Account) {
  const sessions: Session[] = [];
  for (const play of plays.of(player.id)) {
    const evening = sessions[0];
    if (evening && play.at - evening[0].at < 4 * hour) evening.push(play);
    else sessions.unshift([play]);
  }
  return sessions;
}

const average = (values: readonly number[]) =>
  Math.round(values.reduce((sum, value) => sum + value, 0) / (values.length || 1));

const percent = (part: number, whole: number) => Math.round((1000 * part) / (whole || 1)) / 10;

const totalSeconds = (parts: readonly { seconds: number }[]) =>
  Math.round(parts.reduce((sum, { seconds }) => sum + seconds, 0));

function heartRate(session: Session): SessionHeartRate | undefined {
  const songs = session
    .filter(({ heart }) => heart)
    .map(({ chart, heart }) => ({
      chart,
      series: parseHrSeries(heart?.hr_series),
      peak: readNumber(heart?.hr_peak),
      seconds: readNumber(heart?.hr_duration_s),
      most: readNumber(heart?.hr_max),
    }));
  const [hardest] = [...songs].sort((a, b) => b.peak - a.peak);
  if (!hardest) return undefined;
  const zones = Map.groupBy(
    songs.flatMap(({ series, seconds, most }) =>
      series.map((bpm) => ({ key: hrZoneFor(bpm, most).key, seconds: seconds / series.length })),
    ),
    ({ key }) => key,
  );
  const levels = Map.groupBy(
    [...songs].sort((a, b) => a.chart.level - b.chart.level),
    ({ chart }) => `${chart.mode.charAt(0)}${chart.level}`,
  );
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

const dates = new Intl.DateTimeFormat("en-GB", {
  weekday: "short",
  day: "numeric",
  month: "short",
  timeZone: VENUE_TIMEZONE,
});

/** Time and place as display texts. */
function labels(session: Session) {
  const start = session[0].at;
  const end = (session.at(-1) as WorldPlay).at + 2 * minute;
  return {
    sessionDateLabel: dates.format(start),
    sessionTimeRange: ukRange(start, end),
    sessionDurationLabel: `${Math.round((end - start) / minute)} min`,
    sessionMachineName: session[0].machine,
  };
}

function counts(session: readonly WorldPlay[]) {
  const clears = session.filter(({ result }) => isPass(result)).length;
  return {
    songCount: session.length,
    clearCount: clears,
    clearRate: percent(clears, session.length),
  };
}

export function sessionSummary(session: Session): LiveSessionSummary {
  const steps = session.map(({ result }) => {
    const { perfect, great, good, bad, miss } = result;
    return { perfect, all: perfect + great + good + bad + miss };
  });
  const totalSteps = steps.reduce((sum, { all }) => sum + all, 0);
  const perfects = steps.reduce((sum, { perfect }) => sum + perfect, 0);
  const plays = session.map(
    (play): RecapPlay => ({
      ...asPlay(play),
      play_id: play.id,
      rating: Math.round(ratingOf(play)),
      _rating: ratingOf(play),
    }),
  );
  const top = (field: "score" | "_rating") =>
    [...plays].sort((a, b) => readNumber(b[field]) - readNumber(a[field])).slice(0, 5);
  return {
    sessionId: sessionIdOf(session),
    sessionTitle: "밤 연습 · Late practice",
    hostUsername: session[0].player.username,
    participantRole: "host",
    ...labels(session),
    sessionShoeLabel: "Old runners, soles sanded",
    ...counts(session),
    perfectRate: percent(perfects, totalSteps),
    messageCount: totalSteps % 40,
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
  const points = session.map(ratingOf);
  return {
    shareType: "live",
    sessionId: sessionIdOf(session),
    sessionTitle: "같이 밟아요! · Open cabinet",
    ...labels(session),
    filterMode: "Both",
    ...counts(session),
    averageScore: average(session.map(({ result }) => result.score)),
    averageRatingPoints: average(points),
    totalRatingPoints: Math.round(points.reduce((sum, each) => sum + each, 0)),
    rows: [...session]
      .sort((a, b) => b.result.score - a.result.score)
      .slice(0, 6)
      .map(asPlay),
  };
}

/** A practice plan that suits the player's level. */
export function sessionPlan(songs: Songs, { skill_level }: Account): SessionPlanPayload {
  const level = skill_level ?? 10;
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
