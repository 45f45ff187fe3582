import { StyleSheet, View } from "react-native";
import type { StoryItem } from "@/api/records/stories";
import { resolveJacketSource } from "@/kit/chart/jackets";
import { Picture } from "@/platform/Picture";
import { radius } from "@/ui/scale";
import { brand } from "@/ui/themes";
import { layoutOf, pictureOf, scoresOf } from "./storyFacts";

const sourceOf = (story: StoryItem) =>
  layoutOf(story) === "scores"
    ? resolveJacketSource(scoresOf(story).lead.jacket_url)
    : pictureOf(story);

type StoryPictureProps = { story: StoryItem; next?: StoryItem };

/** Lies behind a story: its photo, shown whole, or else the colours of its picture. */
export function StoryPicture({ story, next }: StoryPictureProps) {
  const source = sourceOf(story);
  const upcoming = next && sourceOf(next);
  const isPhoto = layoutOf(story) === "photo";
  return (
    <View style={[styles.ground, !source && styles.plain]}>
      {source &&
        (isPhoto ? (
          <Picture
            key={source}
            source={source}
            contentFit="contain"
            fadeMs={120}
            style={styles.photo}
          />
        ) : (
          <Picture source={source} blurred style={styles.colors} />
        ))}
      <View style={styles.scrim} />
      {/* Or it would begin to load only when its time already runs. */}
      {upcoming && <Picture source={upcoming} style={styles.upcoming} />}
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { ...StyleSheet.absoluteFill, pointerEvents: "none", overflow: "hidden" },
  plain: { backgroundImage: `linear-gradient(160deg, #0d4a34, #0a2730 45%, ${brand.black})` },
  // From the top, so that tall phones have their free room below, behind the words and buttons.
  photo: {
    width: "100%",
    maxHeight: "100%",
    aspectRatio: 9 / 16,
    borderBottomLeftRadius: radius.l,
    borderBottomRightRadius: radius.l,
  },
  colors: { width: "100%", height: "100%", opacity: 0.4 },
  scrim: {
    ...StyleSheet.absoluteFill,
    backgroundImage:
      "linear-gradient(rgba(0,0,0,0.6), transparent 18%, transparent 58%, rgba(0,0,0,0.78))",
  },
  upcoming: { position: "absolute", width: 1, height: 1, opacity: 0 },
});
