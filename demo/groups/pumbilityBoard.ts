/*
 * Serves the rating boards page by page, a sheet of the plays behind one player's rating, and the
 * moves of a player on the boards. Board standings are a snapshot read at a certain time, while
 * the viewer's own rating is worked out from their current plays, so the two can differ. A viewer
 * without a rating of their own gets a rank from their linked score site account instead. The
 * metric chosen in the query decides which board is used throughout.
 */
import type {
  PlayerSheetData,
  PumbilityBoardPage,
  PumbilityBoardRow,
  PumbilityMetric,
} from "@/api/records/boards";
import type { BoardImprovements } from "@/api/records/progress";
import { getScoreRank } from "@/kit/grade/grades";
import { caller, type Endpoints } from "../call.ts";
import type { Account } from "../world/accounts.ts";
import { improvementsOf } from "../world/boards/moves.ts";
import {
  type BoardPlayer,
  boardBests,
  boardSize,
  boardsOf,
  countedPlays,
  metrics,
  movesOf,
  summarize,
} from "../world/boards/players.ts";
import { piugameOf } from "../world/piugame.ts";
import { hash } from "../world/random.ts";
import { siteAccountsOf } from "../world/siteAccount.ts";
import { serverTime } from "../world/time.ts";
import type { World } from "../world/world.ts";

/**
 * Missing or unknown metrics fall back to the overall board.
 */
const readMetric = (text: string | undefined) =>
  metrics.find((metric) => metric === text) ?? "overall";

/** Whoever has deleted their account is still on the boards. */
const userIdOf = (world: World, { account }: BoardPlayer) => world.account(account?.id)?.id;

/**
 * Calls the given function once per metric, so rows and the viewer share the same field names
 * wherever their ratings come from.
 */
const ratingsOf = (rating: (metric: PumbilityMetric) => number | undefined) => ({
  overall_pumbility: rating("overall"),
  singles_pumbility: rating("singles"),
  doubles_pumbility: rating("doubles"),
});

function asRow(world: World, player: BoardPlayer, metric: PumbilityMetric): PumbilityBoardRow {
  const boards = boardsOf(world);
  // The site tells no averages of a few players.
  const isShy = hash(player.name) % 40 === 0;
  // Such a player shows "--" for both grades and 0 for both levels, while rank and ratings are
  // told as usual.
  const gradeOf = (of: PumbilityMetric) =>
    isShy ? "--" : getScoreRank(boards.standing(player, of)?.score).label;
  const levelOf = (of: PumbilityMetric) => (isShy ? 0 : boards.standing(player, of)?.level);
  // Rank 0 means that the player has no standing for this metric.
  return {
    rank: boards.standing(player, metric)?.place ?? 0,
    user_id: userIdOf(world, player),
    username: player.name,
    avatar: player.avatar,
    ...ratingsOf((of) => boards.standing(player, of)?.rating),
    overall_average_grade: gradeOf("overall"),
    singles_average_grade: gradeOf("singles"),
    overall_average_level: levelOf("overall"),
    singles_average_level: levelOf("singles"),
    global_rank_delta: boards.rise(player, metric),
  };
}

/** Where somebody with that rating would stand on the board as it is. */
const projectedRank = (world: World, rating: number, metric: PumbilityMetric) =>
  1 +
  boardsOf(world)
    .board(metric)
    .filter((other) => other.rating > rating).length;

function viewerOf(world: World, viewer: Account, metric: PumbilityMetric) {
  const plays = world.plays.of(viewer.id);
  // Counts the viewer's plays as they are now, not as they were when the board was read.
  const rating = (of: PumbilityMetric) => summarize(countedPlays(plays, of)).rating;
  const own = rating(metric);
  // Without a rating there is no viewer row, which makes the route ask for the official rank.
  if (!own) return undefined;
  const boards = boardsOf(world);
  const player = boards.player(viewer.username, viewer.id);
  const standing = player && boards.standing(player, metric);
  // Places past the shown part of the board count as 0, which means not on it.
  const place = standing && standing.place <= boardSize ? standing.place : 0;
  // The place is used for sorting only while the board's rating is still the viewer's own. Someone
  // placed 40th whose rating has since risen above all but 34 entries sorts at 35, while the
  // global rank stays 40. The projected rank counts the whole board, so it can lie beyond the
  // shown part.
  return {
    sort_rank: place && standing?.rating === own ? place : projectedRank(world, own, metric),
    global_rank: place,
    global_rank_delta: player && place ? boards.rise(player, metric) : 0,
    username: player?.name,
    ...ratingsOf(rating),
  };
}

