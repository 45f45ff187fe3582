/*
 * Shows the bar for a chosen start on one cabinet: the time range, chips for the length and the
 * button that books. It keeps no choice of its own; the parent passes the length in, hears of a
 * new one through `onLength`, and gives an `onBooked` that is handed to the write. Range, button
 * and request all go by `minutes`, the free part of the chosen length.
 */
import { StyleSheet } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { BookingDay } from "@/api/records/bookings";
import type { VenueMachine } from "@/api/records/venue";
import { venueDayLabel } from "@/lib/time/dates";
import { minuteMs, toServerTime } from "@/lib/time/instants";
import { ukRange } from "@/lib/time/venueClock";
import { Button } from "@/ui/Button";
import { Chips } from "@/ui/Chips";
import { Column, Row } from "@/ui/Row";
import { Settled } from "@/ui/Settled";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { gridCabinetLabel } from "./day";
import { useBookCabinet } from "./queries";

/**
 * The chip shows the bare number, so the unit is spelled out for screen readers.
 */
const lengths = [30, 60, 90].map((value) => ({
  value,
  label: String(value),
  accessibilityLabel: `${value} minutes`,
  fill: true,
}));

type BookingBarProps = {
  day: BookingDay;
  machine: VenueMachine;
  /**
   * An instant in milliseconds, to which the length is added.
   */
  start: number;
  /** What is free of the chosen length. */
  minutes: number;
  /**
   * The length asked for. It marks the chip and is not what gets booked.
   */
  length: number;
  onLength: (length: number) => void;
  onBooked: () => void;
};

/** The chosen time: how long, and the button that books it. */
export function BookingBar(props: BookingBarProps) {
  const { day, machine, start, minutes, length, onLength, onBooked } = props;
  const { theme } = useTheme();
  // The bar sits at the lower edge, so the device's inset is added to its padding.
  const { bottom } = useSafeAreaInsets();
  const book = useBookCabinet(day);
  const cabinet = gridCabinetLabel(machine.name);
  // From 18:00 with 60 minutes this reads 18:00 to 19:00. With 0 minutes the ends fall together,
  // and the range is not used.
  const range = ukRange(start, start + minutes * minuteMs);
  return (
    <Settled
      style={[
        styles.bar,
        {
          backgroundColor: theme.card,
          borderColor: theme.borderStrong,
          paddingBottom: bottom + space.m,
        },
      ]}
    >
      <Row gap="m">
        <Column fill>
          <Txt kind="label">{`${cabinet} · ${venueDayLabel(day.day)}`}</Txt>
          <Txt kind="small" color={minutes ? "textMuted" : "danger"} tabular aria-live="polite">
            {minutes ? `${range} · ${minutes} min` : "Not enough free time from here"}
          </Txt>
        </Column>
        <Button
          label="Book"
          accessibilityLabel={minutes ? `Book ${cabinet} ${range}` : "Book"}
          disabled={!minutes}
          busy={book.isPending}
          onPress={() =>
            book.write(
              { machine_id: machine.id, starts_at: toServerTime(start), minutes },
              onBooked,
            )
          }
        />
      </Row>
      <Row gap="s">
        <Chips options={lengths} value={length} onChange={onLength} />
      </Row>
    </Settled>
  );
}

const styles = StyleSheet.create({
  bar: {
    gap: space.m,
    paddingHorizontal: space.l,
    paddingTop: space.m,
    borderTopWidth: 1,
  },
});
