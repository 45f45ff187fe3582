import type { Account } from "../accounts.ts";
import { addToLedger } from "../activity.ts";
import { kept } from "../kept.ts";
import type { World } from "../world.ts";
import { createTournamentList } from "./list.ts";
import { isOpen, playOn, settle } from "./matches.ts";
import { addReset } from "./phases.ts";
import { allMatchesOf, type StoredTournament } from "./records.ts";
import { createStart } from "./start.ts";
import { createTeamBattles } from "./teamBattleStart.ts";

/** How long somebody else's administrator takes from one step of a match to the next: 40 seconds a match. */
const stepTime = 10_000;

function createTournaments(world: World) {
  const list = createTournamentList();
  const attended = createStart(world, list);
  createTeamBattles(world, list);
  let nextStep = world.start + stepTime;

  /** Plays on the matches that somebody else runs, one by one. The first two pools are left to the viewer. */
  function attend() {
    for (; nextStep <= Date.now(); nextStep += stepTime) {
      const match = allMatchesOf(attended).findLast(
        (each) => isOpen(each) && Number(each.pool_id) > 1,
      );
      if (!match) return;
      settle(attended, match, world.random);
      playOn(world, attended, match);
      // Even if nobody has looked for a while.
      if (match.settlesAt) match.settlesAt = nextStep;
    }
  }

  return {
    ...list,
    /** All, after whatever has become due since the last look. */
    all() {
      attend();
      for (const tournament of list.all) {
        for (const phase of tournament.phases.filter(({ status }) => status === "ACTIVE")) {
          for (const match of phase.matches) settle(tournament, match, world.random);
          addReset(world, phase);
        }
      }
      return list.all;
    },
    /** Takes somebody off all rosters. Their places stay, without a name. */
    forget(account: Account) {
      for (const tournament of list.all) {
        const gone = tournament.entries.find((entry) => entry.account === account);
        if (!gone) continue;
        tournament.entries = tournament.entries.filter((entry) => entry !== gone);
        for (const placing of tournament.phases.flatMap(({ placings }) => placings)) {
          if (placing.player_id !== String(gone.id)) continue;
          Object.assign(placing, { name: "", avatar: "", nationality: "", skill_title: "" });
        }
      }
    },
  };
}

export const tournamentsOf = kept(createTournaments);

addToLedger((world) =>
  tournamentsOf(world)
    .all()
    .flatMap(({ id, name, opened }) =>
      opened
        ? {
            type: "new_tournament",
            player: world.account(opened.by),
            at: opened.at,
            deed: `opened the tournament “${name}”`,
            link: `/tournament/${id}`,
          }
        : [],
    ),
);

const isId = (id: number, asked: unknown) => String(id) === String(asked);

export const findTournament = (world: World, id: unknown) =>
  tournamentsOf(world)
    .all()
    .find((tournament) => isId(tournament.id, id));

/** A phase with its tournament. */
export function findPhase(world: World, id: unknown) {
  for (const tournament of tournamentsOf(world).all()) {
    const phase = tournament.phases.find((each) => isId(each.id, id));
    if (phase) return { tournament, phase };
  }
  return undefined;
}

/** A match with its phase and tournament. */
export function findMatch(world: World, id: unknown) {
  for (const tournament of tournamentsOf(world).all()) {
    for (const phase of tournament.phases) {
      const match = phase.matches.find((each) => isId(each.id, id));
      if (match) return { tournament, phase, match };
    }
  }
  return undefined;
}

/** Those without a date come last. */
export const latestFirst = (a: StoredTournament, b: StoredTournament) =>
  String(b.date ?? "").localeCompare(String(a.date ?? ""));

/** As they are listed: those around today first. */
export function listedTournaments(world: World, archived = false) {
  const distance = ({ date }: StoredTournament) =>
    date ? Math.abs(Date.parse(date) - world.start) : Number.POSITIVE_INFINITY;
  return tournamentsOf(world)
    .all()
    .filter(({ isArchived }) => isArchived === archived)
    .toSorted((a, b) => distance(a) - distance(b));
}
