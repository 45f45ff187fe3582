/*
 * Plays whole tournaments through the API as the app would, then checks the rules of single
 * matches, the discussion and the matches that go on by themselves. `found` enters the players and
 * adds the phases, `playThrough` takes the phases in order, and `run` plays one match from draw to
 * result. The higher seed wins each match played this way, so the outcome is known in advance. All
 * tests share one service, but most create their own tournament in it.
 */
import type {
  TournamentDiscussion,
  TournamentMatch,
  TournamentMatchDetail,
  TournamentPhase,
  TournamentPlayer,
} from "@/api/records/tournaments";
import { parseConfig } from "@/kit/tournament/parseConfig";
import { createAsk } from "./ask";
import { createService } from "./service";
import { pace } from "./world/pace";

pace.factor = 0;
const service = createService();
const ask = createAsk(service);
const { world } = service;

type Created = { id: number };
/**
 * Writing is done as the admin unless another name is given, while `read` asks as mina, so fields
 * such as `user_pumped` are hers.
 */
const post = async <T = Created>(path: string, body?: object, who = "admin") =>
  ask<T>(path, who, "POST", body);
const read = async <T>(path: string) => (await ask<T>(path, "mina")).answer;

async function found(size: number, phases: object[]) {
  const setup = { name: "Cup", location: "", date: "2030-01-02", total_rounds: 1, config: {} };
  const { id } = (await post("/api/tournaments", setup)).answer;
  for (const { id: user_id } of world.players.slice(0, size)) {
    await post("/api/players", { tournament_id: id, user_id });
  }
  for (const [index, phase] of phases.entries()) {
    // The phase is spread last, so what a test gives replaces these defaults. Without a rule of
    // its own, a phase lets everybody advance.
    await post("/api/phases", {
      tournament_id: id,
      phase_order: index + 1,
      name: "",
      config: {},
      advancement: { type: "all" },
      ...phase,
    });
  }
  return id;
}

const matchesIn = async (id: number, phase?: TournamentPhase) =>
  (await read<TournamentMatch[]>(`/api/matches/tournament/${id}`)).filter(
    ({ phase_id }) => !phase || phase_id === phase.id,
  );
const phasesIn = (id: number) => read<TournamentPhase[]>(`/api/phases/tournament/${id}`);

/**
 * One list per phase, in phase order, and empty for a phase without a snapshot.
 */
const placingsIn = async (id: number) =>
  (await phasesIn(id)).map((phase) => parseConfig(phase.placement_snapshots)?.placings ?? []);

/** Runs a match as the app does; the higher seed takes every chart. */
async function run({ id }: TournamentMatch) {
  const path = `/api/matches/${id}`;
  const look = () => read<TournamentMatchDetail>(path);
  await post(`${path}/draw`);
  for (let match = await look(); match.status === "VETOING"; match = await look()) {
    // Songs are struck in the order drawn, so the number struck so far is also the place of the
    // next one.
    const struck = match.vetoed_songs?.length ?? 0;
    const song_id = match.drawn_songs?.[struck]?.id;
    // Whose turn it is isn't worked out. Both players try the same song: the one out of turn is
    // refused, and once it is struck a second try is refused too, so each round strikes one song.
    for (const player_id of [match.player1_id, match.player2_id]) {
      await post(`${path}/veto`, { song_id, player_id });
    }
  }
  const { player1, player2, played_songs, match_rules } = await look();
  // A smaller rank is the higher seed.
  const isFirst = Number(player1?.seed_rank) < Number(player2?.seed_rank);
  const [p1_score, p2_score] = isFirst ? [900_000, 800_000] : [800_000, 900_000];
  // Two charts won decide a match of three, and a single chart decides a match of one.
  const charts = played_songs?.slice(0, match_rules?.best_of === 1 ? 1 : 2) ?? [];
  const wins = [charts.length, 0];
  const [player1_wins, player2_wins] = isFirst ? wins : wins.toReversed();
  // Winner, scores and wins must agree, because the server refuses a result that contradicts
  // itself.
  const result = {
    winner_id: (isFirst ? player1 : player2)?.id,
    played_songs: charts.map((chart) => ({ ...chart, p1_score, p2_score })),
    scores: { player1_wins, player2_wins },
  };
  expect((await post(`${path}/result`, result)).status).toBe(200);
}

