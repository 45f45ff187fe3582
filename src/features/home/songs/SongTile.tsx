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
  label: string;
  onPress: () => void;
  /** Badges on the jacket. */
  children?: ReactNode;
};

export const artistOf = ({ artist }: ListedSong) => artist || "Unknown artist";

/** A song in a rail: its jacket, and below it the title and the artist. */
export function SongTile({ song, label, onPress, children }: SongTileProps) {
  const styles = useThemedStyles(makeStyles);
  const jacket = fullImageUrl(song.jacket_url);
  return (
    <Press dim={0.72} label={label} onPress={onPress} style={styles.tile}>
      <View style={styles.jacket}>
        {jacket && <Picture source={jacket} fadeMs={150} style={styles.picture} />}
        {children}
      </View>
      <Column>
        <Txt kind="label" weight="700" numberOfLines={1}>
          {song.title}
        </Txt>
        <Txt kind="small" color="textMuted" numberOfLines={1}>
          {artistOf(song)}
        </Txt>
      </Column>
    </Press>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    tile: { width: 172, gap: space.xs },
    jacket: {
      aspectRatio: 700 / 393,
      borderRadius: radius.m,
      overflow: "hidden",
      backgroundColor: theme.surfaceMuted,
    },
    picture: { position: "absolute", width: "100%", height: "100%" },
  });
