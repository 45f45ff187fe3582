import { useFocusEffect } from "expo-router";
import { gameIdsQuery } from "@/kit/scoreSite/gameIds";
import { Card } from "@/ui/Card";
import { QueryView } from "@/ui/QueryView";
import { Section } from "@/ui/Section";
import { LoadingState } from "@/ui/states";
import { usePageQuery } from "@/ui/usePageQuery";
import { ConnectForm } from "./ConnectForm";
import { showFeedback } from "./feedback";
import { LinkedAccount } from "./LinkedAccount";
import { credentialStatusQuery } from "./queries";

/** So that what stands below doesn’t move far. */
const linkedHeight = 340;

/** The player's login at the game's official score site, and the imports from there. */
export function PiugameLinkSection({ userId }: { userId: string }) {
  const credentials = usePageQuery(credentialStatusQuery);
  const isLinked = credentials.data?.linked === true;
  // They stand above the buttons, and would push them away from the finger.
  const ids = usePageQuery({ ...gameIdsQuery, enabled: isLinked });
  // Only for the first read: after a failure `GameIds` reads again as it mounts, and has to stay.
  const isLoading = ids.isLoading && !ids.isFetched;
  useFocusEffect(showFeedback);
  return (
    <Section title="PIUGAME LINK">
      <Card style={(credentials.isPending || isLoading) && { minHeight: linkedHeight }}>
        <QueryView query={credentials} errorText="Could not check your PIUGame link." quietRefresh>
          {() => {
            if (isLoading) return <LoadingState />;
            return isLinked ? <LinkedAccount userId={userId} /> : <ConnectForm />;
          }}
        </QueryView>
      </Card>
    </Section>
  );
}
