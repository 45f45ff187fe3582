/*
 * Lays out the content chapter from a report that is already loaded: ranked songs and charts
 * first, then counts of community, venue and live activity, then money and new accounts.
 * Everything is drawn from the one report passed in; nothing is fetched or kept here. The rankings
 * and the sign-ups become bars, the counts go through a shared card of tiles, and money has a card
 * of its own.
 */
import type { PlatformStatsReport } from "@/api/records/platformStats";
import { AdminMetricStrip } from "@/kit/admin/AdminMetricStrip";
import { formatNumber } from "@/lib/figures";
import { formatCurrency } from "@/lib/money";
import { Card, SectionHeading } from "@/ui/Card";
import { StatGrid } from "@/ui/StatGrid";
import { StatTile } from "@/ui/StatTile";
import { Txt } from "@/ui/Txt";
import { Bars } from "../Bars";
import { compactTotal, counted, modeInWords, monthLabel } from "../labels";

/** The most played songs, and what else people do with the platform. */
export function ContentPage({ data }: { data: PlatformStatsReport }) {
  // These three groups feed the cards under the footprint heading, which tells the reader that the
  // play window does not filter them. A figure that does follow the window belongs above that
  // heading, or the page would describe it wrongly.
  const { community, dojo, live } = data;
  return (
    <>
      <Card
        title="Popular songs"
        description="Distinct song titles ranked by captured plays in the selected play window."
      >
        <Bars
          data={data.top_songs.map(({ title, plays, players, steps }) => ({
            label: title,
            value: plays,
            caption: `${formatNumber(players)} players · ${compactTotal(steps)} steps`,
          }))}
        />
      </Card>
      <Card
        title="Popular charts"
        description="Exact song, mode, and difficulty combinations in the selected play window."
      >
        <Bars
          tint="skill"
          data={data.top_charts.map(({ title, mode, level, plays, players }) => ({
            label: title,
            value: plays,
            caption: `${modeInWords(mode)} ${level} · ${formatNumber(players)} players`,
          }))}
        />
      </Card>
      <SectionHeading
        title="Platform footprint"
        description="All-time community, venue and commerce records; these are not filtered by the play window above."
      />
      <Footprint
        title="Community"
        description="How people use Tavoro beyond score history."
        counts={[
          ["Posts", community.posts],
          ["Pumps", community.pumps],
          ["Comments", community.comments],
          ["Follows", community.follows],
          ["Notifications sent", community.notifications],
          ["Conversations", community.conversations],
          ["Messages", community.messages],
          ["Lists", community.lists],
          ["Saved charts", community.list_items],
        ]}
      />
      <Footprint
        title="Dojo floor"
        description="Venue actions captured by Tavoro."
        counts={[
          ["Check-ins", dojo.checkins],
          ["Events", dojo.events],
          ["RSVPs", dojo.rsvps],
          ["Day passes", dojo.day_passes],
          ["Achievements awarded", dojo.achievements_awarded],
          ["Belts granted", dojo.belts_granted],
          ["Weekly challenge plays", dojo.weekly_challenge_plays],
          ["Cardio sessions", dojo.cardio_sessions],
        ]}
      />
      <Footprint
        title="Live sessions"
        description="Streamed plays are already part of play totals and are never added twice."
        counts={[
          ["Sessions", live.sessions],
          ["Participants", live.participants],
          ["Plays on stream", live.plays],
          ["Steps on stream", compactTotal(live.steps)],
          ["Chat messages", live.messages],
        ]}
      />
      <Money commerce={data.commerce} />
      <Card title="Account growth" description="New Tavoro accounts by month.">
        <Bars
          tint="skill"
          data={data.signups_by_month.map(({ month, users }) => ({
            label: monthLabel(month),
            value: users,
          }))}
        />
      </Card>
    </>
  );
}

/**
 * Each count is a pair of label and figure, shown in the order given. The label is also the tile's
 * key, so it must not occur twice within one card.
 */
type FootprintProps = {
  title: string;
  description: string;
  /** A text stays as it is. */
  counts: readonly (readonly [label: string, count: number | string | undefined])[];
};

/**
 * A number, or a missing count, goes through formatNumber, while a text is shown untouched. That
 * lets the steps on stream arrive already shortened by compactTotal, beside plain counts such as
 * sessions, without being formatted a second time.
 */
const Footprint = ({ title, description, counts }: FootprintProps) => (
  <Card title={title} description={description}>
    <StatGrid>
      {counts.map(([label, count]) => (
        <StatTile
          key={label}
          label={label}
          value={typeof count === "string" ? count : formatNumber(count)}
        />
      ))}
    </StatGrid>
  </Card>
);

/**
 * Needs just the commerce part of the report. The total is shown as the report gives it, not added
 * up here from venue, shop and fridge, and all four amounts are handed to formatCurrency in pence,
 * without dividing first.
 */
function Money({ commerce }: Pick<PlatformStatsReport, "commerce">) {
  const { total_pence, venue, shop, fridge } = commerce;
  // These parts are joined into one line with dots between them. The last one carries the closing
  // full stop, so a further part has to go before it. The pass names its own plural, "passes",
  // where the other nouns leave that to counted.
  const counts = [
    counted(venue.paid, "paid venue payment"),
    `${counted(venue.comped, "admin-granted pass", "admin-granted passes")} at £0`,
    counted(shop.orders, "shop order"),
    `${counted(fridge.open_entries, "fridge item")} on open tabs.`,
  ];
  return (
    <Card
      title="Money"
      description="Cleared payments only; £0 admin passes are shown separately from revenue."
    >
      <AdminMetricStrip
        metrics={[
          { label: "Total taken", value: formatCurrency(total_pence) },
          { label: "Venue", value: formatCurrency(venue.pence) },
          { label: "Shop", value: formatCurrency(shop.pence) },
          { label: "Fridge", value: formatCurrency(fridge.pence) },
        ]}
      />
      <Txt kind="small" color="textMuted">
        {counts.join(" · ")}
      </Txt>
    </Card>
  );
}
