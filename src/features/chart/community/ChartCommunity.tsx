import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { errorText } from "@/lib/errors";
import { isAdmin } from "@/shell/access";
import { useAuth } from "@/shell/session";
import { QueryView } from "@/ui/QueryView";
import { Column } from "@/ui/Row";
import { Notice } from "@/ui/states";
import { communityQuery } from "../queries";
import { NotesCard } from "./NotesCard";
import { OfficialTierCard } from "./OfficialTierCard";
import { VotesCard } from "./VotesCard";

type ChartCommunityProps = { chartId: number; officialTier: string | null };

/** What players make of the chart: how hard it is to pass, and what to know of it first. */
export function ChartCommunity({ chartId, officialTier }: ChartCommunityProps) {
  const { user } = useAuth();
  const community = useQuery(communityQuery(chartId));
  const [failure, setFailure] = useState<Error>();
  const writes = { chartId, onOutcome: setFailure };
  return (
    <QueryView query={community} errorText="Could not load what players say.">
      {({ tier_votes, votable_tiers, notes }) => (
        <Column gap="m">
          {failure && <Notice text={errorText(failure, "That did not work.")} />}
          <VotesCard
            {...writes}
            votes={tier_votes}
            votableTiers={votable_tiers ?? []}
            officialTier={officialTier}
          />
          {isAdmin(user) && <OfficialTierCard {...writes} officialTier={officialTier} />}
          <NotesCard {...writes} notes={notes ?? []} />
        </Column>
      )}
    </QueryView>
  );
}
