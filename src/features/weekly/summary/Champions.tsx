/*
 * Shows three short rankings of weekly wins side by side in one card. Each column receives its
 * rows from `wins`, cuts them to the first three with `ranked`, and draws a small pressable entry
 * for each. If `wins` or one of its lists is missing, the columns concerned show a dash and the
 * layout stays as it is.
 */
import { StyleSheet } from "react-native";
import type {
  WeeklyChallengeAllTimeSummary,
  WeeklyChallengeLeaderRow,
} from "@/api/records/weeklyChallenges";
import { PlayerAvatar } from "@/kit/people/PlayerAvatar";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Card } from "@/ui/Card";
import { inkOf, inks } from "@/ui/colors";
import { Press } from "@/ui/Press";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column, Row } from "@/ui/Row";
import { space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { Rank } from "./Rank";
import { ranked } from "./rankings";

/** Who has won the most weeks: overall, in singles and in doubles. */
export const Champions = ({ wins }: Pick<WeeklyChallengeAllTimeSummary, "wins">) => (
  <Card padded={false}>
    <Row gap="m" pad="m" align="flex-start">
      <WinsColumn label="Overall" color={inks.amber} rows={wins?.overall} />
      <WinsColumn label="Singles" color="#fb7185" rows={wins?.singles} />
      <WinsColumn label="Doubles" color={inks.emerald} rows={wins?.doubles} />
    </Row>
  </Card>
);

type WinsColumnProps = {
  label: string;
  /**
   * The type only demands a leading "#". The colour passes through inkOf with the current theme
   * before it is used for text.
   */
  color: `#${string}`;
  /**
   * Undefined, null and an empty list all end in the dash, as only a length above 0 counts as
   * rows.
   */
  rows?: readonly WeeklyChallengeLeaderRow[] | null;
};

/**
 * The rank is the key, not the player, so `ranked` must give each of its rows a different rank. A
 * boundary around each entry keeps one broken row from emptying the column.
 */
function WinsColumn({ label, color, rows }: WinsColumnProps) {
  const { theme } = useTheme();
  return (
    <Column fill gap="xs">
      <Txt kind="eyebrow" color={inkOf(theme, color)}>
        {label.toUpperCase()}
      </Txt>
      {rows?.length ? (
        ranked(rows, 3).map(({ rank, row }) => (
          <QuietBoundary key={rank}>
            <Champion rank={rank} row={row} />
          </QuietBoundary>
        ))
      ) : (
        <Txt color="textDim">—</Txt>
      )}
    </Column>
  );
}

function Champion({ rank, row }: { rank: number; row: WeeklyChallengeLeaderRow }) {
  // Only the name can open a profile; without it the entry stays visible but pressing it does
  // nothing. `value` is the number of wins and is shown unformatted.
  const { username, avatar, value } = row;
  return (
    <Press
      role="link"
      onPress={username ? () => openPath(links.profile({ name: username })) : undefined}
      style={styles.champion}
    >
      <Row gap="xs">
        <Rank rank={rank} kind="caption" style={null} />
        <PlayerAvatar username={username} image={avatar} size={18} />
        <Txt kind="caption" weight="800" align="right" tabular style={{ flex: 1 }}>
          {value}
        </Txt>
      </Row>
      <Txt kind="caption" weight="600" numberOfLines={1}>
        {username}
      </Txt>
    </Press>
  );
}

const styles = StyleSheet.create({
  // The name has a line of its own: beside the rest there is room for a few letters only.
  champion: { justifyContent: "center", minHeight: touchSize, gap: space.xxs },
});
