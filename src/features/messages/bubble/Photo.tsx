/*
 * Shows the photo of a message in a frame whose size is worked out beforehand, so the thread
 * doesn't jump when the picture arrives. The icon lies beneath and is covered once the picture has
 * loaded.
 */
import { StyleSheet } from "react-native";
import { fullImageUrl } from "@/api/images";
import type { Message } from "@/api/records/messages";
import { Picture } from "@/platform/Picture";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import type { Ground } from "../themes";
import { photoSize } from "./layout";

type PhotoProps = {
  image: NonNullable<Message["image"]>;
  /** Shows until the photo has loaded. */
  ground: Ground;
  hint: string;
  /**
   * Gets the full address, not the one stored in the message.
   */
  onPress: (url: string) => void;
  onLongPress?: () => void;
};

export function Photo({ image, ground, hint, onPress, onLongPress }: PhotoProps) {
  // Without an address the frame and its icon stay, but there is no picture and a tap does
  // nothing.
  const url = fullImageUrl(image.url);
  // Passed on as a width and a ratio instead of a height, so the frame keeps its proportions where
  // `maxWidth` narrows it.
  const { width, height } = photoSize(image);
  return (
    <Press
      label="Open photo"
      hint={hint}
      onPress={url ? () => onPress(url) : undefined}
      onLongPress={onLongPress}
      delayLongPress={280}
      style={[styles.frame, { width, aspectRatio: width / height, backgroundColor: ground.color }]}
    >
      <IconSymbol name="photo" color={ground.soft} />
      {url && <Picture source={url} style={styles.picture} />}
    </Press>
  );
}

const styles = StyleSheet.create({
  frame: {
    maxWidth: "100%",
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 10,
    overflow: "hidden",
  },
  picture: { position: "absolute", top: 0, left: 0, width: "100%", height: "100%" },
});