/** The score site knows the rank of everybody who has linked it, even before anything is imported. */
function officialRankOf(world: World, viewer: Account, metric: PumbilityMetric) {
  // Viewers who haven't linked the site get no official rank.
  if (!piugameOf(world).loginOf(viewer)) return undefined;
  const { pumbility } = siteAccountsOf(world).playerOf(viewer);
  return { rank: projectedRank(world, pumbility, metric), synced_at: serverTime(Date.now()) };
}

function asSheet(world: World, player: BoardPlayer, metric: PumbilityMetric): PlayerSheetData {
  const standing = boardsOf(world).standing(player, metric);
  const userId = userIdOf(world, player);
  // For a player whose account still exists the sheet rests on their plays, and for others on the
  // scores that the boards show. The source field below tells which, so both must follow the same
  // test.
  const counted = countedPlays(userId ? player.plays() : boardBests(player), metric);
  const { level, score } = summarize(counted);
  // Rank and rating come from the standing, but the summary and rows from the counted plays.
  return {
    player_name: player.name,
    avatar: player.avatar,
    global_rank: standing && standing.place <= boardSize ? standing.place : 0,
    global_pumbility: standing?.rating ?? 0,
    source: userId ? "user_best_scores" : "over_boards",
    summary: { score_count: counted.length, average_level: level, average_score: score },
    rows: counted.map(({ play: { chart, result }, rating }) => ({
      chart_id: chart.id,
      title: chart.song.title,
      mode: chart.mode,
      level: chart.level,
      jacket_url: chart.song.jacket,
      grade: result.grade,
      plate: result.plate,
      score: result.score,
      rating,
    })),
  };
}

/** The boards of the three ratings, and what is known of the players on them. */
export const endpoints: Endpoints = (app, world) => {
  app.get("/api/piugame/leaderboards/pumbility", (c) => {
    const viewer = caller(c);
    const query = c.req.query();
    const metric = readMetric(query.metric);
    // Zero, missing and non-numeric values all take the defaults. Page 2 with a limit of 100 then
    // shows entries 100 to 199, counted from 0.
    const [page, limit] = [Number(query.page) || 1, Number(query.limit) || 100];
    const { board, readAt } = boardsOf(world());
    // Cut before paging, so the page count covers only the shown part: 250 entries at 100 a page
    // make 3 pages.
    const shown = board(metric).slice(0, boardSize);
    const current_user = viewerOf(world(), viewer, metric);
    return c.json({
      rows: shown
        .slice((page - 1) * limit, page * limit)
        .map(({ player }) => asRow(world(), player, metric)),
      total_pages: Math.ceil(shown.length / limit),
      current_user,
      official_rank: current_user ? undefined : officialRankOf(world(), viewer, metric),
      snapshot: { synced_at: serverTime(readAt) },
    } satisfies PumbilityBoardPage);
  });

  app.get("/api/piugame/leaderboards/pumbility/player-sheet", (c) => {
    caller(c);
    const { player_name = "", user_id, metric } = c.req.query();
    const player = boardsOf(world()).player(player_name, user_id);
    // An unknown player gets an empty sheet under the asked name, not an error.
    return c.json<PlayerSheetData>(
      player ? asSheet(world(), player, readMetric(metric)) : { player_name, rows: [] },
    );
  });

  app.get("/api/piugame/board-differentials", (c) => {
    caller(c);
    const player = boardsOf(world()).player(c.req.query("player_name") ?? "");
    // Here, too, an unknown name gives an empty list.
    return c.json({
      items: player ? improvementsOf(movesOf(world(), player), player.name, c.req.query()) : [],
    } satisfies BoardImprovements);
  });
};
