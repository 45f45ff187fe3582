/*
 * Holds tournaments in one array in memory and returns the functions that build them, their phases
 * and their roster entries. Each builder starts from defaults, lets the given facts override them,
 * and appends the result to the list that owns it.
 */
import type { Account } from "../accounts.ts";
import { createIds } from "../ids.ts";
import type { Entry, StoredPhase, StoredTournament } from "./records.ts";

/** Tournaments, to which phases and players can be added. */
export function createTournamentList() {
  const nextTournament = createIds("tournament");
  const nextPhase = createIds("tournament phase");
  const nextEntry = createIds("tournament player");
  const all: StoredTournament[] = [];

  const enter = (tournament: StoredTournament, account: Account, facts: Partial<Entry> = {}) => {
    const entry: Entry = { id: nextEntry(), account, seed: null, ...facts };
    tournament.entries.push(entry);
    return entry;
  };

  const addPhase = (tournament: StoredTournament, facts: Partial<StoredPhase>) => {
    // The order follows from the phases already there, so with two of them the next gets 3, unless
    // the facts bring their own.
    const phase: StoredPhase = {
      id: nextPhase(),
      phase_order: tournament.phases.length + 1,
      format: "round_robin",
      name: "",
      status: "PENDING",
      config: {},
      advancement: { type: "all" },
      entries: [],
      matches: [],
      placings: [],
      ...facts,
    };
    tournament.phases.push(phase);
    return phase;
  };

  const add = (facts: Partial<StoredTournament>) => {
    // The id comes after the facts, so that a given one is kept and the counter only moves when
    // there is none.
    const tournament: StoredTournament = {
      name: null,
      avatar: null,
      poster_bg: null,
      date: null,
      location: null,
      phase: "SETUP",
      config: {},
      total_rounds: 1,
      isArchived: false,
      entries: [],
      phases: [],
      ...facts,
      id: facts.id ?? nextTournament(),
    };
    all.push(tournament);
    return tournament;
  };

  const remove = (tournament: StoredTournament) => void all.splice(all.indexOf(tournament), 1);

  return { all, add, remove, addPhase, enter };
}

export type TournamentList = ReturnType<typeof createTournamentList>;
