/*
 * Shows the preview of a post, or a photo icon on a muted square when there is no preview or it
 * failed to load.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { InstagramMedia } from "@/api/records/instagram";
import { Picture } from "@/platform/Picture";
import { IconSymbol } from "@/ui/IconSymbol";
import { radius } from "@/ui/scale";
import { useTheme } from "@/ui/theme";
import { mediaPreview } from "../media/rules";

/** A post's picture in a square. */
export function PostPicture({ media, size }: { media: InstagramMedia; size: number }) {
  const { theme } = useTheme();
  // It is compared with the address that failed last, so a refreshed post with a new address is
  // tried again.
  const preview = mediaPreview(media);
  // Instagram's addresses stop working after a while.
  const [failed, setFailed] = useState<string>();
  const square = { width: size, height: size, borderRadius: radius.m };
  // The icon grows with the square: a size of 84 gives 18, and anything above 100 gives 26.
  return preview && preview !== failed ? (
    <Picture source={preview} onFail={() => setFailed(preview)} style={square} />
  ) : (
    <View style={[square, styles.none, { backgroundColor: theme.surfaceMuted }]}>
      <IconSymbol name="photo" size={size > 100 ? 26 : 18} color="textDim" />
    </View>
  );
}

const styles = StyleSheet.create({ none: { alignItems: "center", justifyContent: "center" } });
