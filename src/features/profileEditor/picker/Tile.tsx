/*
 * Draws one picture of the gallery as a pressable tile, either a wide backdrop with its name on a
 * strip or a small square sprite. The tile keeps no state: whether it is chosen comes from
 * outside, and a press hands the whole asset back through `onPick`. A chosen tile is marked twice,
 * by its border and by a checkmark.
 */
import { StyleSheet } from "react-native";
import type { GalleryAsset } from "@/api/records/gallery";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { AssetPicture } from "./AssetPicture";
import type { GalleryEntry } from "./galleryGroups";

/**
 * Width and height of a sprite tile. The border of 2 on either side is part of it, which leaves 56
 * inside.
 */
export const SPRITE_TILE = 60;

type TileProps = {
  entry: GalleryEntry;
  /** A backdrop with its name, in place of a sprite. */
  isHero: boolean;
  chosen: boolean;
  onPick: (asset: GalleryAsset) => void;
};

export function Tile({ entry, isHero, chosen, onPick }: TileProps) {
  const styles = useThemedStyles(makeStyles);
  const { asset, label } = entry;
  // Shared by both kinds: it stands beside the name of a backdrop, or in a badge in the corner of
  // a sprite.
  const mark = <IconSymbol name="checkmark.circle.fill" size={18} color="accent" />;
  return (
    <Press
      label={`Use ${label} ${isHero ? "hero" : "sprite"}`}
      selected={chosen}
      onPress={() => onPick(asset)}
      style={[styles.tile, isHero ? styles.backdrop : styles.sprite, chosen && styles.chosen]}
    >
      <AssetPicture
        asset={asset}
        contentFit={isHero ? "cover" : "contain"}
        style={isHero ? styles.cover : styles.figure}
      />
      {isHero ? (
        <Row gap="xs" style={styles.strip}>
          <Txt kind="small" weight="700" color="#ffffff" numberOfLines={1} style={styles.label}>
            {label}
          </Txt>
          {chosen && mark}
        </Row>
      ) : (
        chosen && <Row style={styles.badge}>{mark}</Row>
      )}
    </Press>
  );
}

/**
 * The border is equally wide on chosen tiles, so choosing one changes a colour and moves nothing.
 * A backdrop gets its height from its width: 160 wide makes it 90 high.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    tile: {
      alignItems: "center",
      justifyContent: "center",
      borderRadius: radius.m,
      borderWidth: 2,
      borderColor: theme.border,
      backgroundColor: theme.surfaceMuted,
      overflow: "hidden",
    },
    sprite: { alignSelf: "center", width: SPRITE_TILE, height: SPRITE_TILE },
    backdrop: { aspectRatio: 16 / 9 },
    chosen: { borderColor: theme.accent },
    figure: { width: "82%", height: "82%" },
    cover: { position: "absolute", top: 0, left: 0, width: "100%", height: "100%" },
    strip: {
      position: "absolute",
      left: 0,
      right: 0,
      bottom: 0,
      paddingHorizontal: space.s,
      paddingVertical: space.xs,
      backgroundColor: "rgba(0,0,0,0.6)",
    },
    label: { flex: 1 },
    badge: {
      position: "absolute",
      top: 0,
      right: 0,
      borderRadius: radius.full,
      backgroundColor: theme.card,
    },
  });
