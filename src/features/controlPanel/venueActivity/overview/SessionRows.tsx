/*
 * Lists visits in the order in which they are passed in, each with the member's picture and name,
 * the machine, the start and end, and the length. A visit without a check-out time has "now" as
 * its end.
 */
import type { VenueVisit } from "@/api/records/venueActivity";
import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import { authorName } from "@/kit/people/authorName";
import { durationLabel } from "@/lib/time/ages";
import { ItemRow } from "@/ui/ItemRow";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { clockAt } from "../activity";
import { MemberAvatar } from "../MemberAvatar";

/** The visits of one day. */
export function SessionRows({ sessions }: { sessions: readonly VenueVisit[] }) {
  if (!sessions.length) return <AdminEmpty>No attended visits on this day.</AdminEmpty>;
  // Two fields tell of a visit that is still running, and they are read separately: checked_out_at
  // chooses between a time and "now", while active chooses the colour of the duration.
  return sessions.map((visit) => (
    <QuietBoundary key={visit.id}>
      <ItemRow
        picture={<MemberAvatar image={visit.avatar} size={34} />}
        title={authorName(visit.username)}
        line={visit.machine_name}
        right={
          <Column align="flex-end">
            <Txt kind="small" tabular>
              {`${clockAt(visit.checked_in_at)} → ${visit.checked_out_at ? clockAt(visit.checked_out_at) : "now"}`}
            </Txt>
            <Txt kind="caption" color={visit.active ? "accent" : "textMuted"} tabular>
              {durationLabel(visit.session_minutes)}
            </Txt>
          </Column>
        }
      />
    </QuietBoundary>
  ));
}
