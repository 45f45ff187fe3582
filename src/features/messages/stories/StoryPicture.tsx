import { StyleSheet, View } from "react-native";
import type { StoryItem } from "@/api/records/stories";
import { resolveJacketSource } from "@/kit/chart/jackets";
import { Picture } from "@/platform/Picture";
import { radius } from "@/ui/scale";
import { layoutOf, pictureOf, scoresOf } from "./storyFacts";

const sourceOf = (story: StoryItem) =>
  layoutOf(story) === "scores"
    ? resolveJacketSource(scoresOf(story).lead.jacket_url)
    : pictureOf(story);

type StoryPictureProps = { story: StoryItem; next?: StoryItem };

/** Lies behind a story: its photo, if it is one, shown whole. */
export function StoryPicture({ story, next }: StoryPictureProps) {
  const photo = layoutOf(story) === "photo" && pictureOf(story);
  const upcoming = next && sourceOf(next);
  return (
    <View style={styles.ground}>
      {photo && (
        <>
          <Picture
            key={photo}
            source={photo}
            contentFit="contain"
            fadeMs={120}
            style={styles.photo}
          />
          <View style={styles.scrim} />
        </>
      )}
      {/* Or it would begin to load only when its time already runs. */}
      {upcoming && <Picture source={upcoming} style={styles.upcoming} />}
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { ...StyleSheet.absoluteFill, pointerEvents: "none" },
  // From the top, so that tall phones have their free room below, behind the words and buttons.
  photo: {
    width: "100%",
    maxHeight: "100%",
    aspectRatio: 9 / 16,
    borderBottomLeftRadius: radius.l,
    borderBottomRightRadius: radius.l,
  },
  scrim: {
    ...StyleSheet.absoluteFill,
    backgroundImage:
      "linear-gradient(rgba(0,0,0,0.6), transparent 18%, transparent 58%, rgba(0,0,0,0.78))",
  },
  upcoming: { position: "absolute", width: 1, height: 1, opacity: 0 },
});
