/*
 * Fixed facts about the venues and their cabinets, with lookups by name and id.
 */
import type { Venue, VenueMachine } from "@/api/records/venue";
import { VENUE_SLUG } from "@/kit/venue/venue";

/**
 * Positions 1 and 2 get the ids 41 and 42.
 */
const cabinet = (position: number): VenueMachine => ({
  id: 40 + position,
  name: `Corvane LX ${position}`,
  position,
  sort_order: position,
});

export const cabinets = [cabinet(1), cabinet(2)] as const;

/**
 * In the same order as `cabinets`, so an index found here picks the right cabinet there.
 */
export const cabinetNames = cabinets.map(({ name }) => name);

/**
 * Takes 41 or "41" alike, and gives undefined for an id that no cabinet has.
 */
export const cabinetById = (id: unknown) =>
  cabinets.find((each) => id !== "" && each.id === Number(id));

/** The members' own comes first. */
export const venues: readonly Venue[] = [
  { id: 4, slug: VENUE_SLUG, name: "London Corvane", machines: cabinets },
  { id: 9, slug: "harbour-arcade", name: "Harbour Arcade", machines: [] },
];

/** Where automatic checkout looks for the member. */
export const whereabouts = {
  venue_latitude: 51.5462,
  venue_longitude: -0.0554,
  proximity_radius_m: 180,
};
