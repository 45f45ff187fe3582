import type { LoyaltyStanding } from "@/api/records/loyalty";

type DojoBeltCardProps = { venueSlug: string; celebrate?: LoyaltyStanding | null };

export const DojoBeltCard = (_: DojoBeltCardProps) => null;
