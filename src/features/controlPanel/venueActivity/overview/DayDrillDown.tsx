/*
 * Shows one day in full: its figures, the visits that touch it, and the bookings made for it. The
 * day is the caller's, and a choice goes back up through onDay. The three parts come from separate
 * lists of the same loaded data, and each is matched to the day in its own way. The figures are
 * taken ready from by_day, not counted from the rows below them.
 */
import type { VenueActivityBooking } from "@/api/records/venueActivity";
import { AdminSubsection } from "@/kit/admin/AdminSubsection";
import { authorName } from "@/kit/people/authorName";
import { durationLabel } from "@/lib/time/ages";
import { Card } from "@/ui/Card";
import { ItemRow } from "@/ui/ItemRow";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Txt } from "@/ui/Txt";
import { visitsOn } from "../activity";
import { DayChoice } from "../DayChoice";
import { Facts } from "../Facts";
import { MemberAvatar } from "../MemberAvatar";
import type { VenueActivity } from "../queries";
import { SessionRows } from "./SessionRows";

type DayDrillDownProps = { data: VenueActivity; day: string; onDay: (day: string) => void };

/** Who came on one day, and who had only booked it. */
export function DayDrillDown({ data, day, onDay }: DayDrillDownProps) {
  // Undefined if the range doesn't have the day. The figures are then left out and the rest still
  // shows.
  const figures = data.by_day.find((each) => each.day === day);
  // A pass is for a calendar day, so the two texts are compared as they are. Visits have times
  // instead and go through visitsOn, which lists a stay from 23:00 to 01:00 on both days.
  const bookings = data.bookings.filter(({ pass_date }) => pass_date === day);
  return (
    <Card
      title="Day drill-down"
      description="Who attended, the exact visit windows, and bookings that did not become visits."
    >
      <DayChoice days={data.by_day} day={day} onDay={onDay} />
      {figures && (
        <Facts
          facts={{
            Visitors: figures.visitors,
            Visits: figures.sessions,
            "Time here": durationLabel(figures.total_minutes),
            "Recorded plays": figures.inferred_plays,
            Bookings: figures.bookings,
          }}
        />
      )}
      <SessionRows sessions={visitsOn(day, data.sessions)} />
      {bookings.length > 0 && (
        <AdminSubsection title="Bookings">
          {bookings.map((booking) => (
            <QuietBoundary key={booking.id}>
              <BookingRow booking={booking} />
            </QuietBoundary>
          ))}
        </AdminSubsection>
      )}
    </Card>
  );
}

/**
 * Attended bookings are listed as well, and the label at the right tells them from those without a
 * check-in.
 */
const BookingRow = ({ booking }: { booking: VenueActivityBooking }) => (
  <ItemRow
    picture={<MemberAvatar image={booking.avatar} size={30} />}
    title={authorName(booking.username)}
    line={
      <Txt kind="small" color="textMuted">
        {booking.plan_name}
      </Txt>
    }
    right={
      <Txt kind="caption" weight="800" color={booking.attended ? "accent" : "textDim"}>
        {booking.attended ? "ATTENDED" : "NOT CHECKED IN"}
      </Txt>
    }
  />
);
