/*
 * Sets up to three placings side by side, each on a card with its rank, avatar, name and title.
 * The position on the podium follows the order of the list, but the medal and the larger
 * champion's card follow the rank stored in the placing. The two agree as long as the list comes
 * sorted.
 */
import { StyleSheet, View } from "react-native";
import type { TournamentPlacing } from "@/api/records/tournaments";
import { Avatar } from "@/ui/Avatar";
import { Card } from "@/ui/Card";
import { colorOf } from "@/ui/colors";
import { Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme, useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

type PodiumProps = {
  /** Best first. */
  placings: readonly TournamentPlacing[];
  onPlayerPress: (placing: TournamentPlacing) => void;
};

/** The first three, the champion in the middle. */
export function Podium({ placings: [first, second, third], onPlayerPress }: PodiumProps) {
  // Aligned at the bottom, so the taller card of the champion rises above its neighbours.
  return (
    <Row gap="s" align="flex-end">
      <Place placing={second} onPress={onPlayerPress} />
      <Place placing={first} onPress={onPlayerPress} />
      <Place placing={third} onPress={onPlayerPress} />
    </Row>
  );
}

/**
 * The placing is optional because a list of fewer than three leaves places open.
 */
type PlaceProps = { placing?: TournamentPlacing; onPress: PodiumProps["onPlayerPress"] };

function Place({ placing, onPress }: PlaceProps) {
  const { theme } = useTheme();
  const styles = useThemedStyles(makeStyles);
  // An open place still takes its share of the width. With a single placing, the champion stays in
  // the middle between two blanks.
  if (!placing) return <View style={styles.empty} />;
  const { rank, name, avatar, skill_title } = placing;
  const isChampion = rank === 1;
  // Any rank but 1 and 2 gets bronze. Ranks of 1, 1 and 3 would give two golds and a bronze.
  const medal = isChampion ? "gold" : rank === 2 ? "silver" : "bronze";
  // Empty parts drop out of the label, so a second place without a title is read as "Place 2, Jo".
  return (
    <Card
      padded={false}
      label={[`Place ${rank}`, name, skill_title].filter(Boolean).join(", ")}
      onPress={() => onPress(placing)}
      style={[styles.place, isChampion && styles.champion]}
    >
      <View style={[styles.ring, { borderColor: colorOf(theme, medal) }]}>
        <Txt kind="heading" weight="900" color={medal} tabular maxFontSizeMultiplier={1.4}>
          {rank}
        </Txt>
      </View>
      <Avatar image={avatar} letterOf={name || "?"} size={isChampion ? 72 : 52} />
      <Txt kind={isChampion ? "heading" : "label"} align="center" numberOfLines={1}>
        {name}
      </Txt>
      {skill_title !== "" && (
        <Txt kind="caption" color="textMuted" align="center" numberOfLines={1}>
          {skill_title}
        </Txt>
      )}
    </Card>
  );
}

/**
 * The champion's style comes after that of a place and overrides its flex and vertical padding.
 * With 1.25 against 1 and 1, the middle card gets about 38% of the width left by the gaps. The
 * minimum width of 0 lets a card shrink below its content, so a long name is cut off and doesn't
 * push the others aside.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    empty: { flex: 1 },
    place: {
      flex: 1,
      minWidth: 0,
      alignItems: "center",
      gap: space.s,
      paddingHorizontal: space.xs,
      paddingVertical: space.m,
    },
    champion: {
      flex: 1.25,
      paddingVertical: space.xl,
      borderColor: theme.gold,
      backgroundColor: theme.accentTint,
    },
    ring: {
      width: 36,
      height: 36,
      alignItems: "center",
      justifyContent: "center",
      borderRadius: radius.full,
      borderWidth: 2,
    },
  });
