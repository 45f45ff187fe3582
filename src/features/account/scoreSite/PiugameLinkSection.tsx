import { useFocusEffect } from "expo-router";
import { Card } from "@/ui/Card";
import { QueryView } from "@/ui/QueryView";
import { Section } from "@/ui/Section";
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
  useFocusEffect(showFeedback);
  return (
    <Section title="PIUGAME LINK">
      <Card style={credentials.isPending && { minHeight: linkedHeight }}>
        <QueryView query={credentials} errorText="Could not check your PIUGame link." quietRefresh>
          {({ linked }) => (linked === true ? <LinkedAccount userId={userId} /> : <ConnectForm />)}
        </QueryView>
      </Card>
    </Section>
  );
}
