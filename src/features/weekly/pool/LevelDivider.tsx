/*
 * Separates the levels of the pool with a heading, the number of charts and a line across the rest
 * of the row. The viewer's progress follows only if it is known; 0 counts as known and is shown.
 */
import { View } from "react-native";
import { plural } from "@/lib/labels";
import type { Color } from "@/ui/colors";
import { Row } from "@/ui/Row";
import { Rule } from "@/ui/Rule";
import { described } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";

type LevelDividerProps = {
  level: string;
  count: number;
  /** How many of them the viewer has played, if that is known. */
  played?: number;
  isCoop: boolean;
};

/**
 * Of 5 charts, 5 played is green, 2 is amber and 0 is dim. Equality is tested first, so 0 of 0 is
 * green.
 */
const playedColor = (played: number, count: number): Color =>
  played === count ? "emerald" : played > 0 ? "amber" : "textDim";

export const LevelDivider = ({ level, count, played, isCoop }: LevelDividerProps) => (
  <Row gap="s">
    <Txt kind="heading" weight="800" role="heading">
      {isCoop ? `Co-Op (${level}P)` : `Lv. ${level}`}
    </Txt>
    <Txt kind="small" color="textMuted">
      {plural(count, "chart")}
    </Txt>
    <View style={{ flex: 1 }}>
      <Rule />
    </View>
    {played !== undefined && (
      <Txt
        kind="label"
        weight="800"
        tabular
        color={playedColor(played, count)}
        {...described(`${played} of ${count} played`)}
      >
        {played}/{count}
      </Txt>
    )}
  </Row>
);
