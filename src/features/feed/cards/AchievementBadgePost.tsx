/*
 * Draws the card for an unlocked badge: a small pill, the badge's name and an optional line of
 * text on the left, its picture in a square frame on the right. It has no state and handles no
 * presses, so a press falls to whatever surrounds it.
 */
import { StyleSheet, View } from "react-native";
import { fullImageUrl } from "@/api/images";
import type { AchievementBadge } from "@/kit/posts/postBody";
import { Picture } from "@/platform/Picture";
import { Column } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";

/** Shown instead of a post that announces a badge or title. */
export function AchievementBadgePost({ badgeName, supportingCopy, image }: AchievementBadge) {
  const { theme } = useTheme();
  // May come out empty, in which case the frame shows a medal emoji instead of the picture.
  const source = fullImageUrl(image);
  // The name is cut after three lines. An empty supportingCopy is left out altogether, since an
  // empty text would still take up a gap in the column.
  return (
    <View style={[styles.card, { borderColor: theme.border, backgroundColor: theme.surfaceMuted }]}>
      <Column fill gap="xs" align="flex-start">
        <View style={styles.pill}>
          <Txt color="accent" style={styles.eyebrow}>
            ACHIEVEMENT UNLOCKED
          </Txt>
        </View>
        <Txt kind="title" weight="900" numberOfLines={3}>
          {badgeName}
        </Txt>
        {supportingCopy !== "" && (
          <Txt kind="small" color="textMuted">
            {supportingCopy}
          </Txt>
        )}
      </Column>
      <View style={[styles.frame, { borderColor: theme.borderStrong }]}>
        {source ? (
          <Picture source={source} contentFit="contain" style={StyleSheet.absoluteFill} />
        ) : (
          <Txt style={styles.medal}>🏅</Txt>
        )}
      </View>
    </View>
  );
}

/**
 * Width and height of the picture frame. The border of 1 lies inside it, so the picture fills 74
 * by 74.
 */
const frame = 76;

/**
 * The frame clips its content, as the picture would otherwise cover the rounded corners.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: "row",
    alignItems: "center",
    gap: space.m,
    padding: space.m,
    borderRadius: radius.m,
    borderWidth: 1,
  },
  pill: {
    paddingHorizontal: space.s,
    borderRadius: radius.full,
    borderWidth: 1,
    borderColor: "rgba(168, 85, 247, 0.3)",
    backgroundColor: "rgba(168, 85, 247, 0.12)",
  },
  eyebrow: { fontSize: 9, lineHeight: 16, fontWeight: "800", letterSpacing: 1.2 },
  frame: {
    width: frame,
    height: frame,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.m,
    borderWidth: 1,
    backgroundColor: "#0a0f1c",
    overflow: "hidden",
  },
  medal: { fontSize: 36, lineHeight: 44 },
});
