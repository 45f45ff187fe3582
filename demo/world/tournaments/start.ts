import type { Advancement, PhaseConfig } from "@/api/records/tournaments";
import { PHASE_DEFAULT_CONFIGS, type PhaseFormat } from "@/kit/tournament/formats";
import type { Account } from "../accounts.ts";
import { createRandom } from "../random.ts";
import { day, serverTime } from "../time.ts";
import type { World } from "../world.ts";
import type { TournamentList } from "./list.ts";
import { addTiebreak, deal, playOn, playOut, settle } from "./matches.ts";
import { activate, addReset, addThirdPlace, complete, generate } from "./phases.ts";
import type { StoredMatch, StoredPhase, StoredTournament } from "./records.ts";
import { discuss } from "./talk.ts";

type Plan = { format: PhaseFormat; name?: string; config?: PhaseConfig; advancement?: Advancement };

/** Tournaments in every state. Returns the one in which somebody else runs matches. */
export function createStart(world: World, { add, addPhase, enter }: TournamentList) {
  const { start, players, guests, byName } = world;
  const dealer = { songs: world.songs, random: createRandom("tournaments") };
  const crowd = [...players, ...guests];
  const known = (...names: string[]) => names.flatMap((name) => byName(name) ?? []);

  const found = (
    id: number | undefined,
    name: string,
    inDays: number,
    accounts: readonly Account[],
    plans: readonly Plan[],
    facts: Partial<StoredTournament> = {},
  ) => {
    const tournament = add({
      id,
      name,
      avatar: `/pictures/jacket/${encodeURIComponent(name)}.svg`,
      poster_bg: `/pictures/photo/1600x900/${encodeURIComponent(name)}.svg`,
      date: serverTime(start + inDays * day).slice(0, 10),
      location: "The dojo",
      isArchived: inDays < -60,
      config: { phases_enabled: true, song_roster: "all", include_steam_link: true },
      ...facts,
    });
    for (const account of accounts) enter(tournament, account);
    for (const { config, ...plan } of plans) {
      addPhase(tournament, {
        ...plan,
        config: { ...PHASE_DEFAULT_CONFIGS[plan.format], ...config },
      });
    }
    return tournament;
  };

  const begin = (tournament: StoredTournament, phase: StoredPhase | undefined) => {
    if (!phase) return;
    activate(world, tournament, phase);
    generate(world, phase);
  };

  /** Plays matches as they become possible: all of them, or `count`. */
  const play = (tournament: StoredTournament, { matches }: StoredPhase, count = 99) => {
    for (let played = 0; played < count; played++) {
      const next = matches.find(({ status }) => status === "PENDING");
      if (!next) return;
      playOut(dealer, tournament, next);
    }
  };

  const playThrough = (tournament: StoredTournament, phases = tournament.phases) => {
    for (const phase of phases) {
      begin(tournament, phase);
      play(tournament, phase);
      addReset(world, phase);
      play(tournament, phase);
      if (addThirdPlace(world, phase)) play(tournament, phase);
      complete(world, tournament, phase);
    }
    return tournament;
  };

  // From before the others, for the profiles.
  for (let number = 1; number <= 13; number++) {
    const rivals = dealer.random.sample(crowd.slice(1), 3);
    const name = `Thursday ladder #${number}`;
    const ladder = found(
      undefined,
      name,
      14 * (number - 13) - 120,
      [...crowd.slice(0, 1), ...rivals],
      [{ format: "round_robin" }],
    );
    playThrough(ladder);
  }

  found(1, "The one without a plan yet", 30, [], [], { config: {}, total_rounds: 5 });
  found(2, "Round robin, then the ladder", 16, crowd.slice(0, 9), [], {
    total_rounds: 3,
    config: JSON.stringify({
      gauntlet_enabled: true,
      cards_per_draw: 5,
      vetoes_per_player: 1,
      best_of: 3,
      start_single_level: 19,
      final_single_level: 25,
      gauntlet_best_of: 3,
    }),
  });

  const showdown = found(3, "Harbour cup", 0, crowd.slice(0, 8), [
    { format: "round_robin", name: "Seeding", advancement: { type: "top_n", count: 6 } },
    { format: "single_elim", advancement: { type: "top_n", count: 4 } },
    { format: "gauntlet", name: "Last one standing" },
  ]);
  playThrough(showdown, showdown.phases.slice(0, 1));
  const [, knockout] = showdown.phases;
  begin(showdown, knockout);
  if (knockout) play(showdown, knockout, 1);

  const pads = found(4, "Winter pads", 0, crowd.slice(0, 16), [
    { format: "pools", advancement: { type: "per_pool_top_n", count: 2 } },
    { format: "single_elim", name: "Playoffs" },
  ]);
  fillPools(pads);
  discuss(world, pads);

  const doubles = found(5, "Doubles or nothing", -310, crowd.slice(0, 6), [
    { format: "single_elim" },
  ]);
  begin(doubles, doubles.phases[0]);
  if (doubles.phases[0]) play(doubles, doubles.phases[0], 4);

  const chances = found(6, "Second chances", -317, crowd.slice(2, 10), [{ format: "double_elim" }]);
  begin(chances, chances.phases[0]);
  if (chances.phases[0]) play(chances, chances.phases[0], 9);
  // Two with the same seed, and two without one.
  const seeds = [1, 2, 2, null, 5, null, 7, 8];
  for (const [place, entry] of chances.entries.entries()) entry.seed = seeds[place] ?? null;

  const hour = found(
    7,
    "One hour, no excuses",
    0,
    [...known("mina", "newcomer"), ...crowd.slice(4, 9)],
    [{ format: "hour_of_power" }, { format: "b15" }],
  );
  begin(hour, hour.phases[0]);

  playThrough(
    found(8, "Autumn gauntlet", -36, crowd.slice(0, 7), [
      { format: "round_robin", name: "Seeding" },
      { format: "gauntlet" },
    ]),
  );
  playThrough(
    found(9, "Singles only, and bring a towel", -27, crowd.slice(0, 8), [
      { format: "single_elim" },
    ]),
  );

  found(10, "Harbour side against hill side", 9, crowd.slice(0, 8), [], {
    config: { engine: "team_battle", hide_rosters_until_start: true, team_size: 4, set_count: 5 },
  });
  playThrough(found(11, "First steps", -90, crowd.slice(3, 8), [{ format: "pools" }]));
  add({ id: 12, isArchived: true });

  const ladder = found(13, "One chart, one chance", -324, crowd.slice(0, 5), [
    { format: "gauntlet", config: { best_of: 1 } },
  ]);
  begin(ladder, ladder.phases[0]);
  if (ladder.phases[0]) play(ladder, ladder.phases[0], 1);
  found(14, "Monday rounds", -331, crowd.slice(5, 9), [], {
    phase: "ACTIVE",
    current_round: 2,
    total_rounds: 5,
  });

  /** Turns a result into a draw after two charts, one for each. */
  function share(match: StoredMatch | undefined) {
    const [one, other] = match?.played_songs ?? [];
    if (!match || !one || !other) return;
    const loser = one.song_winner_id === match.player1_id ? match.player2_id : match.player1_id;
    const turned = { p1_score: one.p2_score, p2_score: one.p1_score, song_winner_id: loser };
    const total = Number(one.p1_score) + Number(one.p2_score);
    match.winner_id = null;
    match.played_songs = [one, { ...other, ...turned }];
    match.scores = {
      player1_wins: 1,
      player2_wins: 1,
      p1_total: total,
      p2_total: total,
      tiebreak_count: 0,
      shared_win: true,
    };
  }

  /** The first round is over, and the second one has a match in each state. */
  function fillPools(tournament: StoredTournament) {
    const [phase] = tournament.phases;
    begin(tournament, phase);
    const matches = phase?.matches ?? [];
    const inRound = (round: number) => matches.filter(({ round_number }) => round_number === round);
    for (const match of inRound(1)) playOut(dealer, tournament, match);
    share(inRound(1)[0]);

    const [dealt, struck, ready, level] = inRound(2);
    for (const match of [dealt, struck, ready, level]) {
      if (match) deal(dealer, tournament, match);
    }
    if (struck) playOn(dealer, tournament, struck);
    for (const match of [ready, level]) {
      for (let step = 0; match && step < 2; step++) playOn(dealer, tournament, match);
      if (match) match.settlesAt = 1;
      if (match) settle(tournament, match, dealer.random);
    }
    if (level) addTiebreak(dealer, tournament, level);
  }

  return pads;
}
