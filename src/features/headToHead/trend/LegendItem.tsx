import { StyleSheet, View } from "react-native";
import { PlayerAvatar } from "@/kit/people/PlayerAvatar";
import type { Person } from "@/kit/people/userSearch";
import { Press } from "@/ui/Press";
import { Row } from "@/ui/Row";
import { radius, space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import type { SideColors } from "../sides";
import type { Visibility } from "./levelTrend";

type LegendItemProps = {
  player: Person;
  avgKey: keyof Visibility;
  ratingKey: keyof Visibility;
  visibility: Visibility;
  setVisibility: (visibility: Visibility) => void;
  colors: SideColors;
};

/** One player's lines, which can be switched off and on. */
export function LegendItem(props: LegendItemProps) {
  const { player, avgKey, ratingKey, visibility, setVisibility, colors } = props;
  const styles = useThemedStyles(makeStyles);
  const name = player.username || "—";
  const toggles = [
    { key: avgKey, label: "Avg", spoken: "average score", color: colors.avg },
    { key: ratingKey, label: "Rating", spoken: "rating total", color: colors.rating },
  ];
  return (
    <View style={styles.box}>
      <Row gap="s">
        <PlayerAvatar username={player.username} image={player.avatar} size={20} />
        <Txt kind="small" weight="700" numberOfLines={1} style={styles.name}>
          {name}
        </Txt>
      </Row>
      <Row wrap>
        {toggles.map(({ key, label, spoken, color }) => {
          const isOn = visibility[key];
          return (
            <Press
              key={key}
              role="switch"
              checked={isOn}
              label={`${name}, ${spoken}`}
              onPress={() => setVisibility({ ...visibility, [key]: !isOn })}
              style={styles.toggle}
            >
              {key === avgKey ? (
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
