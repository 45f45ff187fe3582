/*
 * Draws a week's status as a small pill, green with a dot while the week is running and grey
 * otherwise. Only "active" is given another name, which the caller may choose; other statuses are
 * shown as they come, in capitals.
 */
import { StyleSheet, View } from "react-native";
import { markOf } from "@/ui/colors";
import { Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";

type WeekStatusProps = {
  status: string;
  /** What a running week is called. */
  liveLabel?: string;
};

/** "LIVE", "FINALIZED" */
export function WeekStatus({ status, liveLabel = "LIVE" }: WeekStatusProps) {
  const { theme } = useTheme();
  const isLive = status === "active";
  // One mark yields both colours, so border, dot and text share the ink and the ground is its
  // tint.
  const { ink, tint } = markOf(theme, isLive ? "emerald" : "#94a3b8");
  return (
    <Row gap="xs" style={[styles.status, { borderColor: ink, backgroundColor: tint }]}>
      {isLive && <View style={[styles.dot, { backgroundColor: ink }]} />}
      <Txt kind="eyebrow" color={ink}>
        {isLive ? liveLabel : status.toUpperCase()}
      </Txt>
    </Row>
  );
}

const styles = StyleSheet.create({
  status: {
    paddingHorizontal: space.s,
    paddingVertical: space.xxs,
    borderRadius: radius.full,
    borderWidth: 1,
  },
  dot: { width: 6, height: 6, borderRadius: radius.full },
});
