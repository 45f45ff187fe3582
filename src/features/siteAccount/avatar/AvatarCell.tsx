/*
 * Shows one avatar as a pressable card with picture, name and a check mark when it is in use. A
 * press only hands the avatar to onUse; asking and sending are the parent's work. The card can't
 * be pressed while a change runs, when the avatar is already in use, or when it has no number.
 */
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { fullImageUrl } from "@/api/images";
import type { PiugameAvatar } from "@/api/records/siteAccount";
import { Picture } from "@/platform/Picture";
import { Card } from "@/ui/Card";
import { IconSymbol } from "@/ui/IconSymbol";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

type AvatarCellProps = {
  avatar: PiugameAvatar;
  /** A change is running. */
  busy: boolean;
  /**
   * Gets the whole avatar, so one function can serve all cells.
   */
  onUse: (avatar: PiugameAvatar) => void;
};

export const AvatarCell = memo(function AvatarCell({ avatar, busy, onUse }: AvatarCellProps) {
  const styles = useThemedStyles(makeStyles);
  const { no, image_url } = avatar;
  // The fallback is for the accessible label; the caption shows the name as it is.
  const name = avatar.name || "Avatar";
  // Turned into a boolean because the record may hold 0 or 1, and a bare 0 in the markup below
  // would be rendered as text.
  const inUse = !!avatar.in_use;
  const source = fullImageUrl(image_url);
  // Compared with undefined and null rather than tested for truth, so that a number 0 would still
  // count. An avatar with number 7 and in_use 0 can be used.
  const canUse = !inUse && no !== undefined && no !== null;
  return (
    <Card
      small
      padded={false}
      label={inUse ? `${name}, in use` : name}
      // Without a press it would be another element, and its picture would flicker with each change.
      disabled={busy || !canUse}
      onPress={() => onUse(avatar)}
      style={[styles.cell, inUse && styles.inUse]}
    >
      <View style={styles.picture}>
        {source && (
          <Picture source={source} contentFit="contain" fadeMs={120} style={styles.image} />
        )}
      </View>
      <Txt kind="caption" weight="700" align="center" numberOfLines={1}>
        {avatar.name}
      </Txt>
      {inUse && (
        <View style={styles.badge}>
          <IconSymbol name="checkmark" size={14} color="textOnAccent" />
        </View>
      )}
    </Card>
  );
});

/**
 * Width and height share this, which makes the badge round; its 14 wide check mark leaves 4 on
 * either side.
 */
const badge = 22;

/**
 * With flex 1 and minWidth 0, cells in a row share the width evenly, however long a name is.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    cell: {
      flex: 1,
      minWidth: 0,
      gap: space.xs,
      padding: space.s,
    },
    inUse: { borderColor: theme.accent, backgroundColor: theme.accentTint },
    picture: {
      aspectRatio: 1,
      borderRadius: radius.s,
      backgroundColor: theme.surfaceMuted,
      overflow: "hidden",
    },
    image: { width: "100%", height: "100%" },
    badge: {
      position: "absolute",
      top: space.xs,
      right: space.xs,
      width: badge,
      height: badge,
      alignItems: "center",
      justifyContent: "center",
      borderRadius: radius.full,
      backgroundColor: theme.accent,
    },
  });
