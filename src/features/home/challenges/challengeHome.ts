/*
 * Turns the service's record of the week into what the two cards need, and decides for each
 * division whether it appears.
 */
import type { WeeklyChallengeHome } from "@/api/records/weeklyChallenges";

const places = 3;

/** The part of the running week that is shown; undefined if there is nothing yet. */
export function challengeHome(home: WeeklyChallengeHome) {
  const { week, awards, challengePreviews, coopSummary } = home;
  // Filtered before it is cut, so awards of other categories take none of the three places.
  const podium = (awards ?? []).filter((award) => award.award_key === "overall").slice(0, places);
  // Either is enough: with places but no chart count, main is shown with 0 charts.
  const hasMain = podium.length > 0 || (week?.chart_count ?? 0) > 0;
  const coop = (coopSummary?.chartCount ?? 0) > 0 ? coopSummary : undefined;
  if (!hasMain && !coop) return undefined;
  // Missing figures become 0.
  return {
    weekKey: week?.week_key ?? "",
    main: hasMain
      ? {
          charts: week?.chart_count ?? 0,
          players: home.participantCount ?? 0,
          maxLevel: week?.challenge_max_level ?? 0,
          podium,
          previews: (challengePreviews ?? []).filter(
            ({ division }) => (division ?? "main") === "main",
          ),
        }
      : undefined,
    coop,
  };
}
