/*
 * Plays team battles through the API and checks who may see and do what at each stage. `found`
 * sets up a new tournament for each test on the shared service and returns helpers bound to it. A
 * game goes through draw, pick and lock on both sides, and then result. The helpers look up the
 * active round each time, so tests needn't carry its id along.
 */
import type { TeamBattleState } from "@/api/records/teamBattle";
import type { TournamentPlayer } from "@/api/records/tournaments";
import { createAsk } from "./ask";
import { createService } from "./service";

const service = createService();
const ask = createAsk(service);
const root = "/api/team-battles";
/**
 * The admin is the default reader because that view shows the picks of both sides even while they
 * are sealed.
 */
const look = async (id: number, who = "admin") =>
  (await ask<TeamBattleState>(`${root}/${id}`, who)).answer;

/** A battle of two sets with two players a side; mina and juno are the captains. */
async function found() {
  const config = { engine: "team_battle", team_size: 2, set_count: 2 };
  const cup = { name: "Sides", location: "", date: "2030-01-02", total_rounds: 1, config };
  const { id } = (await ask<{ id: number }>("/api/tournaments", "admin", "POST", cup)).answer;
  // Five players enter but only four get a team. The fifth is the substitute of the later tests.
  for (const { id: user_id } of service.world.players.slice(0, 5)) {
    await ask("/api/players", "admin", "POST", { tournament_id: id, user_id });
  }
  const roster = (await ask<TournamentPlayer[]>(`/api/players/tournament/${id}`, "admin")).answer;
  // These are ids of entries in this tournament, not user ids. The tests rely on their order: mina
  // is first and juno second.
  const ids = roster.map((player) => Number(player.id));
  const [left, right] = (await look(id)).teams.map((team) => Number(team.id)) as [number, number];
  const send = (path: string, who = "admin", method = "POST", body?: object) =>
    ask<TeamBattleState>(`${root}/${id}/${path}`, who, method, body);
  const place = (team: number, player_id = 0, query = "") =>
    send(`teams/${team}/members${query}`, "admin", "POST", { player_id });
  // Even places go left and odd ones right, so left has entries 0 and 2, and right has 1 and 3.
  for (const [index, player] of ids.slice(0, 4).entries()) {
    await place(index % 2 ? right : left, player);
  }
  for (const [index, team] of [left, right].entries()) {
    await send(`teams/${team}/captain`, "admin", "POST", { player_id: ids[index] });
  }

  const draw = async () => (await send("rounds/draw")).answer.active_round_id;
  // The second player is needed only for the closer, where each side fields two. In other games
  // the partner stays undefined.
  const pick = async (who: string, team_id: number, ...players: (number | undefined)[]) => {
    const round = (await look(id)).active_round_id;
    const [player_id, partner_player_id] = players;
    return send(`rounds/${round}/selection`, who, "PUT", { team_id, player_id, partner_player_id });
  };
  const lock = async (who: string, team_id: number) =>
    send(`rounds/${(await look(id)).active_round_id}/lock`, who, "POST", { team_id });
  // A null winner records a draw.
  const record = async (winner_team_id: number | null) =>
    send(`rounds/${(await look(id)).active_round_id}/result`, "admin", "PUT", {
      winner_team_id,
      is_draw: winner_team_id === null,
      scores: { [left]: 950_000, [right]: null },
    });
  /** A whole game: who is fielded on either side, and who wins. */
  const play = async (ours: number[], theirs: number[], winner: number | null) => {
    // The order matters: a result needs both picks revealed, and they are revealed by the second
    // lock. The steps in between aren't checked, so a refused one shows only in the state returned
    // at the end.
    await draw();
    await pick("mina", left, ...ours);
    await pick("juno", right, ...theirs);
    await lock("mina", left);
    await lock("juno", right);
    return (await record(winner)).answer;
  };
  return { id, ids, left, right, send, place, draw, pick, lock, record, play };
}

test("a pick stays sealed from the other side until both are confirmed", async () => {
  const { id, ids, left, right, send, draw, pick, lock } = await found();
  const round = await draw();
  const fielded = async (who: string) =>
    (await look(id, who)).rounds[0]?.selections.map(({ player }) => player?.id);
  /** Whatever gives the pick away, including who counts as used. */
  const told = async (who: string) => JSON.stringify(await look(id, who));
  // Kept as text so that any difference counts, wherever it is in the state. It is compared before
  // mina locks, because the lock itself is meant to be visible.
  const before = await told("juno");

  expect((await pick("juno", left, ids[0])).status).toBe(403);
  await pick("mina", left, ids[0]);
  expect(await told("juno")).toBe(before);
  await lock("mina", left);
  const answer = (await pick("juno", right, ids[1])).answer;
  // Juno learns that the other side is confirmed, but not whom it fields.
  expect(answer.rounds[0]?.selections[0]).toMatchObject({ locked: true });
  expect(answer.rounds[0]?.selections[0]?.player).toBeUndefined();
  expect(await fielded("mina")).toEqual([ids[0], undefined]);
  expect(await fielded("theo.pads")).toEqual([undefined, undefined]);
  expect(await fielded("admin")).toEqual([ids[0], ids[1]]);

  expect((await lock("juno", right)).answer.rounds[0]?.status).toBe("REVEALED");
  expect(await fielded("theo.pads")).toEqual([ids[0], ids[1]]);
  // Taking back one lock seals the round again, so mina loses sight of the right side's player
  // although she had seen it.
  await send(`rounds/${round}/unlock`, "admin", "POST", { team_id: right });
  expect(await fielded("mina")).toEqual([ids[0], undefined]);
});

