/*
 * Pins down how placements, rounds and states are read from loosely typed records, including
 * broken ones.
 */
import { isRunning, podiumOf, roundBadge } from "./contests";

/**
 * Each name repeats its rank, so the order can be read from the names alone.
 */
const list = (...ranks: (number | null)[]) => ranks.map((rank) => ({ rank, name: `#${rank}` }));
const names = (value: unknown) => podiumOf(value).map(({ name }) => name);

// A final goes before other stages, but an empty one gives way to them. JSON text is read like an
// object, a rank of 0 comes first and a missing rank last.
test.each([
  [{ round_robin: list(1), final: list(3, null, 1, 2) }, ["#1", "#2", "#3"]],
  [JSON.stringify({ final: [], swiss: list(3, null, 1) }), ["#1", "#3", "#null"]],
  [{ final: list(1, 0, 2) }, ["#0", "#1", "#2"]],
  [{ final: [null, 4] }, []],
  [list(1), []],
  ["{", []],
  ["7", []],
  [null, []],
])("the podium of %j", (snapshots, podium) => {
  expect(names(snapshots)).toEqual(podium);
});

test("only tournaments that go on have a round", () => {
  const rounds = { id: 1, current_round: 2, total_rounds: 5 };
  expect(roundBadge({ ...rounds, phase: "POOLS" })).toBe("R2/5");
  expect(roundBadge({ ...rounds, phase: "completed" })).toBeUndefined();
  expect(roundBadge({ ...rounds, total_rounds: 0 })).toBeUndefined();
});

test("a battle without a status is running", () => {
  // The index serves as id, so the expected 1 and 2 are "active" and null.
  const duels = ["COMPLETED", "active", null].map((status, id) => ({ id, status }));
  expect(duels.filter(isRunning).map(({ id }) => id)).toEqual([1, 2]);
});
