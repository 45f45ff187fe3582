import { LoadFailure } from "@/ui/QueryView";
import { Column } from "@/ui/Row";
import { usePageQuery } from "@/ui/usePageQuery";
import { CoopCard } from "./CoopCard";
import { challengeHome } from "./challengeHome";
import { MainCard } from "./MainCard";
import { challengeHomeQuery } from "./queries";

/** The running week of the weekly challenge, with its co-op division. */
export function WeeklyChallengesSummary() {
  const query = usePageQuery(challengeHomeQuery);
  const { data } = query;
  const shown = data && challengeHome(data);
  if (!shown) return <LoadFailure query={query} text="Could not load the weekly challenges." />;
  return (
    <Column gap="s">
      <MainCard weekKey={shown.weekKey} main={shown.main} />
      {shown.coop && <CoopCard coop={shown.coop} />}
    </Column>
  );
}
