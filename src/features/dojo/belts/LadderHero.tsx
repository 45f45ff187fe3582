/*
 * Draws the ladder page's banner: a picture, a shade over it, then the title and, once the ladder
 * is loaded and has a belt, a chip with that belt and the visits. Picture and shade are laid out
 * absolutely and take no room, so the height comes from the shape and the words alone. An empty
 * view stands in for a missing chip; without it the title would move to the top, as space-between
 * needs two children to push it down.
 */
import { StyleSheet, View } from "react-native";
import { fullImageUrl } from "@/api/images";
import type { BeltLadder } from "@/api/records/loyalty";
import { plural } from "@/lib/labels";
import { Picture } from "@/platform/Picture";
import { Column, Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { OnDarkGround } from "@/ui/theme";
import { BeltImage } from "./BeltImage";
import { useBeltColor } from "./useBeltColor";

/**
 * The cast drops the case of no address, which BeltImage has to check for because its image may be
 * missing.
 */
const picture = fullImageUrl("/badges/dojo/ladder-hero.jpg") as string;

/** The page's banner, with the member's own belt. */
export const LadderHero = ({ ladder }: { ladder: BeltLadder | undefined }) => (
  <View style={styles.hero}>
    <Picture source={picture} contentFit="cover" style={styles.picture} />
    <View style={[StyleSheet.absoluteFill, styles.shade]} />
    <View style={styles.shape} />
    <OnDarkGround>
      <Column fill gap="m" pad="l" justify="space-between">
        {ladder?.belt ? <OwnBelt belt={ladder.belt} visits={ladder.visits} /> : <View />}
        <Column gap="xxs">
          <Txt kind="eyebrow" color="accent">
            LONDON CORVANE
          </Txt>
          <Txt kind="display" role="heading">
            The Ladder
          </Txt>
          <Txt kind="small">Every visit counts. Every month counts. Nothing ever resets.</Txt>
        </Column>
      </Column>
    </OnDarkGround>
  </View>
);

type OwnBeltProps = { belt: NonNullable<BeltLadder["belt"]>; visits: number | undefined };

/**
 * The chip is one accessible element, so its name and visits are reached together. An empty name
 * falls back to "Your belt", just like a missing one.
 */
function OwnBelt({ belt, visits }: OwnBeltProps) {
  const { ink } = useBeltColor(belt.color);
  return (
    <Row gap="s" accessible style={[styles.chip, { borderColor: ink }]}>
      <BeltImage image={belt.image} size={36} />
      <View style={styles.words}>
        <Txt kind="label" weight="800" color={ink} numberOfLines={1}>
          {belt.name || "Your belt"}
        </Txt>
        <Txt kind="caption" tabular>
          {plural(visits, "visit")}
        </Txt>
      </View>
    </Row>
  );
}

/**
 * Padding in percent goes by the parent's width: 100 / 2.1 is about 47.6%, so a hero 357 wide gets
 * a shape 170 high. The shape sits in a row beside the words, and the taller of the two sets the
 * height.
 */
const styles = StyleSheet.create({
  hero: { flexDirection: "row", borderRadius: radius.l, overflow: "hidden" },
  picture: { ...StyleSheet.absoluteFill, width: "100%", height: "100%" },
  shade: {
    backgroundColor: "rgba(5,8,6,0.3)",
    backgroundImage: "linear-gradient(rgba(5,8,6,0) 20%, rgba(5,8,6,0.85) 100%)",
  },
  // Gives the banner its shape, and lets it grow with large text.
  shape: { paddingTop: `${100 / 2.1}%`, maxHeight: 340 },
  chip: {
    alignSelf: "flex-end",
    maxWidth: "100%",
    paddingLeft: space.s,
    paddingRight: space.m,
    paddingVertical: space.xs,
    borderRadius: radius.m,
    borderWidth: 1,
    backgroundColor: "rgba(5,8,6,0.72)",
  },
  words: { flexShrink: 1 },
});
