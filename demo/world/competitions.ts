import type {
  CompetitionRecord,
  DuelEntry,
  TournamentEntry,
  WeeklyChallengeHistoryEntry,
} from "@/api/records/competitions";
import type { Duel, Tournament } from "@/api/records/contests";
import type { Account } from "./accounts.ts";
import {
  awardsOf,
  type Challenge,
  challengesOf,
  type Entry,
  inMode,
  isRunning,
  standingOf,
} from "./challenges.ts";
import { contestsOf } from "./contests.ts";
import { createIds } from "./ids.ts";
import { kept } from "./kept.ts";
import { createRandom } from "./random.ts";
import { day, serverTime } from "./time.ts";
import type { World } from "./world.ts";

type PastDuel = { duel: Duel; isOnline: boolean; at: number; songs: number };

/** Tournaments and battles from before those on the home page. */
const pastOf = kept(({ start, players, guests }) => {
  const random = createRandom("past competitions");
  const nextTournament = createIds("past tournament");
  const tournaments = Array.from({ length: 13 }, (_, place): Tournament => {
    const date = serverTime(start - (120 + 14 * place) * day).slice(0, 10);
    return {
      id: nextTournament(),
      name: `Thursday ladder #${13 - place}`,
      phase: "COMPLETED",
      date,
    };
  });
  const nextDuel = createIds("past duel");
  const [first, ...others] = [...players, ...guests].map(({ username }) => username);
  const duels = Array.from({ length: 102 }, (_, place): PastDuel => {
    const [one, other] = random.sample(others, 2);
    const duel = {
      id: nextDuel(),
      player1_name: place % 3 ? one : first,
      player2_name: other,
    };
    const at = start - (2 + 3 * place) * day;
    return { duel, at, isOnline: place % 9 === 0, songs: random.int(1, 7) };
  });
  return { tournaments, duels };
});

/** Where a tournament has placings, they tell who was in it. */
function isPlaced({ placement_snapshots: placings }: Tournament, { username }: Account) {
  const text = typeof placings === "string" ? placings : JSON.stringify(placings ?? null);
  // The whole name: somebody may be called "min".
  return text.includes(`"name":${JSON.stringify(username)}`);
}

function tournamentsOf(world: World, player: Account): TournamentEntry[] {
  const random = createRandom(`tournaments of ${player.username}`);
  const share = player === world.players[0] ? 1 : world.players.includes(player) ? 0.3 : 0;
  return [...contestsOf(world).tournaments, ...pastOf(world).tournaments]
    .filter((each) => random.chance(share) || isPlaced(each, player))
    .map(({ id, name, phase, date }) => ({
      tournament: {
        id: `${id} ${player.id}`,
        tournament_id: id,
        tournament_name: name,
        tournament_phase: phase,
        tournament_date: date,
      },
      matches: Array.from({ length: phase === "REGISTRATION" ? 0 : random.int(1, 6) }, () => ({})),
    }));
}

/** The tournaments and battles of a player, latest first. */
export function competitionRecordOf(world: World, player: Account): CompetitionRecord {
  const running = contestsOf(world).duels.map(
    (duel): PastDuel => ({ duel, at: world.start, isOnline: false, songs: 0 }),
  );
  const own = [...running, ...pastOf(world).duels].filter(({ duel }) =>
    [duel.player1_name, duel.player2_name].includes(player.username),
  );
  const listed = (online: boolean) =>
    own
      .filter(({ isOnline }) => isOnline === online)
      .map(
        ({ duel, at, songs }): DuelEntry => ({
          duel: { ...duel, created_at: serverTime(at) },
          songs: Array.from({ length: songs }, () => ({})),
        }),
      );
  return {
    tournamentPlayers: tournamentsOf(world, player),
    duelStats: listed(false),
    onlineDuelStats: listed(true),
  };
}

/** The past weeks in which a player took part, latest first, as the board of each week tells it. */
export function challengeHistoryOf(world: World, player: Account): WeeklyChallengeHistoryEntry[] {
  const placeIn = (entries: readonly Entry[]) => {
    const place = standingOf(entries, player);
    return place ? { rank: place.rank, points: place.points, clears: place.clears } : null;
  };
  const tookPart = ({ entries }: Challenge) => placeIn(entries.main) || placeIn(entries.coop);
  return challengesOf(world)
    .filter((week) => !isRunning(week) && tookPart(week))
    .map((week) => ({
      week_key: week.weekKey,
      overall: placeIn(week.entries.main),
      singles: placeIn(week.entries.main.filter(inMode("Single"))),
      doubles: placeIn(week.entries.main.filter(inMode("Double"))),
      awards: awardsOf(week)
        .filter((award) => award.player === player)
        .map(({ category, rank }) => ({ award_key: category, rank })),
    }));
}
