/*
 * Shows the figures of a played day as six tiles, three to a row, each with a main value and a
 * smaller line below it. Values that can be absent are replaced here by a dash or a few words, so
 * a tile keeps its place in the grid whatever was sent. `accuracyChange` supplies both the line
 * below the accuracy and the decision whether to colour it.
 */
import type { DayActual } from "@/api/records/trainingPlans";
import { fmtInt, fmtMinutes } from "@/kit/plan/vocabulary";
import { readNumber } from "@/lib/numbers";
import { inkOf } from "@/ui/colors";
import { StatGrid } from "@/ui/StatGrid";
import { StatTile } from "@/ui/StatTile";
import { useTheme } from "@/ui/theme";
import { accuracyChange } from "../day";

/** A figure as it was sent, or a dash: without any heart rate or calories the service may send 0. */
const orDash = (value: unknown) => (readNumber(value) > 0 ? String(value) : "—");

/**
 * A source that is missing or not listed here finds no entry, and the calorie tile then asks for
 * the player's weight.
 */
const calorieSources = new Map([
  ["watch", "Apple Watch"],
  ["estimate", "estimate"],
]);

export function PlayedFigures({ actual }: { actual: DayActual }) {
  const { theme } = useTheme();
  // Accuracy is tested against null and not with `orDash`, so a real 0 reads "0%". A peak heart
  // rate of 0 counts as no reading.
  const { accuracy, hr_peak } = actual;
  // Undefined unless both the early and the late accuracy are usable; the tile then says "perfect
  // + great" in its usual colour. From 96.3 to 88.2 it says "-8.1 late vs early" and is coloured,
  // whereas a fall of exactly 8 points is not.
  const change = accuracyChange(actual);
  return (
    <StatGrid>
      <StatTile
        perRow={3}
        label="Plays"
        value={fmtInt(actual.plays)}
        sub={`${fmtInt(actual.clears)} clears`}
      />
      <StatTile
        perRow={3}
        label="Time"
        value={fmtMinutes(actual.minutes_elapsed)}
        sub={`${fmtMinutes(actual.minutes_active)} on the pad`}
      />
      <StatTile
        perRow={3}
        label="Load"
        value={fmtInt(actual.load)}
        sub={`top clear ${orDash(actual.top_level_cleared)}`}
      />
      <StatTile
        perRow={3}
        label="Heart rate"
        value={orDash(actual.hr_avg)}
        sub={readNumber(hr_peak) > 0 ? `peak ${hr_peak}` : "no Watch data"}
      />
      <StatTile
        perRow={3}
        label="Calories"
        value={orDash(actual.calories)}
        sub={calorieSources.get(actual.calories_source ?? "") ?? "add weight to estimate"}
      />
      <StatTile
        perRow={3}
        label="Accuracy"
        value={accuracy == null ? "—" : `${accuracy}%`}
        sub={change?.text ?? "perfect + great"}
        color={change?.isTiring ? inkOf(theme, "#fb923c") : undefined}
      />
    </StatGrid>
  );
}
