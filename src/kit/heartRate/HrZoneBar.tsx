import { StyleSheet, Text, View } from "react-native";
import { Dot } from "@/ui/Dot";
import { Column, Row } from "@/ui/Row";
import { spoken } from "@/ui/spoken";
import { type ZoneSeconds, zoneShares } from "./heartRate";

type HrZoneBarProps = {
  zoneSeconds: ZoneSeconds | null | undefined;
  /** The defaults suit the dark cards. */
  labelColor?: string;
  valueColor?: string;
};

/** How the time of a session splits over the heart-rate zones. */
export function HrZoneBar(props: HrZoneBarProps) {
  const { zoneSeconds, labelColor = "rgba(255,255,255,0.6)", valueColor = "#fff" } = props;
  const shares = zoneShares(zoneSeconds);
  if (!shares.length) return null;
  const sentence = shares.map(({ zone, percent }) => `${zone.label} ${percent}%`).join(", ");
  return (
    <Column gap="s" {...spoken(`Heart-rate zones: ${sentence}`)}>
      <View style={styles.bar}>
        {shares.map(({ zone, seconds }) => (
          <View key={zone.key} style={{ flex: seconds, backgroundColor: zone.color }} />
        ))}
      </View>
      <View style={styles.legend}>
        {shares.map(({ zone, percent }) => (
          <Row key={zone.key} gap="xs">
            <Dot color={zone.color} />
            <Text style={[styles.label, { color: labelColor }]}>{zone.label}</Text>
            <Text style={[styles.value, { color: valueColor }]}>{percent}%</Text>
          </Row>
        ))}
      </View>
    </Column>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: "row",
    height: 14,
    borderRadius: 7,
    overflow: "hidden",
    backgroundColor: "rgba(255,255,255,0.06)",
  },
  legend: { flexDirection: "row", flexWrap: "wrap", columnGap: 10, rowGap: 4 },
  label: { fontSize: 10, fontWeight: "700" },
  value: { fontSize: 10, fontWeight: "900", fontVariant: ["tabular-nums"] },
});
