/*
 * Shows one member's standing as a row with the strikes and any pause, followed by a row for each
 * missed booking. The member's row can clear everything at once through the parent's callback,
 * while each booking's row gets its own resolve buttons. All of them share the same writes, so
 * while one is being sent the others are disabled.
 */
import { ifSet } from "@/api/address";
import type { NoShowStanding } from "@/api/records/adminBookings";
import { AdminDataRow } from "@/kit/admin/AdminDataRow";
import { cabinetName } from "@/kit/venue/venue";
import { plural } from "@/lib/labels";
import { Button } from "@/ui/Button";
import { Dot } from "@/ui/Dot";
import { Column } from "@/ui/Row";
import { ResolveButtons } from "./ResolveButtons";
import { attendanceText, dayOfTime, whenOf } from "./rules";
import type { BookingWrites } from "./useBookingWrites";

type StandingRowsProps = {
  standing: NoShowStanding;
  /**
   * The span in which strikes count, shown beside their number.
   */
  windowDays: number;
  writes: BookingWrites;
  /**
   * Whatever this starts must use the key "clear" plus the member's id, or the button below won't
   * show the wait.
   */
  onClear: () => void;
};

/** A member who has missed bookings, and which ones. */
export function StandingRows({ standing, windowDays, writes, onClear }: StandingRowsProps) {
  const { user_id, strikes, paused_until, bookings } = standing;
  // An empty name falls back too, which ?? would let through.
  const username = standing.username || "Member";
  return (
    <Column>
      <AdminDataRow
        title={username}
        detail={`${plural(strikes, "no-show")} in ${windowDays} days`}
        meta={paused_until ? `Paused until ${dayOfTime(paused_until)}` : "Can book"}
        actions={
          // Without a member, the service would clear everyone's.
          ifSet(user_id) && (
            <Button
              small
              variant="secondary"
              label="Clear"
              accessibilityLabel={`Clear: ${username}`}
              {...writes.stateOf(`clear ${user_id}`)}
              onPress={onClear}
            />
          )
        }
      />
      {bookings.map((booking) => (
        <AdminDataRow
          key={booking.id}
          leading={<Dot color={booking.attendance?.attended ? "success" : "border"} />}
          title={`${whenOf(booking)} · ${cabinetName(booking.machine_name)}`}
          detail={attendanceText(booking)}
          stackActions
          actions={<ResolveButtons booking={booking} username={username} writes={writes} />}
        />
      ))}
    </Column>
  );
}