async function playThrough(id: number) {
  for (const phase of await phasesIn(id)) {
    await post(`/api/phases/${phase.id}/activate`);
    await post(`/api/matches/phase/${phase.id}/generate`);
    // The matches are read again after each one, since a result can settle who plays in a later
    // match. Byes aren't pending and are passed over.
    for (;;) {
      const next = (await matchesIn(id, phase)).find(({ status }) => status === "PENDING");
      if (!next) break;
      await run(next);
    }
    expect((await post(`/api/phases/${phase.id}/complete`)).status).toBe(200);
  }
}

// The columns are format, players, matches played and byes. Five players in a round robin make 5 ×
// 4 / 2 = 10 matches, and six in single elimination need 5 to leave one unbeaten. The last two
// formats give byes only, so `run` isn't called for them.
test.each([
  ["round_robin", 5, 10, 5],
  ["pools", 9, 6, 3],
  ["single_elim", 6, 5, 2],
  ["double_elim", 6, 10, 4],
  ["gauntlet", 5, 4, 0],
  ["hour_of_power", 4, 0, 4],
  ["b15", 4, 0, 4],
])("a tournament in %s can be played to its end", async (format, size, played, byes) => {
  const id = await found(size, [{ format }]);
  await playThrough(id);
  const matches = await matchesIn(id);
  const countOf = (status: string) => matches.filter((match) => match.status === status).length;
  expect([countOf("COMPLETED"), countOf("BYE")]).toEqual([played, byes]);
  // With completed matches and byes making up the whole list, none is left in another state.
  expect(matches).toHaveLength(played + byes);
  const [placings] = await placingsIn(id);
  // Ranks must run from 1 to the number of players in order, without ties or gaps.
  expect(placings?.map(({ rank }) => rank)).toEqual(Array.from({ length: size }, (_, n) => n + 1));
  const { phase: status } = await read<{ phase: string }>(`/api/tournaments/${id}`);
  expect(status).toBe("COMPLETED");
});

test("the advancement rules decide who plays on", async () => {
  const id = await found(8, [
    {
      format: "pools",
      config: { pool_count: 2 },
      advancement: { type: "per_pool_top_n", count: 3 },
    },
    { format: "round_robin", advancement: { type: "threshold", threshold: 3 } },
    { format: "gauntlet", advancement: { type: "top_n" } },
    { format: "round_robin" },
  ]);
  await playThrough(id);
  // Two pools of four send three each, which makes 6. In their round robin the wins are 5, 4, 3,
  // 2, 1 and 0, and three players reach the threshold of 3. `top_n` without a count lets all 3 go
  // on.
  expect((await placingsIn(id)).map(({ length }) => length)).toEqual([8, 6, 3, 3]);
});

