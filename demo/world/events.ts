import type { Account } from "./accounts.ts";
import { createIds } from "./ids.ts";
import { kept } from "./kept.ts";
import { createRandom } from "./random.ts";
import { day, hour, minute } from "./time.ts";

/** An answer to an invitation. Whoever goes may still have to sign something. */
type Rsvp = { status: "going" | "interested" | "declined"; confirmed: boolean };

export type WorldEvent = {
  id: number;
  title: string;
  place: string;
  starts: number;
  ends: number;
  /** The path of a picture; empty if there is none. */
  cover: string;
  takesRsvps: boolean;
  cancelled: boolean;
  rsvps: Map<Account, Rsvp>;
};

export const eventsOf = kept(({ start, players, regulars }) => {
  const random = createRandom("events");
  const nextId = createIds("event");
  const [first] = players as [Account, ...Account[]];
  const others = regulars.filter((each) => each !== first);
  const today = start - (start % day);
  const event = (
    title: string,
    inDays: number,
    guests: number,
    own: Rsvp | undefined,
    more: Partial<WorldEvent> = {},
  ): WorldEvent => {
    const starts = today + inDays * day + 18 * hour + 30 * minute;
    const rsvps = new Map<Account, Rsvp>(
      random
        .sample(others, guests)
        .map((guest) => [guest, { status: "going", confirmed: random.chance(0.7) }]),
    );
    if (own) rsvps.set(first, own);
    return {
      id: nextId(),
      title,
      place: "The dojo",
      starts,
      ends: starts + 3 * hour,
      cover: `/pictures/jacket/${encodeURIComponent(title)}.svg`,
      takesRsvps: true,
      cancelled: false,
      rsvps,
      ...more,
    };
  };
  return [
    event("Doubles night", 2, 11, { status: "going", confirmed: true }),
    event("Beginners’ evening: shoes on, phones away, and nobody counts your misses", 5, 4, {
      status: "going",
      confirmed: false,
    }),
    event("Team battle finals", 9, 16, undefined, { takesRsvps: false, cover: "" }),
    event("Picnic by the harbour", 17, 7, undefined, { place: "" }),
  ];
});
