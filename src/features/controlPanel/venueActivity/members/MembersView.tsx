/*
 * Filters the members by name, ranks them by a chosen figure, and shows them as bars, as a list of
 * rows, and one of them in detail below. The search and the selection belong to the caller and
 * outlast this view; the order and the last pressed row are its own and start afresh each time it
 * opens. A press passes through here to the caller, and the selected member comes back as a prop.
 */
import { useState } from "react";
import type { Id } from "@/api/address";
import type { VenueActivityMember } from "@/api/records/venueActivity";
import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import { AdminSegmented } from "@/kit/admin/AdminSegmented";
import { AdminSubsection } from "@/kit/admin/AdminSubsection";
import { authorName } from "@/kit/people/authorName";
import { formatNumber } from "@/lib/figures";
import { durationLabel } from "@/lib/time/ages";
import { Card } from "@/ui/Card";
import { InTurn } from "@/ui/InTurn";
import { Outcome } from "@/ui/Outcome";
import { Column } from "@/ui/Row";
import { SearchField } from "@/ui/SearchField";
import { Unhurried } from "@/ui/Unhurried";
import { findMembers, type MemberSort, memberOrders, sortMembers } from "../activity";
import { RankBars } from "../RankBars";
import { MemberDetail } from "./MemberDetail";
import { MemberRow } from "./MemberRow";

/**
 * The labels come from memberOrders, so a tab and its order can't drift apart. The array sets the
 * order of the tabs.
 */
const sorts = (["time", "plays", "visits"] as const).map((value) => ({
  value,
  label: memberOrders[value].label,
}));

type MembersViewProps = {
  /**
   * Everyone in the range, neither filtered nor ranked.
   */
  members: readonly VenueActivityMember[];
  search: string;
  onSearch: (text: string) => void;
  /** Whose detail is open, even if the search hides the row. */
  selected: VenueActivityMember | undefined;
  /**
   * Called for a press on the open row too. Whether that closes it is up to the caller.
   */
  onSelect: (member: VenueActivityMember) => void;
};

/** Everybody who came, ranked. */
export function MembersView({ members, search, onSearch, selected, onSelect }: MembersViewProps) {
  const [sort, setSort] = useState<MemberSort>("time");
  // Tells a selection just made from one that was there when the view opened. Coming back from
  // another workspace, the detail is open but nothing has been pressed, so the page stays where it
  // is.
  const [pressed, setPressed] = useState<Id>();
  const press = (member: VenueActivityMember) => {
    setPressed(member.user_id);
    onSelect(member);
  };
  // The search comes first, so ranks count among the matches: somebody found alone has rank 1,
  // whatever their place in the full list. Both steps keep the member objects themselves, which
  // the comparison with the selected one below relies on.
  const sorted = sortMembers(findMembers(members, search), sort);
  return (
    <>
      <Card
        title="Member activity"
        description="Attendance time and captured results recorded inside those visit windows."
      >
        <AdminSegmented options={sorts} value={sort} onChange={setSort} />
        <SearchField placeholder="Search member name" value={search} onChangeText={onSearch} />
        <Unhurried>
          {sorted.length ? (
            <>
              <Graph members={sorted} sort={sort} />
              <Column>
                {/* All at once: what a press opens below them would be pushed away. */}
                <InTurn first={members.length}>
                  {sorted.map((member, at) => (
                    <MemberRow
                      key={member.user_id}
                      member={member}
                      rank={at + 1}
                      selected={member === selected}
                      onPress={press}
                    />
                  ))}
                </InTurn>
              </Column>
            </>
          ) : (
            <AdminEmpty>No matching members in this range.</AdminEmpty>
          )}
        </Unhurried>
      </Card>
      {selected && (
        // It opens below the whole list: whoever has pressed a row is led to it.
        <Outcome
          key={selected.user_id}
          spoken={authorName(selected.username)}
          stay={pressed !== selected.user_id}
        >
          <MemberDetail member={selected} />
        </Outcome>
      )}
    </>
  );
}

type GraphProps = { members: readonly VenueActivityMember[]; sort: MemberSort };

/**
 * The bars stop at twenty members and leave out those with a figure of zero, while the rows below
 * show every match. Under "plays", a member who only visited therefore has a row but no bar.
 */
function Graph({ members, sort }: GraphProps) {
  // The same figure that ranked the members sets the length of the bars, so they run from longest
  // to shortest. Time is in minutes and is written as a duration, 125 as "2h 5m"; the others are
  // plain counts.
  const { heading, figure } = memberOrders[sort];
  return (
    <AdminSubsection title={heading}>
      <RankBars
        rows={members.map((member) => ({
          label: authorName(member.username),
          value: figure(member),
          note: `${member.inferred_plays} plays · ${member.visits} visits`,
        }))}
        valueFormat={sort === "time" ? durationLabel : formatNumber}
      />
    </AdminSubsection>
  );
}
