/*
 * Shows the competitive levels for singles and doubles as tinted badges side by side, with a note
 * next to them. Each badge decides for itself whether it has anything to show, so a player with a
 * level in one mode gets one badge. The note is drawn from singles alone and hangs on that record
 * being there, not on its level.
 */
import { View } from "react-native";
import type { ChartModeKey, CompetitiveLevel } from "@/api/records/trainingPlans";
import { levelTag, MODE_COLORS } from "@/kit/plan/vocabulary";
import { markOf, thin } from "@/ui/colors";
import { rowWords } from "@/ui/ItemRow";
import { Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { levelNote } from "./words";

type CompetitiveLineProps = { levels: Partial<Record<ChartModeKey, CompetitiveLevel>> };

/** The level that the bands count from, in each mode. */
export const CompetitiveLine = ({ levels }: CompetitiveLineProps) => (
  <Row gap="m" wrap>
    <Row gap="s">
      <Level mode="single" of={levels.single} />
      <Level mode="double" of={levels.double} />
    </Row>
    {levels.single && (
      <Txt kind="small" color="textMuted" style={{ ...rowWords, flexBasis: 130 }}>
        {levelNote(levels.single)}
      </Txt>
    )}
  </Row>
);

function Level({ mode, of }: { mode: ChartModeKey; of?: CompetitiveLevel }) {
  const { theme } = useTheme();
  // A level of 0 counts as none, just like a missing record.
  if (!of?.level) return null;
  const { ink, tint } = markOf(theme, MODE_COLORS[mode]);
  const tag = levelTag(mode, of.level);
  // The spoken text puts the tag and the caption together as one phrase, in place of two separate
  // scraps of text.
  return (
    <View
      {...spoken(`${tag}, competitive`)}
      style={{
        alignItems: "center",
        paddingHorizontal: space.m,
        paddingVertical: space.xs,
        borderRadius: radius.m,
        borderWidth: 1,
        borderColor: thin(ink, 0.5),
        backgroundColor: tint,
      }}
    >
      <Txt kind="title" color={ink} tabular>
        {tag}
      </Txt>
      <Txt kind="caption" color="textMuted">
        COMPETITIVE
      </Txt>
    </View>
  );
}
