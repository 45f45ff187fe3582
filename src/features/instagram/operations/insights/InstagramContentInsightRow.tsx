/*
 * Draws a post as a pressable row with its picture, caption, format and date, and two figures: the
 * one that ranks it and its interactions. It neither ranks nor fetches; the list hands it the
 * metric's name, and a press goes back to the list.
 */
import { StyleSheet } from "react-native";
import { formatAdminDate } from "@/kit/admin/formatAdminDate";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { Column } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { PostPicture } from "../PostPicture";
import { mediaFormat, metricByName, metricValue, shortMediaCaption } from "../rules";
import { instagramInsightLabel } from "./labels";
import type { PostInsight } from "./queries";

type InstagramContentInsightRowProps = {
  item: PostInsight;
  rankingMetricName: string;
  onPress: () => void;
};

/** One post with the figure by which it is ranked. Opens all others. */
export function InstagramContentInsightRow(props: InstagramContentInsightRowProps) {
  const { item, rankingMetricName: name, onPress } = props;
  const { media, metrics } = item;
  const { theme } = useTheme();
  // A metric that the post lacks is passed on as a bare name without a value, so `metricValue`
  // finds the words for a missing figure too and the row keeps its line.
  const figure = (of: string) => metricValue(metricByName(metrics, of) ?? { name: of });
  // `name` is only the beginning of what the row is called: its texts follow, as in "Open insights
  // for Beginners’ hour …". The tests find the row by these words.
  return (
    <Press
      name="Open insights for"
      onPress={onPress}
      style={[styles.row, { borderTopColor: theme.border }]}
    >
      <PostPicture media={media} size={48} />
      <Column fill gap="xxs">
        <Txt kind="label" numberOfLines={2}>
          {shortMediaCaption(media, 110)}
        </Txt>
        <Txt kind="small" color="textMuted">
          {`${mediaFormat(media)} · ${formatAdminDate(media.timestamp)}`}
        </Txt>
        <Txt kind="small" tabular>
          {`${instagramInsightLabel({ name })} ${figure(name)} · Interactions ${figure("total_interactions")}`}
        </Txt>
      </Column>
      <IconSymbol name="chevron.right" size={15} color="textDim" />
    </Press>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: space.m,
    paddingVertical: space.m,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
});
