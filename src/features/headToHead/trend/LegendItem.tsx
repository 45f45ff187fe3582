/*
 * Shows a player's avatar and name above two switches, one for the average line and one for the
 * rating line. The small drawing in each switch matches its line in the chart, solid or dashed,
 * and carries the same colour. Nothing is stored here: a press hands a new set of flags to
 * setVisibility, and the switches change once that comes back as `visibility`.
 */
import { StyleSheet, View } from "react-native";
import { PlayerAvatar } from "@/kit/people/PlayerAvatar";
import type { Person } from "@/kit/people/userSearch";
import { Press } from "@/ui/Press";
import { Row } from "@/ui/Row";
import { radius, space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import type { Side } from "../comparison";
import { useSideColors } from "../sides";
import type { Visibility } from "./levelTrend";

type LegendItemProps = {
  side: Side;
  player: Person;
  /**
   * Holds the flags of both players, not just this one's, so whatever goes to setVisibility must
   * be complete.
   */
  visibility: Visibility;
  setVisibility: (visibility: Visibility) => void;
};

/** One player's lines, which can be switched off and on. */
export function LegendItem({ side, player, visibility, setVisibility }: LegendItemProps) {
  const colors = useSideColors()[side];
  const styles = useThemedStyles(makeStyles);
  const name = player.username || "—";
  // `kind` does double duty: it picks the colour and forms the second half of the flag's name.
  // `spoken` is the longer wording for screen readers, since "Avg" alone says little.
  const toggles = [
    { kind: "avg", label: "Avg", spoken: "average score" },
    { kind: "rating", label: "Rating", spoken: "rating total" },
  ] as const;
  return (
    <View style={styles.box}>
      <Row gap="s">
        <PlayerAvatar username={player.username} image={player.avatar} size={20} />
        <Txt kind="small" weight="700" numberOfLines={1} style={styles.name}>
          {name}
        </Txt>
      </Row>
      <Row wrap>
        {toggles.map(({ kind, label, spoken }) => {
          // Side "a" with kind "rating" gives "a_rating". The `as const` keeps the exact names in
          // the type; as a plain string the key couldn't index the flags.
          const key = `${side}_${kind}` as const;
          const color = colors[kind];
          // Turning a switch copies the other three flags and reverses this one. When off, the
          // solid bar is left as an outline, while the dashes, too thin for one, fade instead.
          const isOn = visibility[key];
          return (
            <Press
              key={kind}
              role="switch"
              checked={isOn}
              label={`${name}, ${spoken}`}
              onPress={() => setVisibility({ ...visibility, [key]: !isOn })}
              style={styles.toggle}
            >
              {kind === "avg" ? (
                <View
                  style={[styles.solid, { borderColor: color }, isOn && { backgroundColor: color }]}
                />
              ) : (
                <Row gap="xs" style={!isOn && styles.off}>
                  <View style={[styles.dash, { backgroundColor: color }]} />
                  <View style={[styles.dash, { backgroundColor: color }]} />
                </Row>
              )}
              <Txt kind="small" color="textMuted" style={!isOn && styles.off}>
                {label}
              </Txt>
            </Press>
          );
        })}
      </Row>
    </View>
  );
}

/**
 * A function of the theme because the box takes its border and background from it.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    box: {
      flex: 1,
      minWidth: 0,
      paddingHorizontal: space.s,
      paddingTop: space.s,
      borderRadius: radius.m,
      borderWidth: 1,
      borderColor: theme.border,
      backgroundColor: theme.surfaceMuted,
    },
    name: { flex: 1 },
    toggle: {
      flexDirection: "row",
      alignItems: "center",
      gap: space.xs,
      minHeight: touchSize,
      paddingRight: space.m,
    },
    solid: { width: 14, height: 4, borderRadius: 2, borderWidth: 1 },
    dash: { width: 5, height: 2 },
    off: { opacity: 0.4 },
  });
