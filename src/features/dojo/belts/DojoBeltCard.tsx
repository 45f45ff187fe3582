import type { LoyaltyStanding } from "@/api/records/loyalty";
import { LoadFailure } from "@/ui/QueryView";
import { usePageQuery } from "@/ui/usePageQuery";
import { readStanding, standingQuery } from "./queries";
import { StandingCard } from "./StandingCard";

type DojoBeltCardProps = {
  venueSlug: string;
  /** From the answer to the latest check-in. Shown in place of what was loaded. */
  celebrate?: LoyaltyStanding | null;
};

/** Where the member stands at the venue, and the rewards that wait at the till. */
export function DojoBeltCard({ venueSlug, celebrate }: DojoBeltCardProps) {
  const query = usePageQuery(standingQuery(venueSlug));
  const standing = celebrate ? readStanding(celebrate) : query.data;
  return standing ? (
    <StandingCard standing={standing} isCelebrating={!!celebrate?.newly_awarded?.length} />
  ) : (
    <LoadFailure query={query} text="Could not load your belt." />
  );
}
