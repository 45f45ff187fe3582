/*
 * Draws one player's line on a level leaderboard, with rank, picture, name, cleared charts,
 * average score and grade. The two flags go through rowLook, which decides the tag and the
 * colours, and the theme supplies whatever colour it leaves out. The row keeps no state of its
 * own, and PersonRow receives both the person and onLeave.
 */
import { StyleSheet, useWindowDimensions, View } from "react-native";
import type { LevelLeaderboardEntry } from "@/api/records/standings";
import { GradeChip } from "@/kit/grade/GradeChip";
import { PersonRow } from "@/kit/people/PersonRow";
import { fmtNum } from "@/lib/figures";
import { plural } from "@/lib/labels";
import { readWhole } from "@/lib/numbers";
import { inkOf } from "@/ui/colors";
import { Column } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { medalColor, rowLook } from "./levelBoard";

type BoardRowProps = {
  entry: LevelLeaderboardEntry;
  isViewer: boolean;
  /** Belongs to the player whose profile is open. */
  isProfile: boolean;
  onLeave: () => void;
};

export function BoardRow({ entry, isViewer, isProfile, onLeave }: BoardRowProps) {
  const { user_id, username, avatar, rank, avg_score, grade } = entry;
  const { theme } = useTheme();
  // The rank's minimum width grows with the system's text size, 24 at a scale of 1 and 36 at 1.5,
  // so that names stay lined up when ranks differ in digits.
  const { fontScale } = useWindowDimensions();
  // An ordinary player gets an empty look, so all three are undefined: no tag follows the name and
  // both colours fall back to the theme.
  const { tag, border, fill } = rowLook(isViewer, isProfile);
  const look = { borderColor: border ?? theme.border, backgroundColor: fill ?? theme.card };
  // The count is made a whole number before it is compared and put in words. Unless it is above 0,
  // the line under the name is left out.
  const charts = readWhole(entry.chart_count);
  return (
    <View style={[styles.row, look]}>
      <PersonRow
        person={{ id: user_id, username, avatar }}
        size={28}
        gap="s"
        left={
          <Txt
            kind="label"
            weight="800"
            align="center"
            tabular
            color={inkOf(theme, medalColor(rank))}
            style={{ minWidth: 24 * fontScale }}
          >
            {rank}
          </Txt>
        }
        name={
          <>
            {username}
            {tag && <Txt kind="label" color={tag === "you" ? "accent" : "sky"}>{` (${tag})`}</Txt>}
          </>
        }
        line={charts > 0 ? `${plural(charts, "chart")} cleared` : undefined}
        right={
          <Column align="flex-end" gap="xxs">
            <Txt kind="label" tabular>
              {fmtNum(avg_score, 0)}
            </Txt>
            <GradeChip grade={grade} score={avg_score} size="xs" />
          </Column>
        }
        onLeave={onLeave}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    borderWidth: 1,
    borderRadius: radius.m,
    paddingHorizontal: space.s,
    paddingVertical: space.xxs,
  },
});
