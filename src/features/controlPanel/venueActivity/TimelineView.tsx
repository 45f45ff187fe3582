/*
 * Shows the check-ins and check-outs of one day of the venue's clock, newest first, with a picker
 * for the day above them. The day belongs to the caller: a choice goes up through onDay and comes
 * back as the day prop, from which eventsOn selects and sorts afresh. The list is keyed by that
 * day, so another day starts a new list instead of changing the old one.
 */
import { StyleSheet } from "react-native";
import type { VenueTimelineEvent } from "@/api/records/venue";
import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import { authorName } from "@/kit/people/authorName";
import { durationLabel } from "@/lib/time/ages";
import { Card } from "@/ui/Card";
import { Dot } from "@/ui/Dot";
import { InTurn } from "@/ui/InTurn";
import { ItemRow } from "@/ui/ItemRow";
import { Txt } from "@/ui/Txt";
import { clockAt, eventsOn } from "./activity";
import { DayChoice } from "./DayChoice";
import { MemberAvatar } from "./MemberAvatar";
import type { VenueActivity } from "./queries";

type TimelineViewProps = { data: VenueActivity; day: string; onDay: (day: string) => void };

/** Who came and went on one day, one after the other. */
export function TimelineView({ data, day, onDay }: TimelineViewProps) {
  // An event at the very start of the day counts and one at its end belongs to the next. In June,
  // 23:00 UTC on the 14th is already midnight in London, so it is listed under the 15th. An event
  // whose time can't be read is dropped.
  const events = eventsOn(day, data.events);
  return (
    <Card
      title="Event ledger"
      description="Every arrival and departure on the chosen London calendar day."
    >
      <DayChoice days={data.by_day} day={day} onDay={onDay} />
      <InTurn key={day}>
        {events.map((event) => (
          <EventRow key={event.id} event={event} />
        ))}
      </InTurn>
      {!events.length && <AdminEmpty>No check-in or check-out events on this day.</AdminEmpty>}
    </Card>
  );
}

function EventRow({ event }: { event: VenueTimelineEvent }) {
  const { event_type, occurred_at, username, avatar, machine_name, session_minutes } = event;
  // Sets the words and the colour of the dot. The right side asks for a check-out itself, because
  // only then is there a length of stay to show: 125 minutes read "2h 5m".
  const isArrival = event_type === "checkin";
  return (
    <ItemRow
      gap="xs"
      left={
        <>
          <Txt kind="small" color="textMuted" tabular style={styles.time}>
            {clockAt(occurred_at)}
          </Txt>
          <Dot color={isArrival ? "accent" : "textDim"} />
        </>
      }
      picture={<MemberAvatar image={avatar} size={34} />}
      title={authorName(username)}
      line={
        <Txt kind="small" color="textMuted">
          {[isArrival ? "Checked in" : "Checked out", machine_name]
            .filter(Boolean)
            .join("\u00A0· ")}
        </Txt>
      }
      right={
        event_type === "checkout" ? (
          <Txt kind="small" color="textMuted" tabular>
            {durationLabel(session_minutes)}
          </Txt>
        ) : (
          !!event.active && (
            // In one line it would leave too little of the name.
            <Txt kind="caption" weight="800" color="accent" align="right">
              {"HERE\nNOW"}
            </Txt>
          )
        )
      }
    />
  );
}

/**
 * Keeps the dots and names of all rows in line under each other.
 */
const styles = StyleSheet.create({ time: { minWidth: 36 } });
