import { usePageQuery } from "@/ui/usePageQuery";
import { standingQuery } from "./queries";
import { StandingCard } from "./StandingCard";

type DojoBeltCardProps = {
  venueSlug: string;
  /** The latest check-in has earned something. */
  isCelebrating: boolean;
};

/** Where the member stands at the venue, and the rewards that wait at the till. */
export function DojoBeltCard({ venueSlug, isCelebrating }: DojoBeltCardProps) {
  const { data } = usePageQuery(standingQuery(venueSlug));
  return data && <StandingCard standing={data} isCelebrating={isCelebrating} />;
}
