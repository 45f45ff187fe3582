/*
 * Draws the page of all-time weekly challenge records from a single query. The loaded summary is
 * handed down through Totals and Records, which fetch nothing and keep no state. Records cuts the
 * top plays with ranked, gives the wins to Champions and lets the entries of rankings pick their
 * own lists. Whether records or an empty card appear hangs on totals.chartsCleared alone, so lists
 * that come without that figure stay hidden.
 */
import { StyleSheet } from "react-native";
import type { WeeklyChallengeAllTimeSummary } from "@/api/records/weeklyChallenges";
import { fmtNum } from "@/lib/figures";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Screen } from "@/shell/Screen";
import { Card, SectionHeading } from "@/ui/Card";
import { Chip } from "@/ui/Chip";
import { IconSymbol } from "@/ui/IconSymbol";
import { InTurn } from "@/ui/InTurn";
import { Press } from "@/ui/Press";
import { QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column } from "@/ui/Row";
import { Section } from "@/ui/Section";
import { StatGrid } from "@/ui/StatGrid";
import { StatTile } from "@/ui/StatTile";
import { space, touchSize } from "@/ui/scale";
import { EmptyState } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { usePageQuery } from "@/ui/usePageQuery";
import { Champions } from "./Champions";
import { summaryQuery } from "./queries";
import { RankingCard } from "./RankingCard";
import { ranked, rankings } from "./rankings";
import { TopPlayRow } from "./TopPlayRow";

/**
 * Shared by the chip in the screen's header and the link in Intro, so both lead to the same place.
 */
const openThisWeek = () => openPath(links.weeklyChallenges());

/** The all-time records of the weekly challenge. */
export function WeeklyChallengesSummaryScreen() {
  const summary = usePageQuery(summaryQuery);
  // QueryView gets failure in place of the real error, while a falsy error passes through
  // unchanged. The constant is declared further down, which works because it is read at render
  // time. The empty card covers missing totals as well as a count of 0, since both are falsy.
  return (
    <Screen
      refresh={[summary]}
      rightExtra={<Chip role="link" icon="chevron.left" label="This week" onPress={openThisWeek} />}
    >
      <QueryView query={{ ...summary, error: summary.error && failure }}>
        {(loaded) => (
          <>
            <Intro />
            <Totals totals={loaded.totals} />
            {loaded.totals?.chartsCleared ? (
              <Records summary={loaded} />
            ) : (
              <Card>
                <EmptyState
                  title="No finalized weeks yet"
                  body="Records appear once the first weekly challenge closes."
                />
              </Card>
            )}
          </>
        )}
      </QueryView>
    </Screen>
  );
}

/** In place of what the service says of it. */
const failure = new Error("Couldn’t load the summary. Pull to retry.");

function Intro() {
  return (
    <Column>
      <Press role="link" dim={0.6} onPress={openThisWeek} style={styles.back}>
        <IconSymbol name="chevron.left" size={14} color="textMuted" />
        <Txt kind="small" weight="700" color="textMuted">
          Weekly Challenges
        </Txt>
      </Press>
      <SectionHeading
        page
        title="🏆 All-Time Records"
        description="Across every finalized weekly challenge"
      />
    </Column>
  );
}

function Totals({ totals }: Pick<WeeklyChallengeAllTimeSummary, "totals">) {
  // Totals that did not come leave out the grid, not the page. Totals with 0 charts cleared are
  // still drawn, above the empty card.
  if (!totals) return null;
  const { weeks, players, chartsCleared, ratingPoints, perfects, sssPlus } = totals;
  return (
    <StatGrid>
      <StatTile perRow={3} label="Weeks" value={fmtNum(weeks)} />
      <StatTile perRow={3} label="Players" value={fmtNum(players)} />
      <StatTile perRow={3} label="Cleared" value={fmtNum(chartsCleared)} />
      <StatTile perRow={3} label="Points" value={fmtNum(ratingPoints)} />
      <StatTile perRow={3} label="Perfects" value={fmtNum(perfects)} />
      <StatTile perRow={3} label="SSS+" value={fmtNum(sssPlus)} />
    </StatGrid>
  );
}

/**
 * Top plays are keyed by rank, which is unique because ranked counts positions: 30 plays give the
 * keys 1 to 12. Ranking cards are keyed by title, so two rankings must not share one.
 */
const Records = ({ summary }: { summary: WeeklyChallengeAllTimeSummary }) => (
  <>
    <Section title="TOP PLAYS" note="by rating points">
      {ranked(summary.topPlays, 12).map(({ rank, row }) => (
        <QuietBoundary key={rank}>
          <TopPlayRow rank={rank} play={row} />
        </QuietBoundary>
      ))}
    </Section>
    <Section title="CHAMPIONS" note="most weekly wins">
      <Champions wins={summary.wins} />
    </Section>
    <Section title="LEADERBOARDS" note="all-time totals">
      <InTurn first={1}>
        {rankings.map((ranking) => (
          <RankingCard key={ranking.title} ranking={ranking} rows={ranking.rows(summary)} />
        ))}
      </InTurn>
    </Section>
  </>
);

/**
 * With alignSelf the pressable is as wide as its icon and text instead of the whole column, and
 * minHeight keeps it at touchSize however small the text is.
 */
const styles = StyleSheet.create({
  back: {
    flexDirection: "row",
    alignItems: "center",
    alignSelf: "flex-start",
    gap: space.xs,
    minHeight: touchSize,
  },
});
