import { Column } from "@/ui/Row";
import { usePageQuery } from "@/ui/usePageQuery";
import { CoopCard } from "./CoopCard";
import { challengeHome } from "./challengeHome";
import { MainCard } from "./MainCard";
import { challengeHomeQuery } from "./queries";

/** The running week of the weekly challenge, with its co-op division. */
export function WeeklyChallengesSummary() {
  const { data } = usePageQuery(challengeHomeQuery);
  const shown = data && challengeHome(data);
  if (!shown) return null;
  return (
    <Column gap="s">
      <MainCard weekKey={shown.weekKey} main={shown.main} />
      {shown.coop && <CoopCard coop={shown.coop} />}
    </Column>
  );
}
