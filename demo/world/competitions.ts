/*
 * Gathers what a player has achieved in tournaments, battles and weekly challenges, in the shapes
 * that the API records ask for. Nothing is stored here: each call filters the world's present
 * lists again. competitionRecordOf joins tournament entries with battles, and only the battles
 * depend on the viewer. challengeHistoryOf works out the player's standing anew for each past
 * week.
 */
import type {
  CompetitionRecord,
  DuelEntry,
  TournamentEntry,
  WeeklyChallengeHistoryEntry,
} from "@/api/records/competitions";
import type { Account } from "./accounts.ts";
import { asDuel, battlesOf, isOnline, isShownTo } from "./battles.ts";
import {
  awardsOf,
  type Challenge,
  challengesOf,
  type Entry,
  inMode,
  isRunning,
  standingOf,
} from "./challenges/challenges.ts";
import { allMatchesOf, asMatch, isIn, isSealed } from "./tournaments/records.ts";
import { latestFirst, tournamentsOf } from "./tournaments/tournaments.ts";
import type { World } from "./world.ts";

/** The tournaments that a player entered, the latest first, with their matches in each. Not what was given up half-way. */
const entriesOf = (world: World, player: Account): TournamentEntry[] =>
  tournamentsOf(world)
    .all()
    .toSorted(latestFirst)
    .flatMap((tournament) => {
      const entry = tournament.entries.find(({ account }) => account === player);
      const { id, name, phase, date, isArchived } = tournament;
      // An empty list makes flatMap skip the tournament. An archived one stays only if it was
      // completed; a sealed one is left out for everybody, the player included.
      if (!entry || isSealed(tournament) || (isArchived && phase !== "COMPLETED")) return [];
      const told = {
        id: entry.id,
        tournament_id: id,
        tournament_name: name,
        tournament_phase: phase,
        tournament_date: date,
      };
      // A player who entered but has no match yet still gets the tournament, with an empty list.
      const matches = allMatchesOf(tournament).filter((match) => isIn(match, entry));
      return { tournament: told, matches: matches.map((match) => asMatch(tournament, match)) };
    });

/** The tournaments and battles of a player that somebody may see, latest first. */
export function competitionRecordOf(
  world: World,
  player: Account,
  viewer: Account,
): CompetitionRecord {
  // A battle must be visible to the viewer and have the player on either side, so the viewer's own
  // battles with others do not slip in.
  const own = battlesOf(world).filter(
    (battle) =>
      isShownTo(battle, viewer) &&
      [battle.player1_user_id, battle.player2_user_id].includes(player.id),
  );
  // Both lists come from the same battles, divided by isOnline, so none appears twice.
  const listed = (online: boolean) =>
    own
      .filter((battle) => isOnline(battle) === online)
      .map((battle): DuelEntry => ({ duel: asDuel(battle), songs: battle.songs }));
  return {
    tournamentPlayers: entriesOf(world, player),
    duelStats: listed(false),
    onlineDuelStats: listed(true),
  };
}

/** The past weeks in which a player took part, latest first, as the board of each week tells it. */
export function challengeHistoryOf(world: World, player: Account): WeeklyChallengeHistoryEntry[] {
  // The rank counts among the entries passed in, not in the whole week: somebody third overall can
  // be first among the singles. Without a standing there the result is null.
  const placeIn = (entries: readonly Entry[]) => {
    const place = standingOf(entries, player);
    return place ? { rank: place.rank, points: place.points, clears: place.clears } : null;
  };
  // Co-op alone is enough for a week to be listed; its overall, singles and doubles places are
  // then null.
  const tookPart = ({ entries }: Challenge) => placeIn(entries.main) || placeIn(entries.coop);
  // Keeps the order of challengesOf. The running week is left out, since its places can still
  // change.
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
