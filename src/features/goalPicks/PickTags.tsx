/*
 * Small pills for a pick's reason and tier, which render nothing without a label or, for the tier,
 * when it is "Unrated".
 */
import type { GoalPick } from "@/api/records/goalPicks";
import { Pill } from "@/ui/Pill";
import { getReasonStyle } from "./picks";

export const ReasonTag = ({ pick }: { pick: GoalPick }) =>
  !!pick.reason_label && <Pill {...getReasonStyle(pick.reason_type)}>{pick.reason_label}</Pill>;

export const TierTag = ({ pick }: { pick: GoalPick }) =>
  !!pick.tier_name &&
  pick.tier_name !== "Unrated" && <Pill color="textMuted">{pick.tier_name}</Pill>;
