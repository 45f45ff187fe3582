/*
 * Draws the picture at the head of an event, with its labels laid over a muted ground that shows
 * while there is no picture. Later children lie above earlier ones, so the veil of a cancelled
 * event covers both the picture and the featured label.
 */
import { StyleSheet, View } from "react-native";
import type { CommunityEvent } from "@/api/records/events";
import { t } from "@/i18n/texts";
import { Picture } from "@/platform/Picture";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";

export function EventCover({ event }: { event: CommunityEvent }) {
  const { theme } = useTheme();
  // The double negation matters: a bare 0 before && would be rendered as loose text, which React
  // Native refuses inside a View.
  return (
    <View style={[styles.cover, { backgroundColor: theme.surfaceMuted }]}>
      {!!event.cover_image && (
        <Picture source={event.cover_image} fadeMs={200} style={StyleSheet.absoluteFill} />
      )}
      {!!event.is_featured && (
        <Txt
          kind="eyebrow"
          color="textOnAccent"
          style={[styles.label, styles.featured, { backgroundColor: theme.accent }]}
        >
          {t("events.featured")}
        </Txt>
      )}
      {!!event.is_cancelled && (
        <View style={[StyleSheet.absoluteFill, styles.veil]}>
          <Txt kind="heading" weight="800" color="#ffffff" style={[styles.label, styles.cancelled]}>
            {t("events.eventCancelled")}
          </Txt>
        </View>
      )}
    </View>
  );
}

/**
 * A width of 400 gives a height of 200, and the cap of 260 is reached at 520. Where styles are
 * combined the later one wins, so the cancelled label has the wider padding.
 */
const styles = StyleSheet.create({
  cover: {
    aspectRatio: 2,
    // A phone held sideways shows more than the picture.
    maxHeight: 260,
    borderRadius: radius.l,
    overflow: "hidden",
  },
  label: {
    paddingHorizontal: space.s,
    paddingVertical: space.xs,
    borderRadius: radius.s,
    overflow: "hidden",
  },
  featured: { position: "absolute", top: space.m, left: space.m },
  veil: { alignItems: "center", justifyContent: "center", backgroundColor: "rgba(0,0,0,0.62)" },
  // Both themes have it on the same dark veil.
  cancelled: { backgroundColor: "#b91c1c", paddingHorizontal: space.m },
});
