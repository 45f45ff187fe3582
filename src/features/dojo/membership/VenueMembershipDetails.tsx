import type { VenueSubscription } from "@/api/records/venueAccess";

export const VenueMembershipDetails = (_: { subscription: VenueSubscription }) => null;
