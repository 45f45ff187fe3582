/*
 * Shows a card that folds out into a short video of the way to the venue. The width of the window
 * picks a landscape or a portrait cut, and the open state is held here and starts closed.
 */
import { useState } from "react";
import {
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from "react-native";
import { apiBaseUrl } from "@/api/baseUrl";
import { DojoVideoPlayer } from "@/kit/venue/DojoVideoPlayer";
import { Card } from "@/ui/Card";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { Column } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";

/**
 * The poster and both cuts come from the same base address as the API. One poster serves both
 * shapes.
 */
const poster = `${apiBaseUrl}/dojo/Corvane_Ep1_thumb_v3.jpg`;
const landscape = { uri: `${apiBaseUrl}/dojo/Corvane_Ep1_16x9_v3.mp4`, aspectRatio: 16 / 9 };
const portrait = { uri: `${apiBaseUrl}/dojo/Corvane_Ep1_9x16_v3.mp4`, aspectRatio: 9 / 16 };

const title = "How to find the dojo";

/** The way from the station to the venue's door. */
export function DojoDirectionsVideo({ style }: { style?: StyleProp<ViewStyle> }) {
  // Read through the hook, so turning the device or resizing the window draws again and may switch
  // the cut.
  const { width, height } = useWindowDimensions();
  const [isOpen, setOpen] = useState(false);
  // From 640 wide the landscape cut is used. Below that the tall one is limited to 70 percent of
  // the window height: 800 gives 560.
  const video = width >= 640 ? landscape : { ...portrait, maxHeight: Math.round(height * 0.7) };
  // The player is mounted only while the card is open, so nothing of it exists before the first
  // press, and closing removes it along with its state.
  return (
    <Card padded={false} style={style}>
      <Press
        label={title}
        hint="Plays a short video walkthrough from the station to the door"
        expanded={isOpen}
        onPress={() => setOpen(!isOpen)}
        style={styles.head}
      >
        <Txt kind="title">📍</Txt>
        <Column fill gap="xxs">
          <Txt kind="label">{title}</Txt>
          <Txt kind="small" color="textMuted">
            Short video walkthrough from the station to the door
          </Txt>
        </Column>
        <IconSymbol name={isOpen ? "chevron.up" : "chevron.down"} size={22} color="textDim" />
      </Press>
      {isOpen && (
        <View style={styles.body}>
          <DojoVideoPlayer {...video} poster={poster} />
        </View>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: "row", alignItems: "center", gap: space.m, padding: space.l },
  body: { padding: space.m, paddingTop: 0 },
});
