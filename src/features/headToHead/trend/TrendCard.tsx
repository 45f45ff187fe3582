/*
 * Puts the trend chart together with its controls: the mode, the lines to draw and the range of
 * levels. All of that state lives in `trend`; the controls call its setters, and the chart gets
 * the points that lie within the range.
 */
import { t } from "@/i18n/texts";
import type { Person } from "@/kit/people/userSearch";
import { Card } from "@/ui/Card";
import { Row } from "@/ui/Row";
import { Segments } from "@/ui/Segments";
import { modes, type Sides } from "../comparison";
import { LevelPicker } from "../LevelPicker";
import { LegendItem } from "./LegendItem";
import { endingAt, pointsWithin, startingAt } from "./levelTrend";
import { TrendChart } from "./TrendChart";
import type { Trend } from "./useTrend";

type TrendCardProps = { trend: Trend; players: Sides<Person> };

/**
 * The buttons show only B, S and D, so the full mode goes into the accessibility label.
 */
const modeLetters = modes.map((mode) => ({
  value: mode,
  label: mode.charAt(0),
  accessibilityLabel: `Trend: ${mode}`,
}));

/** How both players do from level to level. */
export function TrendCard({ trend, players }: TrendCardProps) {
  const { points, range, setRange, mode, setMode, visibility, setVisibility } = trend;
  // Taken from all points, not just those in range, so that a narrowed range can be widened again.
  const levels = points.map(({ level }) => level);
  const shared = { visibility, setVisibility };
  // Without a range the chart gets an empty list and shows its own message. The pickers also need
  // at least two levels, as one leaves nothing to choose.
  return (
    <Card
      title={t("rival.perLevelTrend")}
      description={t("rival.legend")}
      right={<Segments fit options={modeLetters} value={mode} onChange={setMode} />}
    >
      <Row gap="s" align="stretch">
        <LegendItem side="a" player={players.a} {...shared} />
        <LegendItem side="b" player={players.b} {...shared} />
      </Row>
      <TrendChart data={range ? pointsWithin(points, range) : []} visibility={visibility} />
      {range && levels.length > 1 && (
        <>
          <LevelPicker
            label="From"
            levels={levels}
            value={range.min}
            onChange={(level) => setRange(startingAt(level, range))}
          />
          <LevelPicker
            label="To"
            levels={levels}
            value={range.max}
            onChange={(level) => setRange(endingAt(level, range))}
          />
        </>
      )}
    </Card>
  );
}
