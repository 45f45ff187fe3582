import type { RsvpStatus } from "@/api/groups/events";
import type { EventRequirement } from "@/api/records/events";
import type { Account } from "./accounts.ts";
import { createIds } from "./ids.ts";
import { kept } from "./kept.ts";

type Rsvp = { status: RsvpStatus; days: string[] };

export type StoredRequirement = Required<EventRequirement> & { signed: Set<Account> };

export type WorldEvent = {
  id: number;
  host: Account;
  title: string;
  description: string;
  place: string;
  address: string;
  map: string;
  starts: number;
  /** NaN without an end. */
  ends: number;
  /** 0 for any number of guests. */
  capacity: number;
  /** The path of a picture; empty if there is none. */
  cover: string;
  takesRsvps: boolean;
  blocksBookings: boolean;
  cancelled: boolean;
  featured: boolean;
  tournament?: number;
  requirements: StoredRequirement[];
  rsvps: Map<Account, Rsvp>;
  createdAt: number;
};

export const eventIdsOf = kept(() => ({
  next: createIds("event"),
  nextRequirement: createIds("event requirement"),
}));
