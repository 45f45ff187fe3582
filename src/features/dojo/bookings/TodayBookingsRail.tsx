export const TodayBookingsRail = (_: { venueSlug: string }) => null;
