import type { VenueMachine } from "@/api/records/venue";
import { addDays } from "@/lib/time/days";
import { overlaps, ukTodayKey, ukWallToInstant } from "@/lib/time/venueClock";
import type { Account } from "../accounts.ts";
import { createIds } from "../ids.ts";
import { kept } from "../kept.ts";
import type { WorldPlay } from "../plays.ts";
import { createRandom } from "../random.ts";
import { hour, minute } from "../time.ts";
import type { World } from "../world.ts";
import { cabinetNames, cabinets } from "./venue.ts";

export type Visit = {
  id: number;
  member: Account;
  cabinet: VenueMachine;
  at: number;
  /** Missing while the member is there. */
  until?: number;
  /** The phone that checked in; empty if an administrator did. */
  clientId: string;
};

type Told = Omit<Visit, "id" | "clientId">;

const [first, second] = cabinets;

const cabinetOf = ({ machine }: WorldPlay) => cabinets[cabinetNames.indexOf(machine)];

/** One visit for each evening that somebody has played at the venue. */
function visitsBehind(plays: readonly WorldPlay[], start: number) {
  const visits: (Told & { until: number })[] = [];
  let last: WorldPlay | undefined;
  for (const play of plays) {
    const cabinet = cabinetOf(play);
    if (!cabinet) continue;
    const open = last && play.at - last.at < 3 * hour ? visits.at(-1) : undefined;
    const until = Math.min(play.at + 9 * minute, start);
    if (open) open.until = until;
    else visits.push({ member: play.player, cabinet, at: play.at - 12 * minute, until });
    last = play;
  }
  return visits;
}

type Presence = readonly [name: string, cabinet: VenueMachine, since: number, until?: number];

/** Who is there when the stand-in starts, on which cabinet and for how many minutes. Six share the second. */
const present: readonly Presence[] = [
  ["theo.pads", second, 96],
  ["pixelgran", second, 88],
  ["dax", second, 71],
  ["cobalt", second, 52],
  ["kwon_ji", first, 44],
  ["quietstorm", second, 31],
  ["holly_golightfoot", first, 23],
  ["marisol", second, 8],
];

/** Who has been there earlier on that day: since when and until when, in minutes before the start. */
const gone: readonly Presence[] = [
  ["Saffron", second, 212, 118],
  ["stompbox", first, 208, 116],
];

function seededVisits({ plays, regulars, byName, start }: World) {
  const random = createRandom("visits");
  const named = ([name, cabinet, since, until]: Presence): Told => ({
    member: byName(name) as Account,
    cabinet,
    at: start - since * minute - random.int(0, 59) * 1_000,
    until: until && start - until * minute,
  });
  const evening = (name: string, hour: number, minutes: number): Told => {
    const at = ukWallToInstant(addDays(ukTodayKey(start), -2), hour, 0);
    return { member: byName(name) as Account, cabinet: first, at, until: at + minutes * minute };
  };
  // One has come for her booking, the other stays past midnight.
  const told = [
    ...[...present, ...gone].map(named),
    evening("mina", 19, 85),
    evening("marisol", 23, 115),
  ];
  const others = regulars
    .flatMap(({ id }) => visitsBehind(plays.of(id), start))
    .filter(({ member, at, until }) => {
      const known = told.find(
        (visit) => visit.member === member && overlaps(at, until, visit.at, visit.until ?? start),
      );
      if (!known) return true;
      // It was the same visit, and longer.
      known.at = Math.min(known.at, at);
      if (known.until) known.until = Math.max(known.until, until);
      return false;
    });
  return [...told, ...others].sort((a, b) => a.at - b.at);
}

/** Who is at the venue, and who has been. */
export const visitsOf = kept((world) => {
  const nextId = createIds("visit");
  const all: Visit[] = seededVisits(world).map((told) => ({ id: nextId(), clientId: "", ...told }));
  const listeners: ((visit: Visit) => void)[] = [];
  const tell = (visit: Visit) => {
    for (const listener of listeners) listener(visit);
  };
  const openOf = (member: Account) =>
    all.find((visit) => visit.member === member && visit.until === undefined);
  const checkOut = (member: Account) => {
    const visit = openOf(member);
    if (!visit) return undefined;
    visit.until = Date.now();
    tell(visit);
    return visit;
  };
  return {
    /** Earliest first. */
    all,
    of: (member: Account) => all.filter((visit) => visit.member === member),
    openOf,
    present: () => all.filter(({ until }) => until === undefined),
    /** Ends an earlier visit that is still open. */
    checkIn(member: Account, cabinet: VenueMachine, clientId = "") {
      checkOut(member);
      const visit: Visit = { id: nextId(), member, cabinet, at: Date.now(), clientId };
      all.push(visit);
      tell(visit);
      return visit;
    },
    checkOut,
    /** Calls the listener for every check-in and checkout from now on. */
    onChange: (listener: (visit: Visit) => void) => void listeners.push(listener),
  };
});
