import type { WeeklyChallengeCoopPlace } from "@/api/records/weeklyChallenges";
import { PodiumRow } from "./PodiumRow";

export const CoopPodiumRow = ({ place }: { place: WeeklyChallengeCoopPlace }) => (
  <PodiumRow
    placing={{ ...place, username_snapshot: place.username, avatar_snapshot: place.avatar }}
  />
);
