/*
 * Answers the questions that the contests on the home page raise: whether a duel runs, whether a
 * tournament is over, which round it is in and who leads. The snapshots arrive loosely typed, so
 * they pass through a parser and a record filter before they are ranked. What can't be read ends
 * as an undefined badge or an empty podium.
 */
import type { Duel } from "@/api/records/battles";
import type { StoredPlacing, Tournament } from "@/api/records/tournaments";
import { parseConfig } from "@/kit/tournament/parseConfig";
import { asRecord, recordsIn } from "@/lib/records";

const isStatus = (text: unknown, status: string) => String(text).toUpperCase() === status;

/**
 * A duel without a status counts as running. Otherwise the case doesn't matter: "active" and
 * "ACTIVE" both pass.
 */
export const isRunning = ({ status }: Duel) => !status || isStatus(status, "ACTIVE");
export const isCompleted = ({ phase }: Tournament) => isStatus(phase, "COMPLETED");

/** "R2/5" */
export function roundBadge(tournament: Tournament) {
  const { current_round: round, total_rounds: total } = tournament;
  // Both numbers are needed, and a total of 0 would give a badge such as "R0/0".
  const isKnown = typeof round === "number" && typeof total === "number" && total > 0;
  return isKnown && !isCompleted(tournament) ? `R${round}/${total}` : undefined;
}

/** The most telling format first. */
const PLACEMENT_SNAPSHOT_KEYS = [
  "final",
  "gauntlet",
  "double_elim",
  "single_elim",
  "pools",
  "b15",
  "hour_of_power",
  "round_robin",
];

/** The placings of the first format that has any. */
function parsePlacementSnapshots(value: unknown): StoredPlacing[] {
  const snapshots = asRecord(parseConfig(value as Tournament["placement_snapshots"]));
  if (!snapshots) return [];
  const known = PLACEMENT_SNAPSHOT_KEYS.map((key) => snapshots[key]);
  // The known formats go first, so their order decides. The rest follows as a fallback; the known
  // ones return there, but have been found empty by then.
  const lists = [...known, ...Object.values(snapshots)] as (StoredPlacing[] | undefined)[];
  return lists.map(recordsIn).find((list) => list.length > 0) ?? [];
}

function placeOf({ rank }: StoredPlacing) {
  const place = Number.parseInt(String(rank), 10);
  // A rank that doesn't begin with a number goes behind the real places: "3rd" gives 3, "winner"
  // gives 99.
  return Number.isNaN(place) ? 99 : place;
}

/** The first three. */
export const podiumOf = (snapshots: unknown) =>
  parsePlacementSnapshots(snapshots)
    .toSorted((a, b) => placeOf(a) - placeOf(b))
    .slice(0, 3);
