/*
 * Lays out one team as a row of cells: its members, each marked as ready or already fielded,
 * followed by the places still open. When the line-up is hidden, no member is drawn and the whole
 * team size is filled with sealed cells instead. The side's colour marks the border, the team code
 * and the fielded members.
 */
import { StyleSheet, View } from "react-native";
import type { TeamBattleMember } from "@/api/records/teamBattle";
import { clamp } from "@/lib/numbers";
import { Card } from "@/ui/Card";
import { Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { useTheme, useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { starredName } from "./battle";
import { PlayerPortrait } from "./PlayerPortrait";
import { inkOfSide, type Side } from "./sides";

type RosterStripProps = { side: Side; teamSize: number; hidden?: boolean };

/** Who is on a team, and who can still enter the set in play. */
export function RosterStrip({ side, teamSize, hidden }: RosterStripProps) {
  const { theme } = useTheme();
  const styles = useThemedStyles(makeStyles);
  const { members } = side.team;
  const ink = inkOfSide(theme, side, side.color);
  // A missing size counts as 0, and no more than 12 places are planned for.
  const size = clamp(teamSize || 0, 0, 12);
  // A team of 5 with 3 members leaves 2 open cells. While hidden, all 5 are drawn, so the strip
  // doesn't give away how many have joined. With 6 members the result is -1, which is raised to 0
  // before the cells are made, and all 6 members still show.
  const open = hidden ? size : size - members.length;
  // This count is not shown for a hidden line-up, where a fixed text takes its place.
  const available = members.filter(({ used }) => !used).length;
  return (
    <Card style={[styles.strip, { borderColor: side.color }]}>
      <Row justify="space-between" gap="s">
        <Txt kind="label" weight="900" color={ink}>
          {side.code}
        </Txt>
        <Txt kind="caption" color="textMuted">
          {hidden ? "LINE-UP SEALED" : `${available} available`}
        </Txt>
      </Row>
      <Row gap="xs" wrap align="stretch">
        {!hidden && members.map((member) => <Cell key={member.id} member={member} ink={ink} />)}
        {Array.from({ length: Math.max(0, open) }, (_, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the cells have nothing but their place
          <View key={`open ${place}`} style={[styles.cell, styles.empty]}>
            {!!hidden && (
              <Txt kind="title" color={ink}>
                ?
              </Txt>
            )}
            <Txt kind="caption" color="textDim" align="center">
              {hidden ? "SEALED" : "OPEN SLOT"}
            </Txt>
          </View>
        ))}
      </Row>
    </Card>
  );
}

/**
 * The cell is read out as one phrase, such as "Ana, captain, ready". The full name is used there,
 * while the visible line takes the shorter form from starredName.
 */
function Cell({ member, ink }: { member: TeamBattleMember; ink: `#${string}` }) {
  const styles = useThemedStyles(makeStyles);
  const { name, used, is_captain } = member;
  // For anyone but the captain the middle entry is falsy and is filtered out before joining, so no
  // stray comma is spoken.
  const words = [name, is_captain && "captain", used ? "fielded" : "ready"];
  return (
    <View {...spoken(words.filter(Boolean).join(", "))} style={[styles.cell, used && styles.used]}>
      <PlayerPortrait player={member} size={34} />
      <Txt kind="caption" numberOfLines={1} align="center">
        {starredName(member)}
      </Txt>
      <Txt kind="caption" weight="800" color={used ? ink : "success"}>
        {used ? "FIELDED" : "READY"}
      </Txt>
    </View>
  );
}

/**
 * Each cell starts from a width of 64 and grows, so the cells of a wrapped row share its full
 * width.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    strip: {
      gap: space.s,
    },
    cell: {
      flexGrow: 1,
      flexBasis: 64,
      alignItems: "center",
      justifyContent: "center",
      gap: space.xxs,
      paddingVertical: space.xs,
    },
    used: { opacity: 0.6 },
    empty: {
      borderRadius: radius.s,
      borderWidth: 1,
      borderStyle: "dashed",
      borderColor: theme.borderStrong,
    },
  });
