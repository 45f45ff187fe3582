/*
 * Picks the venue, loads its activity for a range of days, and shows that in one of four
 * workspaces. The outer component waits for the list of venues; Activity then holds the range,
 * workspace, day, search and selected member. As this state sits above the views, it outlives a
 * switch between them, and a day chosen in the overview is the day of the timeline too. Each view
 * gets the loaded data and reports choices back through callbacks.
 */
import { useState } from "react";
import type { Id } from "@/api/address";
import type { Venue } from "@/api/records/venue";
import type { VenueActivityMember } from "@/api/records/venueActivity";
import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import { AdminSegmented } from "@/kit/admin/AdminSegmented";
import { RefreshButton } from "@/kit/admin/RefreshButton";
import { VENUE_SLUG } from "@/kit/venue/venue";
import { venuesQuery } from "@/kit/venue/venuesQuery";
import { Card } from "@/ui/Card";
import { QueryView } from "@/ui/QueryView";
import { Unhurried } from "@/ui/Unhurried";
import { usePageQuery } from "@/ui/usePageQuery";
import { AlertFailure } from "./AlertFailure";
import { dateLabel, type RangeChoice, rangeFor, settleDay, type TrendMetric } from "./activity";
import { useVenueAlerts } from "./alerts";
import { MembersView } from "./members/MembersView";
import { OverviewView } from "./overview/OverviewView";
import { PlayView } from "./PlayView";
import { venueActivityQuery } from "./queries";
import { TimelineView } from "./TimelineView";

/**
 * Used by both queries, as the list of venues and the activity fail alike for whoever looks at the
 * page.
 */
const failed = "Could not load venue activity";

/** Who came to the venue, for how long, and what they played. */
export function VenueActivityAdminPanel() {
  const query = usePageQuery(venuesQuery);
  return (
    <QueryView
      query={query}
      errorText={failed}
      isEmpty={(venues) => !venues.length}
      empty={<AdminEmpty>No venue activity is available.</AdminEmpty>}
    >
      {(venues) => {
        // Falls back to the first venue if none has the expected slug. An empty list has been
        // dealt with by isEmpty before this runs.
        const venue = venues.find(({ slug }) => slug === VENUE_SLUG) ?? venues[0];
        return venue && <Activity venue={venue} />;
      }}
    </QueryView>
  );
}

/**
 * The values must be keys of the lengths in activity.ts, which turn them into dates. "12 months"
 * counts 365 days.
 */
const ranges = [
  { value: "7d", label: "7 days" },
  { value: "30d", label: "30 days" },
  { value: "90d", label: "90 days" },
  { value: "year", label: "12 months" },
] as const;

const workspaces = [
  { value: "overview", label: "Overview" },
  { value: "members", label: "Members" },
  { value: "play", label: "Play" },
  { value: "timeline", label: "Timeline" },
] as const;

/**
 * Follows from the list above, so a new entry widens the type by itself. It also needs its own
 * branch in Activity, or its tab would open on nothing.
 */
type Workspace = (typeof workspaces)[number]["value"];

function Activity({ venue }: { venue: Venue }) {
  // Holds dates, not only the choice: "30d" on 2026-06-30 starts at 2026-06-01, as today is one of
  // the thirty. They are worked out when the range is chosen and stay as they are past midnight.
  const [range, setRange] = useState(() => rangeFor("30d"));
  const [workspace, setWorkspace] = useState<Workspace>("overview");
  const [trendMetric, setTrendMetric] = useState<TrendMetric>("visitors");
  const [day, setDay] = useState("");
  const [search, setSearch] = useState("");
  const [memberId, setMemberId] = useState<Id>("");
  // Pressing the selected member again clears the selection.
  const toggle = ({ user_id }: VenueActivityMember) =>
    setMemberId((now) => (now === user_id ? "" : user_id));
  const query = usePageQuery(venueActivityQuery(venue.slug, range));
  // Read here and not in the overview, so that a failed change is still told after a move to
  // another workspace.
  const alerts = useVenueAlerts(venue.slug);
  // While nothing is loaded there are no days, and settleDay hands back the chosen one, so a
  // choice survives the loading of another range.
  const settled = settleDay(query.data?.by_day, day);
  // Setting state while rendering makes React render again at once, before the children see the
  // old day. It can't loop: settleDay returns its own result unchanged when given it again.
  if (settled !== day) setDay(settled);
  const { name } = query.data?.venue ?? venue;
  // The dates of the answer take precedence over the requested ones as soon as there is an answer,
  // so the heading describes the figures below it.
  const { from, to } = query.data?.range ?? range;
  return (
    <>
      <Card
        title={name}
        description={`${dateLabel(from)} – ${dateLabel(to)} · London time`}
        right={<RefreshButton query={query} />}
      >
        <AdminSegmented<RangeChoice>
          label="Date range"
          options={ranges}
          value={range.choice}
          onChange={(choice) => setRange(rangeFor(choice))}
        />
        <AdminSegmented<Workspace>
          label="Workspace"
          options={workspaces}
          value={workspace}
          onChange={setWorkspace}
        />
      </Card>
      {/* The overview tells it beside the switches. */}
      {workspace !== "overview" && <AlertFailure alerts={alerts} />}
      <QueryView query={query} errorText={failed}>
        {(data) =>
          workspace === "members" ? (
            <MembersView
              members={data.members}
              search={search}
              onSearch={setSearch}
              selected={data.members.find(({ user_id }) => user_id === memberId)}
              onSelect={toggle}
            />
          ) : (
            <Unhurried>
              {workspace === "overview" && (
                <OverviewView
                  data={data}
                  trendMetric={trendMetric}
                  onTrendMetric={setTrendMetric}
                  day={day}
                  onDay={setDay}
                  alerts={alerts}
                />
              )}
              {workspace === "play" && <PlayView data={data} />}
              {workspace === "timeline" && <TimelineView data={data} day={day} onDay={setDay} />}
            </Unhurried>
          )
        }
      </QueryView>
    </>
  );
}
