/*
 * Loads one chart's community record and splits it between a card for votes and one for notes.
 * QueryView passes the loaded data to the function below, so the cards never deal with a missing
 * record. The official tier isn't part of that record: it comes from the caller and goes to both
 * tier cards.
 */
import { isAdmin } from "@/shell/access";
import { useAuth } from "@/shell/session";
import { QueryView } from "@/ui/QueryView";
import { Settled } from "@/ui/Settled";
import { usePageQuery } from "@/ui/usePageQuery";
import { communityQuery } from "../queries";
import { NotesCard } from "./NotesCard";
import { OfficialTierCard } from "./OfficialTierCard";
import { VotesCard } from "./VotesCard";

/**
 * officialTier is null when the chart's record has no tier name.
 */
type ChartCommunityProps = { chartId: number; officialTier: string | null };

/** What players make of the chart: how hard it is to pass, and what to know before playing it. */
export function ChartCommunity({ chartId, officialTier }: ChartCommunityProps) {
  // Needed only to decide whether the official tier card for admins is drawn.
  const { user } = useAuth();
  const community = usePageQuery(communityQuery(chartId));
  return (
    <QueryView query={community} errorText="Could not load what players say.">
      {({ tier_votes, votable_tiers, notes }) => (
        <Settled gap="m">
          <VotesCard
            chartId={chartId}
            tally={tier_votes}
            votableTiers={votable_tiers}
            officialTier={officialTier}
          />
          {isAdmin(user) && <OfficialTierCard chartId={chartId} officialTier={officialTier} />}
          <NotesCard chartId={chartId} notes={notes} />
        </Settled>
      )}
    </QueryView>
  );
}
