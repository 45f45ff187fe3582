/*
 * Lays out the venue access tabs and keeps what must outlast them: the payments page, the
 * overview's view, the writes object and the venue last loaded. Only the chosen tab is mounted, so
 * state kept inside a tab is lost on switching. The overview is queried for the view's month
 * whichever tab is open, because it also supplies the venue id that other tabs write with.
 */
import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { AdminFeedback } from "@/kit/admin/AdminFeedback";
import { AdminSegmented } from "@/kit/admin/AdminSegmented";
import { useAdminWrites } from "@/kit/admin/useAdminWrites";
import { isPending } from "@/kit/venue/applications";
import { Card } from "@/ui/Card";
import { RefreshFailure } from "@/ui/QueryView";
import { useDailyQuery } from "@/ui/useDailyQuery";
import { usePageQuery } from "@/ui/usePageQuery";
import { ApplicationsTab } from "./ApplicationsTab";
import { ApprovedTab } from "./ApprovedTab";
import { DiscountsTab } from "./DiscountsTab";
import { GrantTab } from "./GrantTab";
import { OverviewTab, useOverviewView } from "./OverviewTab";
import { PaymentsTab } from "./PaymentsTab";
import { PricingTab } from "./PricingTab";
import { applicationsQuery, overviewQuery, plansQuery } from "./queries";
import { useFreshGifts } from "./useTyped";

/**
 * The key order is the order of the tabs, and Tab is taken from the keys; a new one also needs its
 * line in the render below.
 */
const tabs = {
  overview: "Overview",
  plans: "Pricing",
  approved: "Approved users",
  applications: "Applications",
  discounts: "Discounts",
  grant: "Grant access",
  payments: "Payments",
};
type Tab = keyof typeof tabs;

/** The paid access to the venue: what it costs, who may buy it, who has it, and what came in. */
export function VenueAccessAdminPanel() {
  useFreshGifts();
  const [tab, setTab] = useState<Tab>("overview");
  const [page, setPage] = useState(1);
  const view = useOverviewView();
  const writes = useAdminWrites("venue-access");
  const overview = useDailyQuery(overviewQuery(view[0].month));
  const applications = usePageQuery(applicationsQuery);
  // Undefined until the applications are read. Neither undefined nor 0 is shown beside the label;
  // 3 gives Applications (3).
  const pending = applications.data?.filter(isPending).length;

  // It stays while another month is loading: every write needs the venue.
  const [known, setKnown] = useState(overview.data);
  // Set during render; without the comparison it would render again without end.
  if (overview.data && overview.data !== known) setKnown(overview.data);
  const venue = known?.venue;
  // Watched on every tab, or the cache would drop after minutes what came with the overview.
  const { data: plans } = useQuery({ ...plansQuery, enabled: false });

  // The id is undefined until a first overview has arrived, so the tabs must cope without it.
  const shared = { venueId: venue?.id, writes };
  const options = Object.entries(tabs).map(([value, label]) => ({
    value: value as Tab,
    label: value === "applications" && pending ? `${label} (${pending})` : label,
  }));
  return (
    <>
      <Card
        title={venue?.name || "London Corvane"}
        description="Venue access, pricing, Square payments, whitelist, discounts, and manual grants."
      >
        <AdminSegmented options={options} value={tab} onChange={setTab} />
        <AdminFeedback {...writes.banner} />
        {!venue && tab !== "overview" && (
          <RefreshFailure query={overview} errorText="Could not load venue access." />
        )}
      </Card>
      {tab === "overview" && (
        <OverviewTab view={view} query={overview} months={known?.month_cards} writes={writes} />
      )}
      {tab === "plans" && <PricingTab {...shared} />}
      {tab === "approved" && <ApprovedTab {...shared} />}
      {tab === "applications" && <ApplicationsTab writes={writes} />}
      {tab === "discounts" && <DiscountsTab {...shared} />}
      {tab === "grant" && <GrantTab {...shared} plans={plans} />}
      {tab === "payments" && <PaymentsTab page={page} onPage={setPage} />}
    </>
  );
}