test("a match takes nothing twice, nothing out of turn and no made-up result", async () => {
  const id = await found(2, [{ format: "round_robin" }]);
  const [phase] = await phasesIn(id);
  await post(`/api/phases/${phase?.id}/activate`);
  await post(`/api/matches/phase/${phase?.id}/generate`);
  // Generating again must add nothing, which the empty `others` confirms.
  await post(`/api/matches/phase/${phase?.id}/generate`);
  const [match, ...others] = await matchesIn(id);
  expect(others).toEqual([]);
  const path = `/api/matches/${match?.id}`;
  const send = async (action: string, body?: object, who?: string) =>
    (await post(`${path}/${action}`, body, who)).status;
  const look = () => read<TournamentMatchDetail>(path);

  expect(await send("draw", {}, "mina")).toBe(403);
  expect([await send("draw"), await send("draw")]).toEqual([200, 409]);
  const { drawn_songs = [], player1, player2 } = await look();
  const [first, second] = (drawn_songs ?? []).map((song) => song.id);
  const [higher, lower] = player1?.seed_rank === 1 ? [player1, player2] : [player2, player1];
  // The calls run in order: the lower seed is out of turn, the higher strikes the first song, and
  // the lower can't strike it again but takes the second. That id is sent as text and still
  // accepted. The last call aims at a song already struck.
  expect([
    await send("veto", { song_id: first, player_id: lower?.id }),
    await send("veto", { song_id: first, player_id: higher?.id }),
    await send("veto", { song_id: first, player_id: lower?.id }),
    await send("veto", { song_id: second, player_id: String(lower?.id) }),
    await send("veto", { song_id: second, player_id: higher?.id }),
  ]).toEqual([409, 200, 409, 200, 409]);

  const { played_songs, player1_id, player2_id } = await look();
  expect(played_songs).toHaveLength(3);
  // Wins are counted from the scores, and a drawn chart counts for neither side. So only the
  // winner passed in can contradict the rest.
  const result = (winner_id: unknown, ...scores: [number, number][]) => ({
    winner_id,
    played_songs: scores.map(([p1_score, p2_score], place) => ({
      ...played_songs?.[place],
      p1_score,
      p2_score,
    })),
    scores: {
      player1_wins: scores.filter(([one, other]) => one > other).length,
      player2_wins: scores.filter(([one, other]) => one < other).length,
    },
  });
  // A single win is too little while charts remain, and the second result names the loser as
  // winner. The third is accepted with 1 win to 0 after all three charts, and the fourth comes too
  // late.
  expect([
    await send("result", result(player1_id, [9, 8])),
    await send("result", result(player2_id, [9, 8], [9, 8])),
    // One win and two drawn charts decide it as well.
    await send("result", result(player2_id, [8, 9], [0, 0], [5, 5])),
    await send("result", result(player2_id, [8, 9], [8, 9])),
  ]).toEqual([400, 400, 200, 409]);
  const roster = await read<TournamentPlayer[]>(`/api/players/tournament/${id}`);
  // One win in the roster shows that the refused results left no trace.
  expect(roster.find((player) => player.id === player2_id)).toMatchObject({ wins: 1, losses: 0 });
});

test("the discussion takes replies, pumps and whoever agreed to the guidelines", async () => {
  const path = "/api/tournaments/4/discussion";
  const look = async () => (await read<TournamentDiscussion>(path)).threads ?? [];
  const [thread, ...others] = await look();
  expect(others).toHaveLength(11);

  expect((await post(path, { message: "Hi" }, "juno")).status).toBe(403);
  const reply = await post(path, { message: " On my way ", parent_id: thread?.id }, "newcomer");
  await post(`${path}/${reply.answer.id}/pump`, {}, "mina");
  const [after] = await look();
  expect(after).toMatchObject({
    reply_count: 1,
    replies: [{ message: "On my way", username: "newcomer", pump_count: 1, user_pumped: true }],
  });

  const remove = async (who: string) =>
    (await ask(`${path}/${reply.answer.id}`, who, "DELETE")).status;
  // Mina may pump the reply but not delete it. She tries first, while it still exists.
  expect([await remove("mina"), await remove("newcomer")]).toEqual([403, 200]);
  // With the reply gone, the thread must equal the one read at the start, including its count.
  expect((await look())[0]).toEqual(thread);
});

test("somebody else’s match ends every 40 seconds", async () => {
  const clock = jest.spyOn(Date, "now");
  const playedAfter = async (seconds: number) => {
    // Time is set relative to the start of the world, so the matches move on without any waiting.
    clock.mockReturnValue(world.start + seconds * 1000);
    return (await matchesIn(4)).filter(({ status }) => status === "COMPLETED").length;
  };
  const before = await playedAfter(39);
  // The first match ends between 39 and 41 seconds and the next by 81. After 600 seconds, 15 spans
  // of 40 have passed but only eight more matches are complete, so the count doesn't simply follow
  // the clock.
  expect([await playedAfter(41), await playedAfter(81), await playedAfter(600)]).toEqual([
    before + 1,
    before + 2,
    before + 8,
  ]);
  clock.mockRestore();
});
