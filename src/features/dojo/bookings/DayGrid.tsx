/*
 * Draws a venue day as a scrolling grid of half hours, one lane for each cabinet, and handles the
 * taps on it. `press` offers to cancel an own booking, explains a refusal or toggles the
 * selection, and from the selection follow the free minutes, the block laid over the cells and the
 * BookingBar below. The cells derive from `day` alone, so a refreshed day renews them while the
 * tapped cell stays in state. The grid scrolls by itself to a fitting first row, and later to keep
 * the chosen block in sight.
 */
import { useMemo, useRef, useState } from "react";
import { type ScrollViewInstance, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { isSameId } from "@/api/address";
import type { BookingDay, CabinetBooking } from "@/api/records/bookings";
import type { VenueMachine } from "@/api/records/venue";
import { bookingDefaults } from "@/kit/venue/bookings";
import { minuteMs, parseServerTime } from "@/lib/time/instants";
import { rowStart, ukClock } from "@/lib/time/venueClock";
import { Dot } from "@/ui/Dot";
import { confirmAction, notify } from "@/ui/dialogs";
import { PageScroll } from "@/ui/PageScroll";
import { Column, Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { Unhurried } from "@/ui/Unhurried";
import { BookingBar } from "./BookingBar";
import {
  anotherTime,
  type BookingCells,
  type BookingSelection,
  bookingCells,
  cellKey,
  gridCabinetLabel,
  gridOf,
  selectionMinutes,
} from "./day";
import { GridCell, rowHeight } from "./GridCell";
import { openMembership } from "./openMembership";
import { useCancelBooking, useIsBooking } from "./queries";
import { viewerText } from "./refusals";

/**
 * The hours column together with the gap behind it: the style takes space.s off, and the row's gap
 * adds it again.
 */
const gutter = 46;

/** Half hours from top to bottom, cabinets from left to right. A tap on a free one begins a booking. */
export function DayGrid({ day }: { day: BookingDay }) {
  const [tapped, setTapped] = useState<BookingSelection>();
  // Kept apart from the tapped cell, so that a tap elsewhere keeps the length already chosen.
  const [length, setLength] = useState(90);
  const scroller = useRef<ScrollViewInstance>(null);
  // A ref and not state, because noting the first scroll must not draw the grid again.
  const hasScrolled = useRef(false);
  const { bottom } = useSafeAreaInsets();
  const cancel = useCancelBooking("Inside two hours of the start, so today's block is spent.");
  const isBooking = useIsBooking(day.day);
  const { start, rows } = gridOf(day);
  // By hand, or the compiler would make them anew with each choice.
  const cells = useMemo(() => bookingCells(day), [day]);
  const { machines = [], viewer, window, settings } = day;
  // Whoever has booked meanwhile on another phone, or has to pause, has nothing left to choose.
  const selection = viewer?.can_book ? tapped : undefined;
  // A cabinet that is gone from a refreshed day is not found, and the bar goes with it.
  const chosen = machines.find(({ id }) => isSameId(id, selection?.machineId));
  // 0 without a selection, or when nothing can be booked from the tapped cell. In the second case
  // the bar stays to say so, while the block over the cells is left out.
  const minutes = selection ? selectionMinutes(cells, selection, length) : 0;

  // Holds no more of the day than it needs: each answer has another clock, and would draw all cells anew.
  function press(cell: BookingSelection, own?: CabinetBooking) {
    // An own booking comes first, so that a member who may not book any more can still cancel. The
    // last branch compares cells by key, as two objects for the same cell need not be identical: a
    // second tap on the chosen cell clears it.
    if (own) askToCancel(own, { settings, window }, () => cancel.write(own));
    else if (!viewer?.can_book) explainRefusal({ viewer, window, day: day.day });
    else setTapped((now) => (now && cellKey(now) === cellKey(cell) ? undefined : cell));
  }

  function showFirst() {
    // The content can change its size more than once, and later changes must not pull the member
    // back. Without rows the note is not set, so the first scroll is still to come.
    if (hasScrolled.current || !rows) return;
    hasScrolled.current = true;
    // Measured by the time in the answer, so a phone with a wrong clock opens at the right row
    // too.
    const sinceStart = parseServerTime(day.now) - start;
    // Today opens at the running half hour: 95 minutes after the start is row 3. Other days open
    // at row 24, twelve hours after the start.
    const row = day.day === day.window?.today ? Math.floor(sinceStart / (30 * minuteMs)) : 24;
    // Before the first row the result is negative and becomes 0; after the last it becomes rows -
    // 1.
    const target = Math.min(Math.max(row, 0), rows - 1);
    // Leaves two rows in sight above the target: row 24 scrolls to 22 row heights, while row 1
    // would give -1 and is held at 0.
    scroller.current?.scrollTo({ y: Math.max(0, (target - 2) * rowHeight), animated: false });
  }

  // The row line at the lower edge of the block, at least one row below its start even when
  // nothing is free. Index 10 with 90 minutes gives 13, with 0 minutes 11. Without a selection it
  // is 0, which showChosen takes as nothing to show.
  const chosenEnd = selection ? selection.index + Math.max(minutes / 30, 1) : 0;
  function showChosen() {
    const view = scroller.current;
    if (!view || !chosenEnd) return;
    // How much of the block, with a small margin, lies below the visible part. If it ends at 600
    // in a view 350 high that is scrolled by 200, 50 are hidden and the view moves to 250. At 0 or
    // less it is already in sight.
    const hidden = chosenEnd * rowHeight + space.s - view.scrollTop - view.clientHeight;
    if (hidden > 0) view.scrollTo({ y: view.scrollTop + hidden, animated: true });
  }

  // With the bar open the scroll content needs only a small padding, as the bar covers the
  // device's inset itself; without it the inset is added here. Chosen comes after Lanes so that it
  // is painted over the cells.
  return (
    <Column fill rests={isBooking}>
      <Row align="flex-start" style={[styles.lanes, styles.heads]}>
        <View style={styles.gutter} />
        {machines.map(({ id, name }) => (
          <LaneHead
            key={id}
            label={gridCabinetLabel(name)}
            player={day.live?.find(({ machine_id }) => isSameId(machine_id, id))?.user?.username}
          />
        ))}
      </Row>
      <PageScroll
        ref={scroller}
        onContentSizeChange={showFirst}
        // The bar below takes its room from the grid, and what it is about must stay in sight.
        onLayout={showChosen}
        style={styles.scroller}
        contentContainerStyle={{ paddingBottom: chosen ? space.s : bottom + space.l }}
      >
        <Lanes machines={machines} start={start} rows={rows} cells={cells} onPress={press} />
        {selection && minutes > 0 && (
          <Chosen machines={machines} selection={selection} minutes={minutes} />
        )}
      </PageScroll>
      <Unhurried>
        {selection && chosen && (
          <BookingBar
            day={day}
            machine={chosen}
            start={rowStart(start, selection.index)}
            minutes={minutes}
            length={length}
            onLength={setLength}
            onBooked={() => setTapped(undefined)}
          />
        )}
      </Unhurried>
    </Column>
  );
}

type LanesProps = {
  machines: readonly VenueMachine[];
  /**
   * The instant of the first row, from which rowStart counts on.
   */
  start: number;
  rows: number;
  /**
   * Looked up by cabinet and row. A cell without an entry spreads nothing and gets only its place
   * and its handler.
   */
  cells: BookingCells;
  /**
   * `own` is what turns a tap into the question about cancelling.
   */
  onPress: (cell: BookingSelection, own?: CabinetBooking) => void;
};

/** Nothing of it depends on what is chosen, so a tap draws none of the hundred cells anew. */
const Lanes = ({ machines, start, rows, cells, onPress }: LanesProps) => (
  <Row align="flex-start" style={styles.lanes}>
    <Hours start={start} rows={rows} />
    {machines.map(({ id, name }) => (
      <View key={id} style={styles.lane}>
        {Array.from({ length: rows }, (_, index) => (
          <GridCell
            key={rowStart(start, index)}
            {...cells.get(cellKey({ machineId: id, index }))}
            machineId={id}
            index={index}
            begins={rowStart(start, index)}
            cabinet={gridCabinetLabel(name)}
            onPress={onPress}
          />
        ))}
      </View>
    ))}
  </Row>
);

type ChosenProps = Pick<LanesProps, "machines"> & { selection: BookingSelection; minutes: number };

/** Lies above the cells. The bar says the same in words. */
function Chosen({ machines, selection, minutes }: ChosenProps) {
  const { theme } = useTheme();
  // Rows have a fixed height, so index 4 with 60 minutes begins at 4 row heights and is 2 high.
  // The block lies in a copy of the lane layout, which leaves only the vertical place to work out.
  // GridCell has to draw with the same rowHeight, or block and cells drift apart.
  const place = { marginTop: selection.index * rowHeight, height: (minutes / 30) * rowHeight };
  const colors = { backgroundColor: theme.accentTint, borderColor: theme.accent };
  return (
    <Row align="flex-start" aria-hidden style={[styles.lanes, styles.above]}>
      <View style={styles.gutter} />
      {machines.map(({ id }) => (
        <View key={id} style={styles.lane}>
          {isSameId(id, selection.machineId) && (
            <View style={[styles.chosen, colors, place]}>
              <Txt
                kind="caption"
                weight="700"
                color="accent"
                numberOfLines={1}
                maxFontSizeMultiplier={1.3}
              >
                {`${minutes} min`}
              </Txt>
            </View>
          )}
        </View>
      ))}
    </Row>
  );
}

function askToCancel(
  booking: CabinetBooking,
  { settings, window }: Pick<BookingDay, "settings" | "window">,
  cancel: () => void,
) {
  // The venue's setting wins over the default, and a setting of 0 is kept.
  const freeMinutes = settings?.cancel_free_minutes ?? bookingDefaults.cancel_free_minutes;
  // With 120 free minutes, a start 119 minutes away is late and one exactly 120 away is not.
  const isLate = parseServerTime(booking.starts_at) - Date.now() < freeMinutes * minuteMs;
  confirmAction(
    "Cancel this booking?",
    isLate
      ? "It starts within two hours, so today's block will count as used."
      : anotherTime(booking.day, window?.today),
    cancel,
    { confirmLabel: "Cancel booking", destructive: true },
  );
}

function explainRefusal(day: Pick<BookingDay, "viewer" | "window" | "day">) {
  const text = viewerText(day);
  // This is the one reason answered with a way on, to the membership page. The others are only
  // told, with a fixed sentence where viewerText has none.
  if (day.viewer?.reason === "not_member") {
    confirmAction("Members only", text, openMembership, { confirmLabel: "See membership" });
  } else {
    notify("Not bookable", text || "Not bookable.");
  }
}

function LaneHead({ label, player }: { label: string; player?: string }) {
  return (
    <Column align="center" style={styles.lane}>
      <Txt kind="label" numberOfLines={1}>
        {label}
      </Txt>
      <Row gap="xs" style={styles.state}>
        {player && <Dot color="success" size={6} />}
        <Txt kind="caption" color="textDim" numberOfLines={1} style={styles.player}>
          {player ? `${player} playing` : "free now"}
        </Txt>
      </Row>
    </Column>
  );
}

/** The venue's clock. Where it is changed, an hour comes twice or not at all. */
function Hours({ start, rows }: { start: number; rows: number }) {
  // Keys are instants and not clock times, so an hour that comes twice has two rows with the same
  // label and different keys. Half hours keep an empty view of the same height, which holds the
  // labels level with the cells.
  return (
    <View style={styles.gutter} aria-hidden>
      {Array.from({ length: rows }, (_, index) => rowStart(start, index)).map((at) => (
        <View key={at} style={styles.hour}>
          {ukClock(at).endsWith(":00") && (
            <Txt kind="caption" color="textDim" tabular maxFontSizeMultiplier={1.2}>
              {ukClock(at)}
            </Txt>
          )}
        </View>
      ))}
    </View>
  );
}

/**
 * `above` lets touches through, so the cells under the block can still be tapped, the chosen one
 * to clear it. `lane` may shrink below its content, so a long name is cut and the lanes stay
 * equally wide under their heads.
 */
const styles = StyleSheet.create({
  lanes: { gap: space.s, paddingHorizontal: space.l },
  heads: { paddingVertical: space.s },
  gutter: { width: gutter - space.s },
  hour: { height: rowHeight },
  lane: { flex: 1, minWidth: 0 },
  state: { maxWidth: "100%" },
  player: { flexShrink: 1 },
  above: { ...StyleSheet.absoluteFill, pointerEvents: "none" },
  chosen: {
    paddingHorizontal: space.s,
    paddingVertical: space.xs,
    borderRadius: radius.s,
    borderWidth: 1,
  },
  scroller: { flex: 1 },
});
