/*
 * Draws one half hour of one cabinet in the booking grid and hands a press on it to whoever
 * renders the grid. The state of the slot comes in as optional props, and whether a cancellation
 * is on its way is asked by booking id. From both the cell works out if it can be pressed, what a
 * screen reader says and which styles lie on top of one another. The cells of one booking or block
 * stay separate elements and only look joined: the first carries the top edge and the holder, the
 * last the bottom edge.
 */
import { memo } from "react";
import { StyleSheet } from "react-native";
import type { Id } from "@/api/address";
import { fullImageUrl } from "@/api/images";
import type { BookingBlock, CabinetBooking } from "@/api/records/bookings";
import { ukClock } from "@/lib/time/venueClock";
import { Avatar } from "@/ui/Avatar";
import { Press } from "@/ui/Press";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { type BookingGridCell, type BookingSelection, holderName } from "./day";
import { useIsCancelling } from "./queries";

export const rowHeight = 30;

/**
 * The cell's own fields are partial, so a slot can be drawn from its place and time alone. `kind`
 * then falls back to free, which also makes the slot pressable.
 */
type GridCellProps = Partial<BookingGridCell> & {
  machineId: Id;
  index: number;
  begins: number;
  cabinet: string;
  onPress: (cell: BookingSelection, own?: CabinetBooking) => void;
};

/** There are a hundred, so a new answer draws only those anew that it changes: unchanged records keep their identity. */
export const GridCell = memo(function GridCell(props: GridCellProps) {
  const { kind = "free", booking, block, first, last, isNamed, machineId, index, begins } = props;
  const { cabinet, onPress } = props;
  const styles = useThemedStyles(makeStyles);
  const isGoing = useIsCancelling(booking?.id);
  // Set only while the member's own booking still stands as booked. Once it is checked in or being
  // cancelled this is undefined, and a booked cell then gets no `onPress` at all.
  const own = booking?.mine && booking.status === "booked" && !isGoing ? booking : undefined;
  const clock = ukClock(begins);
  const isSpan = !!booking || !!block;
  return (
    <Press
      label={`${cabinet} ${clock}, ${spokenState(kind, booking, block)}`}
      onPress={kind === "free" || own ? () => onPress({ machineId, index }, own) : undefined}
      style={[
        styles.cell,
        clock.endsWith(":00") && styles.hour,
        styles[kind],
        booking?.mine && styles.mine,
        isSpan && styles.span,
        first && styles.first,
        last && styles.last,
      ]}
    >
      {booking && first && <Holder booking={booking} isGoing={isGoing} />}
      {block && isNamed && <Words>{block.reason || "Not bookable"}</Words>}
    </Press>
  );
});

/**
 * The order matters: one's own booking is told before any name, a booking before a block, and the
 * bare `kind` is spoken only where there is neither. A block with the reason Cleaning reads "not
 * bookable: Cleaning".
 */
function spokenState(
  kind: BookingGridCell["kind"],
  booking: CabinetBooking | undefined,
  block: BookingBlock | undefined,
) {
  if (booking?.mine) return "your booking";
  if (booking) return booking.user?.username ? `booked by ${booking.user.username}` : "booked";
  if (block) return block.reason ? `not bookable: ${block.reason}` : "not bookable";
  return kind;
}

/**
 * Rendered in the first cell alone, so a booking of several half hours shows its name once. While
 * it is being cancelled, that word replaces both the name and the checked-in mark.
 */
function Holder({ booking, isGoing }: { booking: CabinetBooking; isGoing: boolean }) {
  const { mine, user, status } = booking;
  return (
    <>
      {fullImageUrl(user?.avatar) && <Avatar image={user?.avatar} size={16} />}
      <Words color={mine ? "accent" : "text"}>
        {isGoing
          ? "Cancelling…"
          : `${holderName(booking)}${status === "checked_in" ? " · in" : ""}`}
      </Words>
    </>
  );
}

type WordsProps = { color?: "accent" | "text" | "textMuted"; children: string };

/** The rows don't grow with the text. */
const Words = ({ color = "textMuted", children }: WordsProps) => (
  <Txt
    kind="caption"
    weight="700"
    color={color}
    numberOfLines={1}
    maxFontSizeMultiplier={1.3}
    style={{ flex: 1 }}
  >
    {children}
  </Txt>
);

/**
 * Later entries in the cell's style list win. A booking that starts at 14:00 gets the hairline of
 * `hour`, loses it to the 0 of `span`, and gets a top edge of 1 back from `first`. With `first`
 * before `span` that edge would vanish.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    cell: {
      height: rowHeight,
      flexDirection: "row",
      alignItems: "center",
      gap: space.xs,
      paddingHorizontal: space.s,
      borderColor: theme.border,
      overflow: "hidden",
    },
    hour: { borderTopWidth: StyleSheet.hairlineWidth },
    // The gap tells the half hours apart.
    free: { height: rowHeight - 1, marginBottom: 1, backgroundColor: theme.surfaceMuted },
    past: { opacity: 0.45 },
    booked: { backgroundColor: theme.card, borderColor: theme.borderStrong },
    blocked: { backgroundColor: theme.surface, opacity: 0.8 },
    mine: { backgroundColor: theme.accentTint, borderColor: theme.accent },
    // Several half hours read as one block.
    span: {
      height: rowHeight,
      marginBottom: 0,
      borderTopWidth: 0,
      borderLeftWidth: 1,
      borderRightWidth: 1,
    },
    first: {
      borderTopWidth: 1,
      borderTopLeftRadius: radius.s,
      borderTopRightRadius: radius.s,
    },
    last: {
      borderBottomWidth: 1,
      borderBottomLeftRadius: radius.s,
      borderBottomRightRadius: radius.s,
    },
  });
