/*
 * Compares players in two ways: a board for one mode and level, ranked by average score, and a
 * scouting card that sums up how somebody plays. Both are computed from the world's plays on
 * request, and nothing is stored. The card route for one player and the one for several share the
 * same builder, so their cards have the same form.
 */
import type { LevelLeaderboard, ScoutingCard, ScoutingCards } from "@/api/records/standings";
import { getScoreRank } from "@/kit/grade/grades";
import { askedPlayer, caller, type Endpoints } from "../call.ts";
import type { Account } from "../world/accounts.ts";
import { averageScore } from "../world/scoring.ts";
import { activeDaysPerWeek, clearsOf, competitiveLevel, strengths } from "../world/standings.ts";
import type { World } from "../world/world.ts";

/**
 * The limits belong to the higher label: 3 days a week gives the first, 2.5 the second and 0.5 the
 * last.
 */
function cadenceLabel(days: number) {
  if (days >= 3) return "Lives at the arcade";
  return days >= 1 ? "Plays every week" : "Drops in now and then";
}

function asScoutingCard(world: World, player: Account): ScoutingCard {
  const user = {
    id: player.id,
    username: player.username,
    avatar: player.avatar ?? "",
    nationality: player.nationality,
    skillTitle: player.skill_title,
  };
  // A player without plays gets a short card that says so. Returning here keeps the calculations
  // below from running on no data.
  if (!world.plays.of(player.id).length) return { user, coverage: { hasPiuData: false } };
  const singleLevel = competitiveLevel(world, player, "Single");
  const doubleLevel = competitiveLevel(world, player, "Double");
  const { overall, singles, doubles, attributes, specialties } = strengths(world, player);
  const days = activeDaysPerWeek(world, player);
  // Equal ratings count as singles. This one comparison sets both the label and the wording of the
  // summary, so the two can't disagree.
  const isDoubles = doubles > singles;
  // The summary names the first specialty in lower case, and falls back to "a new song" when there
  // are none.
  return {
    user,
    coverage: { hasPiuData: true },
    competitive: {
      singleLevel,
      doubleLevel,
      dominantLabel: isDoubles ? "Doubles first" : "Singles first",
    },
    attributes: { overall: attributes },
    ratings: {
      overall: { score100: overall },
      singles: { score100: singles },
      doubles: { score100: doubles },
    },
    specialties: specialties.map((label) => ({ label })),
    cadence: { label: cadenceLabel(days), activeDaysPerWeek: days },
    signature: {
      summaryLabel: `${isDoubles ? "Wants both pads" : "Happy on one pad"}, and never says no to ${specialties[0]?.toLowerCase() ?? "a new song"}.`,
    },
  };
}

/** How players compare: the board of each level, and scouting reports. */
export const endpoints: Endpoints = (app, world) => {
  app.get("/api/songs/analytics/level-leaderboard", (c) => {
    caller(c);
    const { mode, level } = c.req.query();
    // The key is the mode, a space and the level, and must match how clearsOf builds its keys:
    // mode Single with level 20 looks up "Single 20". A pair without clears, or a missing
    // parameter, gives an empty board.
    const players = [...(clearsOf(world().plays).get(`${mode} ${level}`) ?? [])]
      .map(([{ id, username, avatar }, clears]) => ({
        user_id: id,
        username,
        avatar: avatar ?? "",
        chart_count: clears.length,
        avg_score: averageScore(clears),
      }))
      .sort((a, b) => b.avg_score - a.avg_score);
    // Ranks follow the sorted position, so players with equal averages still get different ranks.
    // The grade is that of the average, not of any single play.
    return c.json({
      leaderboard: players.map((player, place) => ({
        ...player,
        rank: place + 1,
        grade: getScoreRank(player.avg_score).label,
      })),
      total_users: players.length,
    } satisfies LevelLeaderboard);
  });

  app.get("/api/songs/analytics/scouting-card/:user", (c) => {
    const player = askedPlayer(c, world());
    return c.json(asScoutingCard(world(), player));
  });

  app.post("/api/songs/analytics/scouting-cards", async (c) => {
    caller(c);
    const { user_ids = [] } = await c.req.json<{ user_ids?: string[] }>();
    // Unknown ids are left out of the answer, so the client may get fewer cards than it asked for.
    const players = user_ids.flatMap((id) => world().account(id) ?? []);
    // Cards are keyed by account id, so an id sent twice yields one card.
    return c.json({
      cards: Object.fromEntries(players.map((each) => [each.id, asScoutingCard(world(), each)])),
    } satisfies ScoutingCards);
  });
};
