/*
 * Opens one requirement over the page, with its title, its text if it has one, and its video. The
 * requirement and the closing both belong to the caller: the overlay and the close button call the
 * same onClose, and nothing is remembered here.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { EventRequirement } from "@/api/records/events";
import { CloseButton } from "@/ui/CloseButton";
import { Overlay } from "@/ui/Overlay";
import { Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { RequirementVideo } from "../RequirementVideo";

type RequirementPlayerProps = { requirement: EventRequirement; onClose: () => void };

/** A video for the guests, over the page. */
export function RequirementPlayer({ requirement, onClose }: RequirementPlayerProps) {
  const { theme } = useTheme();
  // Added to the usual padding at the top and bottom, so the card keeps clear of notches and
  // system bars. An inset of 40 gives 40 plus space.m.
  const { top, bottom } = useSafeAreaInsets();
  return (
    <Overlay
      onClose={onClose}
      dim={0.6}
      motion="fade"
      placement="centre"
      style={{ ...styles.place, paddingTop: top + space.m, paddingBottom: bottom + space.m }}
    >
      <View style={[styles.card, { borderColor: theme.border, backgroundColor: theme.card }]}>
        <Row gap="m">
          <Txt kind="heading" role="heading" numberOfLines={1} style={styles.title}>
            {requirement.title}
          </Txt>
          <CloseButton onPress={onClose} />
        </Row>
        <ScrollView style={styles.body} contentContainerStyle={styles.content}>
          {!!requirement.body && (
            <Txt kind="small" color="textMuted">
              {requirement.body}
            </Txt>
          )}
          <RequirementVideo requirement={requirement} />
        </ScrollView>
      </View>
    </Overlay>
  );
}

/**
 * The card fills the width up to 720. The body is as tall as its content and doesn't grow, but may
 * shrink: when the content doesn't fit the screen, it scrolls while the title and close button
 * stay in view.
 */
const styles = StyleSheet.create({
  place: { alignItems: "center", paddingHorizontal: space.m },
  card: {
    width: "100%",
    maxWidth: 720,
    flexShrink: 1,
    gap: space.m,
    padding: space.m,
    borderRadius: radius.l,
    borderWidth: 1,
  },
  title: { flex: 1 },
  body: { flexGrow: 0, flexShrink: 1 },
  content: { gap: space.m },
});
