/*
 * Draws one button for a folded group: a few overlapping thumbnails, the number of variants and a
 * chevron. It keeps no state: `onOpen` reports the press, and the gallery then builds its rows
 * anew with the group open.
 */
import { StyleSheet, View } from "react-native";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { AssetPicture } from "./AssetPicture";
import type { GalleryGroup } from "./galleryGroups";

type FoldedGroupProps = Pick<GalleryGroup, "entries"> & { onOpen: () => void };

/** One button in place of the many variants. */
export function FoldedGroup({ entries, onOpen }: FoldedGroupProps) {
  const styles = useThemedStyles(makeStyles);
  // Counts all the entries, though at most five are pictured: 40 entries read "Browse all 40
  // Revaru variants" beside five discs. The same words are the button's spoken label and its
  // visible text.
  const label = `Browse all ${entries.length} Revaru variants`;
  return (
    <Press label={label} onPress={onOpen} style={styles.button}>
      <Row>
        {entries.slice(0, 5).map(({ asset }, place) => (
          <View key={asset.file} style={[styles.disc, place > 0 && styles.behind]}>
            <AssetPicture asset={asset} contentFit="contain" style={styles.picture} />
          </View>
        ))}
      </Row>
      <Txt kind="small" weight="700" style={styles.words}>
        {label}
      </Txt>
      <IconSymbol name="chevron.down" size={20} color="textMuted" />
    </Press>
  );
}

/**
 * Each disc after the first is pulled left by `space.m` and so covers the edge of the one before
 * it. Its own background and border set the two apart.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    button: {
      flexDirection: "row",
      alignItems: "center",
      gap: space.m,
      padding: space.m,
      borderRadius: radius.m,
      borderWidth: 1,
      borderColor: theme.border,
      backgroundColor: theme.surfaceMuted,
    },
    disc: {
      width: 32,
      height: 32,
      alignItems: "center",
      justifyContent: "center",
      borderRadius: radius.full,
      borderWidth: 1,
      borderColor: theme.borderStrong,
      backgroundColor: theme.card,
    },
    behind: { marginLeft: -space.m },
    picture: { width: 24, height: 24 },
    words: { flex: 1 },
  });
