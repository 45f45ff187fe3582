import type { Checkin } from "@/api/records/venue";

type AutomaticCheckoutProps = { userId: string; checkin?: Checkin | null };

export const AutomaticCheckout = (_: AutomaticCheckoutProps) => null;
