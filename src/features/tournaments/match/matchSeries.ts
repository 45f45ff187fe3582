import { isSameId } from "@/api/address";
import type { MatchResult } from "@/api/groups/tournaments";
import type { DealtChart, PlayedChart, TournamentMatchDetail } from "@/api/records/tournaments";
import { numericScore } from "@/kit/contests/scoreEntry";
import { isGauntlet, seedOf } from "@/kit/tournament/matchFacts";
import { readWhole, sum } from "@/lib/numbers";

type Match = TournamentMatchDetail;

/** 1 or 3, whatever else the rules ask for. */
export const bestOfFor = ({ match_rules }: Match) =>
  readWhole(match_rules?.best_of) === 1 ? 1 : 3;

const winsNeeded = (match: Match) => Math.ceil(bestOfFor(match) / 2);

// ---- Strikes

export const strikeOn = ({ vetoed_songs }: Match, chart: DealtChart) =>
  vetoed_songs?.find(({ song_id }) => isSameId(song_id, chart.id));

/** How many cards both players strike together. */
export const strikeTotal = (match: Match) =>
  isGauntlet(match) ? Math.max(0, (match.drawn_songs?.length ?? 0) - bestOfFor(match)) : 2;

export const strikesLeft = (match: Match) =>
  Math.max(0, strikeTotal(match) - (match.vetoed_songs?.length ?? 0));

/**
 * The higher seed strikes first, the other player makes all further strikes. Whoever was taken off the roster is only an id
 * in the match, which has to go on without them.
 */
export function playerToStrike(match: Match) {
  const { player1, player2, player1_id, player2_id, vetoed_songs } = match;
  const [first] = vetoed_songs ?? [];
  // Their seed goes with whoever is taken off, so it can't tell later who began.
  const isSecond = first
    ? isSameId(first.player_id, player1_id)
    : (seedOf(player2) ?? 999) < (seedOf(player1) ?? 999);
  return isSecond
    ? { id: player2_id, name: player2?.name }
    : { id: player1_id, name: player1?.name };
}

// ---- Charts and their scores

type TableChart = {
  chart: DealtChart;
  isTiebreak: boolean;
  /** Its scores are typed under this. */
  key: string;
};

/** The chart's id. A tiebreaker may deal a chart again, which then has scores of its own. */
function keyAt(place: number, table: readonly Pick<TableChart, "chart">[]) {
  const id = String(table[place]?.chart.id);
  const before = table.slice(0, place).filter(({ chart }) => String(chart.id) === id).length;
  return before ? `${id} again ${before}` : id;
}

function chartOf({
  song,
  song_id,
  title,
  artist,
  jacket_url,
  mode,
  level,
  plays_like,
}: PlayedChart) {
  const own = {
    title: title ?? "",
    artist,
    jacket_url,
    mode: mode ?? "",
    level: level ?? 0,
    plays_like,
  };
  return song ?? { id: song_id ?? "", ...own };
}

/** The charts to play, in their order; before that is known, what is left of the hand. */
export function playableSongs(match: Match): TableChart[] {
  const { status, played_songs, drawn_songs } = match;
  const isOrdered = (status === "READY" || status === "COMPLETED") && played_songs?.length;
  const table = isOrdered
    ? played_songs.map((entry) => ({ chart: chartOf(entry), isTiebreak: !!entry.is_tiebreak }))
    : (drawn_songs ?? [])
        .filter((chart) => !strikeOn(match, chart))
        .map((chart) => ({ chart, isTiebreak: false }));
  return table.map((entry, place) => ({ ...entry, key: keyAt(place, table) }));
}

export type ScoreSide = "p1" | "p2";

/** Digits by the key of a chart on the table, and by side. */
export type TypedScores = Readonly<Record<string, Partial<Record<ScoreSide, string>>>>;

/** The recorded scores of a completed match, as if they were typed. */
export function recordedScores(match: Match): TypedScores {
  const textOf = (score: PlayedChart["p1_score"]) => String(score ?? "");
  return Object.fromEntries(
    playableSongs(match).map(({ key }, place) => {
      const { p1_score, p2_score } = match.played_songs?.[place] ?? {};
      return [key, { p1: textOf(p1_score), p2: textOf(p2_score) }];
    }),
  );
}

// ---- The series

export type SeriesRow = TableChart & {
  p1Score: number;
  p2Score: number;
  hasScores: boolean;
  /** Who took the chart. */
  winner?: ScoreSide;
  /** The series was decided before. */
  isSkipped: boolean;
};

export function computeSeries(match: Match, typed: TypedScores) {
  const needed = winsNeeded(match);
  const wins = { p1: 0, p2: 0 };
  const rows = playableSongs(match).map((entry): SeriesRow => {
    const { p1 = "", p2 = "" } = typed[entry.key] ?? {};
    if (Math.max(wins.p1, wins.p2) >= needed) {
      return { ...entry, p1Score: 0, p2Score: 0, hasScores: false, isSkipped: true };
    }
    const p1Score = numericScore(p1) ?? 0;
    const p2Score = numericScore(p2) ?? 0;
    const hasScores = [p1, p2].every((score) => numericScore(score) !== undefined);
    const higher: ScoreSide = p1Score > p2Score ? "p1" : "p2";
    const winner = hasScores && p1Score !== p2Score ? higher : undefined;
    if (winner) wins[winner]++;
    return { ...entry, p1Score, p2Score, hasScores, winner, isSkipped: false };
  });

  const counting = rows.filter(({ isSkipped }) => !isSkipped);
  const isAllScored = counting.length > 0 && counting.every(({ hasScores }) => hasScores);
  const isLevel = wins.p1 === wins.p2;
  const leader: ScoreSide = wins.p1 > wins.p2 ? "p1" : "p2";
  // Drawn charts may leave a series short of its wins: then it goes to whoever leads at the end.
  const isOver = !isLevel && (wins[leader] >= needed || isAllScored);
  return {
    rows,
    p1Wins: wins.p1,
    p2Wins: wins.p2,
    winner: isOver ? leader : undefined,
    needsTiebreak: isAllScored && isLevel,
  };
}

export type Series = ReturnType<typeof computeSeries>;

export function resultOf(match: Match, { rows, p1Wins, p2Wins, winner }: Series): MatchResult {
  const ids = { p1: match.player1_id ?? null, p2: match.player2_id ?? null };
  return {
    winner_id: winner ? ids[winner] : null,
    played_songs: rows
      .filter(({ hasScores }) => hasScores)
      .map(({ chart, isTiebreak, p1Score, p2Score, winner: taker }) => ({
        song_id: chart.id,
        song: chart,
        title: chart.title,
        mode: chart.mode,
        level: chart.level,
        p1_score: p1Score,
        p2_score: p2Score,
        song_winner_id: taker ? ids[taker] : null,
        ...(isTiebreak && { is_tiebreak: true }),
      })),
    scores: {
      player1_wins: p1Wins,
      player2_wins: p2Wins,
      p1_total: sum(rows.map(({ p1Score }) => p1Score)),
      p2_total: sum(rows.map(({ p2Score }) => p2Score)),
      tiebreak_count: rows.filter(({ isTiebreak }) => isTiebreak).length,
    },
  };
}
