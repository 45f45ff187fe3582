import type { Checkin } from "@/api/records/venue";

export function useCheckinProximity(_input: { checkinId?: string }) {}
export function useBackgroundCheckin(_input: {
  userId?: string;
  checkin: Checkin | null;
  ready: boolean;
  updatedAt: number;
}) {}
