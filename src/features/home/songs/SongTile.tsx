/*
 * Draws one song as a pressable tile for the rails. Whoever uses it decides what a press does and
 * may lay badges over the jacket. Title and artist keep to one line each, so that tiles in a rail
 * stay equally high.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { fullImageUrl } from "@/api/images";
import type { ListedSong } from "@/api/records/songPlays";
import { Picture } from "@/platform/Picture";
import { Press } from "@/ui/Press";
import { Column } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

type SongTileProps = {
  song: ListedSong;
  onPress: () => void;
  /** Badges on the jacket. */
  children?: ReactNode;
};

/**
 * An empty artist counts as missing too, which is why this uses || and not ??.
 */
export const artistOf = ({ artist }: ListedSong) => artist || "Unknown artist";

/** A song in a rail: its jacket, and below it the title and the artist. */
export function SongTile({ song, onPress, children }: SongTileProps) {
  const styles = useThemedStyles(makeStyles);
  // Without a jacket no picture is drawn. The box keeps its size and shows its muted background,
  // and the badges stay where they are.
  const jacket = fullImageUrl(song.jacket_url);
  return (
    <Press dim={0.72} onPress={onPress} style={styles.tile}>
      <Column>
        <Txt kind="label" weight="700" numberOfLines={1}>
          {song.title}
        </Txt>
        <Txt kind="small" color="textMuted" numberOfLines={1}>
          {artistOf(song)}
        </Txt>
      </Column>
      <View style={styles.jacket}>
        {jacket && <Picture source={jacket} fadeMs={150} style={styles.picture} />}
        {children}
      </View>
    </Press>
  );
}

/**
 * The tile is 172 wide, and the ratio makes the jacket 172 × 393 / 700, about 97 high, before any
 * picture has loaded. The picture is positioned absolutely, so its own size can't change that.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    // The title comes first for those who listen.
    tile: { width: 172, gap: space.xs, flexDirection: "column-reverse" },
    jacket: {
      aspectRatio: 700 / 393,
      borderRadius: radius.m,
      overflow: "hidden",
      backgroundColor: theme.surfaceMuted,
    },
    picture: { position: "absolute", width: "100%", height: "100%" },
  });
