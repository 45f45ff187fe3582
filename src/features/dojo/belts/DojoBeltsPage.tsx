/*
 * Lays out the whole ladder page from a single query: the hero, the founder card, a track of
 * belts, a track of service stripes and the rules. The hero and the rules stand outside QueryView
 * and so don't depend on its outcome, while the cards and tracks are built from the loaded ladder.
 * Each row learns from its position whether it is the last, which ends the line that joins the
 * steps.
 */
import type { ReactNode } from "react";
import { links } from "@/shell/links";
import { Card, SectionHeading } from "@/ui/Card";
import { QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { usePageQuery } from "@/ui/usePageQuery";
import { DojoScreen } from "../section/DojoScreen";
import { BeltRow } from "./BeltRow";
import { FounderCard } from "./FounderCard";
import { LadderHero } from "./LadderHero";
import { ladderQuery } from "./queries";
import { TenureRow } from "./TenureRow";
import { membershipLine } from "./words";

/**
 * Each text is also its own key in the list below, so no two may be the same.
 */
const rules = [
  "· A visit is a calendar day with a check-in — five sessions in one day count once.",
  "· Rewards appear on your check-in screen with a code. Show it at the till.",
  "· Earned badges are permanent. The £115 service-stripe rate requires continuous monthly membership, with five days to renew after expiry.",
];

/** Both tracks: belts for visits, stripes for months of membership. */
export function DojoBeltsPage() {
  // The same query goes to the screen for refreshing, so one reload renews everything on the page
  // that comes from the ladder.
  const query = usePageQuery(ladderQuery);
  // The hero gets undefined until the ladder is there, and then shows no belt.
  return (
    <DojoScreen section={links.belts()} refresh={[query]}>
      <LadderHero ladder={query.data} />
      <QueryView query={query} errorText="Could not load the ladder.">
        {(ladder) => {
          // A ladder without belts or tenure gives empty lists: the track keeps its heading and
          // has no rows.
          const { belts = [], tenure = [], next_tenure: next } = ladder;
          // The boundary goes around each single row, not around a track, so that what it catches
          // concerns one step. With four belts the row at 3 is the last.
          return (
            <Column gap="xl">
              <FounderCard ladder={ladder} />
              <Track
                eyebrow="VISITS"
                title="Belts"
                description="A visit is any day you check in at the dojo. Belts are lifetime — they never expire and never downgrade."
              >
                {belts.map((belt, at) => (
                  <QuietBoundary key={belt.key}>
                    <BeltRow belt={belt} ladder={ladder} isLast={at === belts.length - 1} />
                  </QuietBoundary>
                ))}
              </Track>
              <Track
                eyebrow="MEMBERSHIP"
                title="Service stripes"
                description={membershipLine(ladder)}
              >
                {tenure.map((tier, at) => (
                  <QuietBoundary key={tier.key}>
                    <TenureRow tier={tier} next={next} isLast={at === tenure.length - 1} />
                  </QuietBoundary>
                ))}
              </Track>
            </Column>
          );
        }}
      </QueryView>
      <Card eyebrow="HOW IT WORKS">
        {rules.map((rule) => (
          <Txt key={rule} kind="small" color="textMuted">
            {rule}
          </Txt>
        ))}
      </Card>
    </DojoScreen>
  );
}

type TrackProps = { eyebrow: string; title: string; description: string; children: ReactNode };

/**
 * Everything but the children is passed on to the heading, so a new prop on Track ends up there
 * too.
 */
const Track = ({ children, ...heading }: TrackProps) => (
  <Column gap="m">
    <SectionHeading {...heading} />
    {children}
  </Column>
);
