/*
 * Shows the caption of a story and a button for its link, each only if the story has it. The block
 * lies where taps change the story, so its styles decide which parts take a touch: the button
 * does, the words and the gaps let it through.
 */
import { StyleSheet, View } from "react-native";
import type { StoryItem } from "@/api/records/stories";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { Column } from "@/ui/Row";
import { radius, space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { hasLink, openStoryLink } from "./storyLink";

type StoryCaptionProps = {
  story: StoryItem;
  /** How much of a long caption fits. */
  lines: number;
};

/** The owner's words, and the way to what the story is about. */
export function StoryCaption({ story, lines }: StoryCaptionProps) {
  const { caption, link } = story;
  // With neither part the block is left out, so it adds no gap to its parent. An empty caption
  // counts as none.
  if (!caption && !hasLink(story)) return null;
  return (
    <Column gap="m" align="flex-start" style={styles.block}>
      {!!caption && (
        // Taps on the words change the story, like all others beside a button.
        <View style={styles.words}>
          <Txt kind="heading" color="#fff" numberOfLines={lines} style={styles.caption}>
            {caption}
          </Txt>
        </View>
      )}
      {hasLink(story) && (
        <Press role="link" onPress={() => openStoryLink(story)} style={styles.link}>
          <IconSymbol name="link" size={18} color="#000" />
          <Txt kind="label" weight="800" color="#000000" numberOfLines={1} style={styles.label}>
            {link?.label || "Open"}
          </Txt>
        </Press>
      )}
    </Column>
  );
}

/**
 * With "box-none" the block itself takes no touches but its children may, which the link button
 * needs. A plain "none" there would switch the button off too. A long label shrinks and is cut to
 * one line inside the button, which is never wider than the block.
 */
const styles = StyleSheet.create({
  block: { flexShrink: 1, pointerEvents: "box-none" },
  words: { maxWidth: "100%", pointerEvents: "none" },
  caption: { textShadowColor: "rgba(0,0,0,0.7)", textShadowRadius: 8 },
  link: {
    flexDirection: "row",
    alignItems: "center",
    gap: space.s,
    minHeight: touchSize,
    maxWidth: "100%",
    paddingHorizontal: space.l,
    borderRadius: radius.full,
    backgroundColor: "rgba(255,255,255,0.94)",
  },
  label: { flexShrink: 1 },
});
