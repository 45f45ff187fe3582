export const VenueTimeline = (_: { venueSlug: string }) => null;
