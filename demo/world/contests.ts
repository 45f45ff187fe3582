/*
 * Builds the fixed tournaments and duels of the home page, with dates counted from the start of
 * the world. Two small helpers fill in the common fields, and each row states only what differs.
 * The rows vary their optional fields on purpose of coverage: missing names, dates and ranks, and
 * values in more than one type, so whoever reads them has to cope with all of these.
 */
import type { Duel, Tournament } from "@/api/records/contests";
import { kept } from "./kept.ts";
import { day } from "./time.ts";

/**
 * The first ten characters of the ISO form, such as 1970-01-01 for time 0. The day is that of UTC,
 * not of the local zone.
 */
const dayOf = (time: number) => new Date(time).toISOString().slice(0, 10);

/** Battles and tournaments as the home page lists them. */
export const contestsOf = kept(({ start }) => {
  // The order of the names is the ranking: the first gets rank 1.
  const placings = (...names: string[]) => names.map((name, index) => ({ rank: index + 1, name }));
  // The default date depends on the id, nine days per step: id 9 lies 27 days before the start, id
  // 6 lies 54. `more` is spread last, so even a null in it replaces the default.
  const tournament = (id: number, name: string, phase: string, more: Partial<Tournament> = {}) => ({
    id,
    name,
    phase,
    location: "The dojo",
    date: dayOf(start - (12 - id) * 9 * day),
    ...more,
  });
  // Placements come in three shapes: an object with a final, the same kind of data as a JSON
  // string, and pools in which a rank or a name can be absent. The "Dojo open" rows have none at
  // all.
  const tournaments: Tournament[] = [
    tournament(12, "Winter pads", "POOLS", {
      date: dayOf(start),
      current_round: 2,
      total_rounds: 5,
    }),
    tournament(11, "Doubles or nothing", "REGISTRATION", { date: dayOf(start + 12 * day) }),
    tournament(10, "The one without a date yet", "REGISTRATION", { date: null, location: null }),
    tournament(9, "Singles only, and bring a towel", "COMPLETED", {
      placement_snapshots: { final: placings("okonkwo", "mina", "holly_golightfoot", "dax") },
    }),
    tournament(8, "Autumn gauntlet", "COMPLETED", {
      placement_snapshots: JSON.stringify({ gauntlet: placings("kwon_ji", "walnut", "juno") }),
    }),
    tournament(7, "First steps", "COMPLETED", {
      placement_snapshots: {
        pools: [{ name: "theo.pads" }, { rank: 1, name: "luna-steps" }, { rank: 2 }],
      },
    }),
    ...[6, 5, 4, 3, 2, 1].map((id) => tournament(id, `Dojo open #${id}`, "COMPLETED")),
  ];
  // best_of appears as a number, as a string, as 0 and not at all, and both names can be null.
  const pairs: readonly (readonly [string | null, string | null, Partial<Duel>?])[] = [
    ["theo.pads", "kwon_ji", { best_of: 5, mode: "doubles", location: "The dojo" }],
    ["mina", "okonkwo", { best_of: "3", mode: "singles" }],
    ["luna-steps", "Haru.exe", { location: "Online" }],
    [null, null, { best_of: 0 }],
    ["dax", "walnut", { best_of: 7, mode: "both" }],
    ["okonkwo", "luna-steps", { best_of: 3, mode: "doubles" }],
    ["walnut", "theo.pads", { best_of: 5, mode: "singles", location: "The dojo" }],
    ["kwon_ji", "dax", { best_of: 3 }],
    ["Haru.exe", "juno", { best_of: 9, mode: "doubles", location: "Online" }],
    ["juno", "holly_golightfoot", { status: "COMPLETED", best_of: 3 }],
    ["dax", "mina", { status: "COMPLETED", best_of: 5, mode: "singles" }],
  ];
  // Ids follow the order of the pairs, from 1. A row is active unless its third part says
  // otherwise; a pair without a third part would spread undefined, which adds nothing.
  const duels = pairs.map(
    ([player1_name, player2_name, more], index): Duel => ({
      id: index + 1,
      status: "ACTIVE",
      player1_name,
      player2_name,
      ...more,
    }),
  );
  return { tournaments, duels };
});
