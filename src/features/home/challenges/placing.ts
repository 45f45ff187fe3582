import type {
  WeeklyChallengeAward,
  WeeklyChallengeCoopPlace,
} from "@/api/records/weeklyChallenges";
import { formatNumber } from "@/lib/figures";

/** A place in the co-op division, which has other field names. */
export const coopPlacing = (place: WeeklyChallengeCoopPlace): WeeklyChallengeAward => ({
  ...place,
  username_snapshot: place.username,
  avatar_snapshot: place.avatar,
});

export const pointsLabel = ({ points }: WeeklyChallengeAward) =>
  `${formatNumber(Number.isFinite(points) ? points : 0)} pts`;

/** For the label of a card: within a link, the figures of each player would be many stops for a screen reader. */
export const placingInWords = (placing: WeeklyChallengeAward) =>
  `#${placing.rank ?? ""} ${placing.username_snapshot || "unknown"}, ${pointsLabel(placing)}`;
