/*
 * Lists the day's plays under two sets of chips, one to filter and one to sort. Plays go through
 * timelineOf, which adds the worth and the fail mark, and then through arrange, which applies both
 * choices. The counts on the chips come from all entries and not from those shown, so they hold
 * still while the filter changes.
 */
import { useMemo, useState } from "react";
import type { PlayerDay } from "@/api/records/explore";
import { plural } from "@/lib/labels";
import { Card } from "@/ui/Card";
import { Chips } from "@/ui/Chips";
import { InTurn } from "@/ui/InTurn";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { arrange, type PlayFilter, type PlaySort, timelineOf } from "../rules";
import { PlayRow } from "./PlayRow";

const sorts: readonly { value: PlaySort; label: string }[] = [
  { value: "time", label: "Time" },
  { value: "level", label: "Level" },
  { value: "pumbility", label: "Pumbility" },
];

/** Every play of the day. */
export function PlayTimeline({ day: { plays = [] } }: { day: PlayerDay }) {
  // The list opens without the fails, so a day of nothing but fails first says that it has no
  // passes.
  const [filter, setFilter] = useState<PlayFilter>("passes");
  const [sort, setSort] = useState<PlaySort>("time");
  // Keeps the entries the same across changes of filter and sort, which lets the memoized rows
  // skip drawing.
  const entries = useMemo(() => timelineOf(plays), [plays]);
  // Passes are whatever isn't a fail: 40 entries with 2 fails give 38, 40 and 2 on the chips.
  const fails = entries.filter(({ isFail }) => isFail).length;
  const filters: readonly { value: PlayFilter; label: string }[] = [
    { value: "passes", label: `Passes · ${entries.length - fails}` },
    { value: "all", label: `All · ${entries.length}` },
    { value: "fails", label: `Fails · ${fails}` },
  ];
  // InTurn is keyed by the filter, so a new filter mounts it afresh, while a new sort keeps it and
  // moves the rows by their play ids.
  const shown = arrange(entries, filter, sort);
  return (
    <Card>
      <Txt kind="eyebrow" color="accent" role="heading">
        {plural(entries.length, "play").toUpperCase()}
      </Txt>
      <Row wrap gap="s">
        <Chips options={filters} value={filter} onChange={setFilter} />
      </Row>
      <Row wrap gap="s">
        <Txt kind="eyebrow" color="textDim">
          SORT
        </Txt>
        <Chips options={sorts} value={sort} onChange={setSort} />
      </Row>
      {shown.length > 0 ? (
        <Column>
          <InTurn key={filter} first={10}>
            {shown.map(({ play, pumbility }) => (
              <PlayRow key={play.id} play={play} pumbility={pumbility} />
            ))}
          </InTurn>
        </Column>
      ) : (
        <Txt kind="small" color="textDim">
          {`No ${filter === "fails" ? "fails" : "passes"} this day.`}
        </Txt>
      )}
    </Card>
  );
}
