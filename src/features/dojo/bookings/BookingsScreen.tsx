/*
 * Shows the booking rules, a month to pick a day from, and the member's own bookings. A picked
 * month decides which month the calendar reads, while the rules always come from the present one.
 * Own bookings are drawn and refreshed only for a signed-in user.
 */
import { useState } from "react";
import type { BookingMonth } from "@/api/records/bookings";
import { ukTodayKey } from "@/lib/time/venueClock";
import { links } from "@/shell/links";
import { useAuth } from "@/shell/session";
import { Card, SectionHeading } from "@/ui/Card";
import { IconSymbol } from "@/ui/IconSymbol";
import { Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useDay } from "@/ui/useDay";
import { usePageQuery } from "@/ui/usePageQuery";
import { DojoScreen } from "../section/DojoScreen";
import { MonthCard } from "./MonthCard";
import { OwnBookings } from "./OwnBookings";
import { openMembership } from "./openMembership";
import { bookingMonthQuery, ownBookingsQuery } from "./queries";
import { viewerText } from "./refusals";

/** The rules, a month to choose a day from, and what the member has booked. */
export function BookingsScreen() {
  const { user } = useAuth();
  const today = useDay(ukTodayKey);
  // Undefined until a month is picked, so an untouched screen follows `today` into a new month,
  // while a picked month stays.
  const [chosen, setChosen] = useState<string>();
  // The first seven characters of a day are its month: "2026-11-02" gives "2026-11".
  const present = today.slice(0, 7);
  const month = chosen ?? present;
  const query = usePageQuery(bookingMonthQuery(month, user?.id));
  // The same in every month, so nothing moves while another one loads.
  const rules = usePageQuery(bookingMonthQuery(present, user?.id)).data;
  // The hook runs for visitors too, with an undefined id, because it can't stand behind a
  // condition.
  const own = usePageQuery(ownBookingsQuery(user?.id));
  return (
    <DojoScreen section={links.bookings()} refresh={user ? [query, own] : [query]}>
      <SectionHeading page title="Book a cabinet" description={rulesText(rules)} />
      {rules && !(rules.viewer?.eligible ?? true) && <Refusal {...rules} />}
      <MonthCard month={month} today={today} query={query} onChange={setChosen} />
      {user && <OwnBookings query={own} today={today} />}
    </DojoScreen>
  );
}

function rulesText({ window }: BookingMonth = {}) {
  const rule = "Members get one 90-minute block a day, first come first served.";
  // `== null` catches null and undefined but lets an opening hour of 0 through, which is then
  // written as 00:00. Before the rules have loaded the default parameter leads here too, and the
  // short rule stands alone.
  if (window?.open_hour == null || window.advance_days == null) return rule;
  const hour = String(window.open_hour).padStart(2, "0");
  return `${rule} Book up to ${window.advance_days} days ahead — the next day opens at ${hour}:00 each morning. Unbooked time is walk-in as always.`;
}

/** Why the member can't book on any day. */
function Refusal(month: BookingMonth) {
  const isVisitor = month.viewer?.reason === "not_member";
  const content = (
    <Row gap="s" align="flex-start">
      <IconSymbol name="info.circle" size={20} color="accent" />
      <Txt kind="small" style={{ flex: 1 }}>
        {viewerText(month)}
        {isVisitor && (
          <Txt kind="small" weight="700" color="accent">
            {" See membership →"}
          </Txt>
        )}
      </Txt>
    </Row>
  );
  // The text is the same in both cards; only for someone who is no member does a press lead
  // anywhere.
  return isVisitor ? (
    <Card small role="link" onPress={openMembership}>
      {content}
    </Card>
  ) : (
    <Card small>{content}</Card>
  );
}
