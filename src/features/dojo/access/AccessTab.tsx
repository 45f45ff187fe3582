export const AccessTab = (_: { venueSlug: string; isAdmin: boolean }) => null;
