export const DayBookingsNotice = (_: { venueSlug: string; day: string }) => null;
