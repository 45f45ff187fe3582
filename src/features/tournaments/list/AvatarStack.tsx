/*
 * Shows up to four overlapping pictures, a "+N" bubble for the players beyond them and a line with
 * the full count. Pictures come from the items and the count from the total, which may disagree,
 * so the larger of the two numbers is used.
 */
import { StyleSheet, View } from "react-native";
import { plural } from "@/lib/labels";
import { Avatar } from "@/ui/Avatar";
import { Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";

type AvatarStackProps = {
  items: readonly { name?: string | null; avatar?: string | null }[];
  /** How many there are, which may be more than are given. */
  total: number;
};

/**
 * With 10 players and enough items, four pictures are shown and the bubble says "+6".
 */
const most = 4;
const size = 24;
const border = 2;

/** The first few players, one half behind the other, and how many there are. */
export function AvatarStack({ items, total }: AvatarStackProps) {
  const { theme } = useTheme();
  const shown = items.slice(0, most);
  // A total below the number of pictures, such as 0 with four shown, would contradict what is
  // seen, so it is raised to 4.
  const count = Math.max(shown.length, total);
  if (count === 0) return null;
  // Ring and background take the colour of the card, so the overlapping pictures look cut apart
  // from each other.
  const ring = { borderColor: theme.card, backgroundColor: theme.card };
  return (
    <Row>
      {shown.map(({ name, avatar }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: they have nothing of their own to be known by
        <View aria-hidden key={index} style={[styles.ring, index > 0 && styles.overlap, ring]}>
          <Avatar image={avatar} letterOf={name?.trim() || "?"} size={size} />
        </View>
      ))}
      {count > shown.length && (
        <View aria-hidden style={[styles.ring, shown.length > 0 && styles.overlap, ring]}>
          <View style={[styles.more, { backgroundColor: theme.surfaceMuted }]}>
            <Txt kind="caption" weight="800" color="textMuted" tabular>
              {`+${count - shown.length}`}
            </Txt>
          </View>
        </View>
      )}
      <Txt kind="small" color="textMuted" tabular style={styles.count}>
        {plural(count, "player")}
      </Txt>
    </Row>
  );
}

/**
 * The overlap is the rounded 7 of 24 * 0.3 plus the border of 2, so each later circle moves 9 to
 * the left. The first has no margin, or it would stick out of the row.
 */
const styles = StyleSheet.create({
  ring: { borderWidth: border, borderRadius: radius.full },
  overlap: { marginLeft: -Math.round(size * 0.3) - border },
  more: {
    minWidth: size,
    height: size,
    paddingHorizontal: space.xs,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.full,
  },
  count: { marginLeft: space.s },
});
