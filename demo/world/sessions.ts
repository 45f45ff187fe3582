import type {
  LiveSessionSummary,
  RecapPlay,
  SessionHeartRate,
  SessionPlanPayload,
  SessionShareEmbed,
} from "@/api/records/social";
import { hrZoneFor, parseHrSeries } from "@/kit/heartRate";
import { calculatePumbility } from "@/kit/pumbility";
import { readNumber } from "@/lib/numbers";
import { ukRange } from "@/lib/venueTime";
import type { Account } from "./accounts.ts";
import { asPlay, type Plays, type WorldPlay } from "./plays.ts";
import { isPass } from "./scoring.ts";
import { type Songs, skills } from "./songs.ts";
import { hour, minute } from "./time.ts";

/** All that somebody played on one evening, in the order of playing. Its first play's id goes for its own. */
export type Session = [WorldPlay, ...WorldPlay[]];

/** A player's evenings, the latest first. */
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

const ratingOf = ({ chart, result }: WorldPlay) => calculatePumbility({ ...chart, ...result });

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
  const zones: Record<string, number> = {};
  for (const { series, seconds, most } of songs) {
    for (const bpm of series) {
      const { key } = hrZoneFor(bpm, most);
      zones[key] = (zones[key] ?? 0) + seconds / series.length;
    }
  }
  const levels = Map.groupBy(songs, ({ chart }) => `${chart.mode.charAt(0)}${chart.level}`);
  return {
    hr_avg: average(songs.flatMap(({ series }) => series)),
    hr_peak: hardest.peak,
    max_hr: hardest.most,
    duration_s: songs.reduce((sum, { seconds }) => sum + seconds, 0),
    play_count: songs.length,
    series: songs.flatMap(({ series }) => series),
    zone_seconds: zones,
    peak_song: {
      hr_peak: hardest.peak,
      song_title: hardest.chart.song.title,
      mode: hardest.chart.mode,
      level: hardest.chart.level,
    },
    per_level: [...levels].sort().map(([key, played]) => ({
      key,
      mode: key.charAt(0),
      hr_avg: average(played.flatMap(({ series }) => series)),
      hr_peak: Math.max(...played.map(({ peak }) => peak)),
      plays: played.length,
    })),
  };
}

/** When and where it was, ready to show. */
function labels(session: Session) {
  const start = session[0].at;
  const end = (session.at(-1) as WorldPlay).at + 2 * minute;
  return {
    sessionDateLabel: new Date(start).toLocaleDateString("en-GB", {
      weekday: "short",
      day: "numeric",
      month: "short",
      timeZone: "Europe/London",
    }),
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
    (play): RecapPlay => ({ ...asPlay(play), play_id: play.id, _rating: ratingOf(play) }),
  );
  const top = (field: "score" | "_rating") =>
    [...plays].sort((a, b) => readNumber(b[field]) - readNumber(a[field])).slice(0, 5);
  return {
    sessionId: session[0].id,
    sessionTitle: "밤 연습 · Late practice",
    hostUsername: session[0].player.username,
    participantRole: "host",
    ...labels(session),
    sessionShoeLabel: "Old runners, soles sanded",
    ...counts(session),
    perfectRate: percent(perfects, totalSteps),
    messageCount: session[0].id % 40,
    totalSteps,
    estimatedKcal: Math.round(totalSteps * 0.045),
    topSongsByScore: top("score"),
    topSongsByRating: top("_rating"),
    postText: "Thank you for watching!",
    hr: heartRate(session),
  };
}

/** The first songs of an evening, to show to others. */
export function sessionShare(session: Session, size: number): SessionShareEmbed {
  const shared = session.slice(0, size);
  const points = shared.map(ratingOf);
  return {
    shareType: "live",
    sessionId: session[0].id,
    sessionTitle: "같이 밟아요! · Open cabinet",
    ...labels(session),
    filterMode: "Both",
    ...counts(shared),
    averageScore: average(shared.map(({ result }) => result.score)),
    averageRatingPoints: average(points),
    totalRatingPoints: Math.round(points.reduce((sum, each) => sum + each, 0)),
    rows: shared.map(asPlay),
  };
}

/** What a player of that strength sets out to practise. */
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
