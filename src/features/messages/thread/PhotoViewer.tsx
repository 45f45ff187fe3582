/*
 * Shows one photo in a dimmed overlay that is open just as long as there is a `url`, so the caller
 * closes it by clearing that.
 */
import { StyleSheet, View } from "react-native";
import { Picture } from "@/platform/Picture";
import { Overlay } from "@/ui/Overlay";

type PhotoViewerProps = { url: string | undefined; onClose: () => void };

/** A photo over the whole screen. A tap anywhere closes it. */
export const PhotoViewer = ({ url, onClose }: PhotoViewerProps) => (
  <Overlay
    visible={!!url}
    onClose={onClose}
    motion="fade"
    dim={0.96}
    placement="centre"
    backdropLabel="Close photo"
  >
    <View style={styles.frame}>
      {url && <Picture source={url} contentFit="contain" style={styles.photo} />}
    </View>
  </Overlay>
);

/**
 * The frame takes no touches itself, so a tap on the photo reaches what lies behind it.
 */
const styles = StyleSheet.create({
  frame: { alignSelf: "center", width: "94%", height: "86%", pointerEvents: "none" },
  photo: { width: "100%", height: "100%" },
});
