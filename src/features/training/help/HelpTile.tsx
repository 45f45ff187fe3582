import { StyleSheet } from "react-native";
import { Card } from "@/ui/Card";
import { Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import type { HelpTopic } from "./trainingHelp";

type HelpTileProps = {
  topic: HelpTopic;
  onHelp: (topic: HelpTopic) => void;
  label: string;
  value: string;
  /** Smaller, right after the value. */
  unit?: string;
  sub: string;
  /** How many stand in a row of the `StatGrid`. */
  perRow?: 2 | 3;
};

/** A figure that explains itself when it is pressed. */
export function HelpTile(props: HelpTileProps) {
  const { topic, onHelp, label, value, unit = "", sub, perRow = 2 } = props;
  return (
    <Card
      small
      padded={false}
      label={`${label}, ${value}${unit}, ${sub}`}
      hint="Explains this figure"
      onPress={() => onHelp(topic)}
      // Less than its share, as the gaps take some.
      style={[styles.tile, { flexBasis: `${Math.floor(84 / perRow)}%` }]}
    >
      <Row gap="xs" align="flex-start" style={styles.head}>
        <Txt
          kind="caption"
          color="textDim"
          numberOfLines={2}
          // Phones would break a word that is wider than a third of the screen.
          maxFontSizeMultiplier={perRow === 3 ? 1 : undefined}
          style={styles.label}
        >
          {label}
        </Txt>
        <Txt kind="caption" color="textDim">
          ?
        </Txt>
      </Row>
      <Txt kind="title" tabular numberOfLines={1} adjustsFontSizeToFit minimumFontScale={0.6}>
        {value}
        <Txt kind="small" weight="800">
          {unit}
        </Txt>
      </Txt>
      <Txt kind="caption" color="textMuted" tabular numberOfLines={2}>
        {sub}
      </Txt>
    </Card>
  );
}

const styles = StyleSheet.create({
  tile: {
    flexGrow: 1,
    minWidth: "auto",
    gap: space.xxs,
    paddingHorizontal: space.s,
    paddingVertical: space.s,
  },
  // Where only some labels of a row take two lines, the figures stay side by side.
  head: { flexGrow: 1 },
  label: { flex: 1 },
});
