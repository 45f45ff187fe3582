/*
 * Shows who is coming to an event, as faces or as scouting cards, narrowed by answer and by day.
 * The choices live in the caller's roster: each control reports a full new roster through
 * onChange, and participantLists turns the one passed back into the lists and counts. Both views
 * receive the same shown players, so switching between them keeps the selection.
 */
import type { CommunityEvent } from "@/api/records/events";
import { Card } from "@/ui/Card";
import { Chips } from "@/ui/Chips";
import { Row } from "@/ui/Row";
import { Rule } from "@/ui/Rule";
import { Segments } from "@/ui/Segments";
import { Txt } from "@/ui/Txt";
import { formatDayChip, participantLists, type RosterFilter } from "./event";
import { Faces } from "./Faces";
import { Scouting } from "./Scouting";

type Roster = {
  view: "faces" | "scouting";
  filter: RosterFilter;
  /** All of them without one. */
  day?: string;
};

/**
 * What a caller can start from: faces of those going, on all days.
 */
export const firstRoster: Roster = { view: "faces", filter: "going" };

const views = [
  { value: "faces", label: "WHO’S COMING" },
  { value: "scouting", label: "SCOUTING REPORT" },
] as const;

type ParticipantsProps = {
  id: string;
  event: CommunityEvent;
  roster: Roster;
  onChange: (roster: Roster) => void;
};

export function Participants({ id, event, roster, onChange }: ParticipantsProps) {
  const { view, filter } = roster;
  // An empty shown list has three explanations. Under "interested" nobody has marked it; under
  // "going" either nobody is going at all, or some are and it is the chosen day that left none.
  const lists = participantLists(event, filter, roster.day);
  const { going, interested, days, chosenDay, shown } = lists;
  // Merges one change over the current roster, so the other choices survive it: switching to
  // "interested" hides the day chips but leaves roster.day as it was. The chip for all days passes
  // day as undefined, which overwrites the earlier day in the spread.
  const choose = (change: Partial<Roster>) => onChange({ ...roster, ...change });
  return (
    <Card>
      <Segments options={views} value={view} onChange={(next) => choose({ view: next })} />
      <Row wrap gap="s" role="tablist">
        <Chips
          role="tab"
          options={[
            { value: "going", label: `Going · ${going.length}` },
            { value: "interested", label: `Interested · ${interested.length}` },
          ]}
          value={filter}
          onChange={(next) => choose({ filter: next })}
        />
      </Row>
      {filter === "going" && days.length > 0 && (
        <>
          <Rule />
          <Row wrap gap="s" role="tablist">
            <Chips
              role="tab"
              options={[
                { value: "", label: `All · ${going.length}` },
                ...days.map(({ key, count }) => ({
                  value: key,
                  label: `${formatDayChip(key)} · ${count}`,
                })),
              ]}
              value={chosenDay ?? ""}
              onChange={(day) => choose({ day: day || undefined })}
            />
          </Row>
        </>
      )}
      {!shown.length ? (
        <Txt color="textMuted">
          {filter === "interested"
            ? "No one has marked interested yet."
            : going.length
              ? "No one has picked this day yet."
              : "No one going yet — be the first."}
        </Txt>
      ) : view === "scouting" ? (
        <Scouting id={id} event={event} players={shown} />
      ) : (
        <Faces event={event} players={shown} isGoing={filter === "going"} />
      )}
    </Card>
  );
}
