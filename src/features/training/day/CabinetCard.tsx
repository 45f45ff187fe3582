/*
 * Tells whether a cabinet is held for the day's session. With a booking it shows the times and the
 * cabinet's name; without one it invites the player to book. Both lead to the same bookings page
 * for that day.
 */
import type { DayKey, PlanBooking } from "@/api/records/trainingPlans";
import { cabinetName } from "@/kit/venue/venue";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Press } from "@/ui/Press";
import { Txt } from "@/ui/Txt";
import { bookedTimes } from "./day";

/**
 * Null and undefined mean the same here: nothing is held.
 */
type CabinetCardProps = { day: DayKey; booking?: PlanBooking | null };

/** The cabinet that is held for a session, or the way to hold one. */
export function CabinetCard({ day, booking }: CabinetCardProps) {
  // Only opens the page. No booking is made or changed from this card.
  const openBookings = () => openPath(links.bookingDay(day));
  return (
    <Card eyebrow="CABINET">
      {booking ? (
        <Press role="link" onPress={openBookings}>
          <Txt weight="700">{`${bookedTimes(booking)} · ${cabinetName(booking.machine_name)}`}</Txt>
          <Txt kind="small" color="textDim">
            Tap to see the day at the dojo.
          </Txt>
        </Press>
      ) : (
        <>
          <Txt color="textMuted">
            Members can hold a cabinet for this session at London Corvane.
          </Txt>
          <Button label="Book a cabinet" variant="secondary" role="link" onPress={openBookings} />
        </>
      )}
    </Card>
  );
}
