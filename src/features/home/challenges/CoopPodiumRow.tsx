/*
 * Draws a co-op place as a PodiumRow, with its fields renamed by coopPlacing.
 */
import type { WeeklyChallengeCoopPlace } from "@/api/records/weeklyChallenges";
import { PodiumRow } from "./PodiumRow";
import { coopPlacing } from "./placing";

export const CoopPodiumRow = ({ place }: { place: WeeklyChallengeCoopPlace }) => (
  <PodiumRow placing={coopPlacing(place)} />
);
