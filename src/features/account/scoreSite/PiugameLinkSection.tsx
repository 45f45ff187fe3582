import { useState } from "react";
import { Card } from "@/ui/Card";
import { QueryView } from "@/ui/QueryView";
import { Section } from "@/ui/Section";
import { Notice } from "@/ui/states";
import { usePageQuery } from "@/ui/usePageQuery";
import { ConnectForm } from "./ConnectForm";
import { LinkedAccount } from "./LinkedAccount";
import { credentialStatusQuery, type Feedback } from "./queries";

/** The player's login at the game's official score site, and the imports from there. */
export function PiugameLinkSection({ userId }: { userId: string }) {
  const credentials = usePageQuery(credentialStatusQuery);
  const [feedback, tell] = useState<Feedback>();
  const outcome = feedback && <Notice {...feedback} />;
  return (
    <Section title="PIUGAME LINK">
      <Card>
        <QueryView query={credentials} errorText="Could not check your PIUGame link." quietRefresh>
          {({ linked }) =>
            linked === true ? (
              <LinkedAccount userId={userId} tell={tell} outcome={outcome} />
            ) : (
              <ConnectForm tell={tell} outcome={outcome} />
            )
          }
        </QueryView>
      </Card>
    </Section>
  );
}