test("a captain who comes back on the other side no longer knows the first side’s picks", async () => {
  const { id, ids, left, right, send, place, draw, pick } = await found();
  // Leaving and entering again gives mina a new entry at the end of the roster. Entry 3 then makes
  // room for her on the right, and entry 4 fills her old place on the left.
  await ask(`/api/players/${ids[0]}`, "admin", "DELETE");
  await ask("/api/players", "admin", "POST", {
    tournament_id: id,
    user_id: service.world.byName("mina")?.id,
  });
  const roster = (await ask<TournamentPlayer[]>(`/api/players/tournament/${id}`, "admin")).answer;
  await send(`teams/${right}/members/${ids[3]}`, "admin", "DELETE");
  await place(right, Number(roster.at(-1)?.id));
  await place(left, ids[4]);

  await draw();
  // The admin picks because the left side's captain has left.
  await pick("admin", left, ids[2]);
  const [selection] = (await look(id, "mina")).rounds[0]?.selections ?? [];
  expect(selection).toMatchObject({ team_id: left });
  expect(selection?.player).toBeUndefined();
  // Her old captaincy gives her no right to pick for the left side either.
  expect((await pick("mina", left, ids[2])).status).toBe(403);
});

test("from the line-ups through a closer and sudden death to the end, and back after a void", async () => {
  const { id, ids, left, right, send, place, draw, pick, play } = await found();
  // Left starts with `a` and `c`, right with `b` and `d`. The zeros only satisfy the types, as all
  // five entries exist.
  const [a = 0, b = 0, c = 0, d = 0, spare = 0] = ids;
  await play([a], [b], left);
  await draw();
  // `a` has already played in this set, and a new draw is refused while a round is open.
  expect((await pick("mina", left, a)).status).toBe(409);
  expect((await send("rounds/draw")).status).toBe(409);

  // A substitute enters, and what was played stands.
  expect((await place(left, spare)).status).toBe(409);
  await send(`teams/${left}/members/${c}?force=1`, "admin", "DELETE");
  await place(left, spare, "?force=1");
  // The round drawn above is still open and has to go, because `play` begins with a draw of its
  // own.
  const open = (await look(id)).active_round_id;
  await send(`rounds/${open}`, "admin", "DELETE");
  await play([spare], [d], right);

  // Left and right have one win each, so a drawn closer leaves the set undecided at 1 to 1.
  const closed = await play([a, spare], [b, d], null);
  expect(closed.rounds.at(-1)).toMatchObject({ is_coop_closer: true, chart: { mode: "CoOp" } });
  expect(closed.sets[0]).toMatchObject({ needs_sudden_death: true, winner_team_id: null });
  // Everybody may enter again.
  const first = await play([a], [b], left);
  expect(first.sets[0]).toMatchObject({ winner_team_id: left, wins: { [left]: 2, [right]: 1 } });
  expect(first).toMatchObject({ active_set_number: 2, tournament: { phase: "ACTIVE" } });

  // Right takes both single games, yet the closer is still played and goes to left. The second set
  // ends 1 to 2, so each side has one set and 2 + 1 or 1 + 2 games, and the battle ends level.
  await play([a], [b], right);
  await play([spare], [d], right);
  const over = await play([a, spare], [b, d], left);
  expect(over).toMatchObject({ tournament: { phase: "COMPLETED" }, draws: 1 });
  expect(over.teams.map(({ wins, game_wins }) => [wins, game_wins])).toEqual([
    [1, 3],
    [1, 3],
  ]);

  // The gap is filled before anything else.
  await send(`rounds/${over.rounds[0]?.id}`, "admin", "DELETE");
  expect((await look(id)).tournament.phase).toBe("ACTIVE");
  await draw();
  // The new round takes the place of the deleted one in the first set and isn't added after the
  // last.
  expect((await look(id)).rounds.at(-1)).toMatchObject({ set_number: 1, game_number: 1 });
});
