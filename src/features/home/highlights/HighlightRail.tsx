/*
 * Lays out one titled row of highlight cards, or nothing for an empty list. It owns the heading,
 * the limit on cards and the ranks, and leaves the cards themselves to `renderCard`, so that rails
 * with different scores and presses share one layout. Nothing is sorted here: an item's rank is
 * its position in the list.
 */
import { Fragment, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { HighlightItem } from "@/api/records/highlights";
import { inks, thin } from "@/ui/colors";
import type { IconName } from "@/ui/glyphs";
import { IconSymbol } from "@/ui/IconSymbol";
import { Rail } from "@/ui/Rail";
import { Column, Row } from "@/ui/Row";
import { radius } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { HeadingLine } from "./HeadingLine";

/**
 * Items beyond this are dropped without a hint that there were more.
 */
const mostCards = 6;

type HighlightRailProps = {
  icon: IconName;
  /**
   * The name of an ink and not a colour value: it is looked up for the tints and also passed by
   * name to the icon.
   */
  accent: keyof typeof inks;
  title: string;
  subtitle?: string;
  /**
   * Must come with the best first, as the first item is given rank 1.
   */
  items: readonly HighlightItem[];
  /**
   * Gets ranks from 1 to 6. The key is set around its result, so the card needs none.
   */
  renderCard: (item: HighlightItem, rank: number) => ReactNode;
};

/** One kind of highlights, the best first. */
export function HighlightRail(props: HighlightRailProps) {
  const { icon, accent, title, subtitle, items, renderCard } = props;
  // One ink in three strengths: 15% behind the icon, 33% for its border and 25% for the line.
  const tint = inks[accent];
  if (items.length === 0) return null;
  return (
    <Column gap="s">
      <Column gap="xxs">
        <Row gap="s">
          <View
            style={[
              styles.icon,
              { backgroundColor: thin(tint, 0.15), borderColor: thin(tint, 0.33) },
            ]}
          >
            <IconSymbol name={icon} size={11} color={accent} />
          </View>
          <Txt kind="small" weight="800" role="heading">
            {title}
          </Txt>
          <HeadingLine color={thin(tint, 0.25)} />
        </Row>
        {subtitle && (
          <Txt kind="caption" color="textDim">
            {subtitle}
          </Txt>
        )}
      </Column>
      <Rail>
        {items.slice(0, mostCards).map((item, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: an item is its rank; several can be of one upscore
          <Fragment key={place}>{renderCard(item, place + 1)}</Fragment>
        ))}
      </Rail>
    </Column>
  );
}

/**
 * The box of 20 leaves a margin around the icon of 11, which is centred in it.
 */
const styles = StyleSheet.create({
  icon: {
    width: 20,
    height: 20,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderRadius: radius.s,
  },
});
