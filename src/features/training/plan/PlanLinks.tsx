/*
 * Draws a row of equally wide tiles that lead to the plan's other pages. They come from a fixed
 * list, whose paths are built once when the module loads, since they depend on neither the player
 * nor the plan.
 */
import { StyleSheet } from "react-native";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Card } from "@/ui/Card";
import type { IconName } from "@/ui/glyphs";
import { IconSymbol } from "@/ui/IconSymbol";
import { Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";

/**
 * The title also serves as the React key, so no two entries may share one.
 */
const pages: readonly { icon: IconName; title: string; sub: string; path: string }[] = [
  {
    icon: "chart.line.uptrend.xyaxis",
    title: "Progress",
    sub: "Graphs by week",
    path: links.planProgress(),
  },
  { icon: "timer", title: "Benchmark", sub: "Five charts, measured", path: links.benchmark() },
  {
    icon: "slider.horizontal.3",
    title: "Bands & settings",
    sub: "Levels, days, reminders",
    path: links.planSetup({ edit: 1, section: "bands" }),
  },
];

/** The plan's other pages. */
export function PlanLinks() {
  // A title grows with the system's font size to 1.2 times at most, as a tile has just a third of
  // the row.
  return (
    <Row gap="s" align="stretch">
      {pages.map(({ icon, title, sub, path }) => (
        <Card
          key={title}
          small
          padded={false}
          role="link"
          onPress={() => openPath(path)}
          style={styles.tile}
        >
          <IconSymbol name={icon} size={18} color="accent" />
          <Txt kind="small" weight="700" maxFontSizeMultiplier={1.2}>
            {title}
          </Txt>
          <Txt kind="caption" color="textMuted">
            {sub}
          </Txt>
        </Card>
      ))}
    </Row>
  );
}

/**
 * With a minWidth of 0 a long word can't hold its tile open wider than the others.
 */
const styles = StyleSheet.create({
  tile: {
    flex: 1,
    minWidth: 0,
    gap: space.xxs,
    paddingHorizontal: space.s,
    paddingVertical: space.m,
  },
});
