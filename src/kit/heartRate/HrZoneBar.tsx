/*
 * Shows a session's time per heart-rate zone as a segmented bar with a legend. Both are built from
 * the same shares, in zone order and without empty zones, so segments and legend entries match. A
 * spoken sentence with the same percentages describes the whole.
 */
import { StyleSheet, View } from "react-native";
import { Dot } from "@/ui/Dot";
import { Column, Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { type ZoneSeconds, zoneShares } from "./heartRate";

type HrZoneBarProps = { zoneSeconds: ZoneSeconds | null | undefined };

/** How the time of a session splits over the heart-rate zones. */
export function HrZoneBar({ zoneSeconds }: HrZoneBarProps) {
  // Missing zones, or a total of zero, give an empty list, and then nothing is drawn.
  const shares = zoneShares(zoneSeconds);
  if (!shares.length) return null;
  // For 30 seconds in z1 and 90 in z3 this reads "Easy 25%, Mod. hard 75%". The segments take the
  // seconds themselves as flex, here 30 to 90, so their widths don't depend on the percentages.
  const sentence = shares.map(({ zone, percent }) => `${zone.label} ${percent}%`).join(", ");
  return (
    <Column gap="s" {...spoken(`Heart-rate zones: ${sentence}`)}>
      <View style={styles.bar}>
        {shares.map(({ zone, seconds }) => (
          <View key={zone.key} style={{ flex: seconds, backgroundColor: zone.color }} />
        ))}
      </View>
      <Row wrap style={styles.legend}>
        {shares.map(({ zone, percent }) => (
          <Row key={zone.key} gap="xs">
            <Dot color={zone.color} />
            <Txt kind="caption" color="textMuted">
              {zone.label}
            </Txt>
            <Txt kind="caption" weight="800" tabular>
              {percent}%
            </Txt>
          </Row>
        ))}
      </Row>
    </Column>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: "row",
    height: 14,
    borderRadius: radius.full,
    overflow: "hidden",
    backgroundColor: "rgba(255,255,255,0.06)",
  },
  legend: { columnGap: space.m, rowGap: space.xs },
});
