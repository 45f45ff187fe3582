/*
 * Fetches the running week, lets challengeHome decide what of it is shown, and draws a card for
 * each division. In place of the usual rule for when data is too old, it hands useDailyQuery one
 * that compares UTC days.
 */
import { utcDayKey } from "@/lib/time/days";
import { Column } from "@/ui/Row";
import { useDailyQuery } from "@/ui/useDailyQuery";
import { CoopCard } from "./CoopCard";
import { challengeHome } from "./challengeHome";
import { MainCard } from "./MainCard";
import { challengeHomeQuery } from "./queries";

/** Weeks end by UTC. */
const isOfFormerDay = (_: unknown, fetchedAt: number, now: number) =>
  utcDayKey(fetchedAt) !== utcDayKey(now);

/** The running week of the weekly challenge, with its co-op division. */
export function WeeklyChallengesSummary() {
  // Without data, as during the first load, nothing is drawn.
  const { data } = useDailyQuery(challengeHomeQuery, isOfFormerDay);
  const shown = data && challengeHome(data);
  if (!shown) return null;
  return (
    <Column gap="s">
      <MainCard weekKey={shown.weekKey} main={shown.main} />
      {shown.coop && <CoopCard coop={shown.coop} />}
    </Column>
  );
}
