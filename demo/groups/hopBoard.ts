/*
 * Ranks players by their best timed hour. Runs aren't stored but derived from play sessions, so
 * the board follows from the plays alone. Each runner yields one row or none, and the rows are
 * sorted, ranked and finally cut to the limit.
 */
import type { HopBoard, HopBoardRow } from "@/api/records/hopBoard";
import { sum } from "@/lib/numbers";
import { caller, type Endpoints } from "../call.ts";
import type { Account } from "../world/accounts.ts";
import type { WorldPlay } from "../world/plays.ts";
import { ratingOf } from "../world/rating.ts";
import { sessionIdOf, sessionsOf } from "../world/sessions.ts";
import { hour } from "../world/time.ts";
import type { World } from "../world/world.ts";

/** Every ninth of a player's evenings began with a timed run. */
function runsOf({ plays }: World, player: Account) {
  // Picks places 3, 12, 21 and so on of the reversed list, so a player with fewer than four
  // sessions has no run.
  return sessionsOf(plays, player)
    .reverse()
    .filter((_, place) => place % 9 === 3)
    .map((session) => {
      // Keeps plays less than an hour after the session's first one. That first play is always in,
      // so a run is never empty and the average level in asRow can't divide by zero.
      const run: WorldPlay[] = session.filter(({ at }) => at < session[0].at + hour);
      return { id: sessionIdOf(session), run, points: sum(run.map(ratingOf)) };
    })
    .sort((a, b) => b.points - a.points);
}

function asRow(world: World, player: Account): HopBoardRow[] {
  // The runs come sorted by points, so the first is the best.
  const runs = runsOf(world, player);
  const [best] = runs;
  if (!best) return [];
  const levels = best.run.map(({ chart }) => chart.level);
  return [
    {
      // Guests ran on somebody else's account: there is a name, and no profile.
      user_id: world.guests.includes(player) ? null : player.id,
      username: player.username,
      avatar: player.avatar,
      best_session_id: best.id,
      best_total_rating_points: Math.round(best.points),
      completed_attempts: runs.length,
      best_average_level: sum(levels) / levels.length,
    },
  ];
}

/** The best hours of the app's players. */
export const endpoints: Endpoints = (app, world) => {
  app.get("/api/live/hop/leaderboard", (c) => {
    caller(c);
    const runners = [...world().players.slice(0, 11), ...world().guests.slice(0, 1)];
    const rows = runners
      .flatMap((player) => asRow(world(), player))
      .sort((a, b) => Number(b.best_total_rating_points) - Number(a.best_total_rating_points))
      .map((row, place) => ({ ...row, rank: place + 1 }));
    return c.json({ rows: rows.slice(0, Number(c.req.query("limit")) || 100) } satisfies HopBoard);
  });
};
