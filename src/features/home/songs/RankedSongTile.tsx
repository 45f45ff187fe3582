/*
 * Puts two badges on a song tile: the rank at the top left and the number of plays at the bottom
 * right. They are handed to `SongTile` as children, which places them inside the jacket, and so
 * their absolute positions count from its edges.
 */
import { StyleSheet } from "react-native";
import type { PlayedSong } from "@/api/records/songPlays";
import { plural } from "@/lib/labels";
import { readNumber } from "@/lib/numbers";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { SongTile } from "./SongTile";

type RankedSongTileProps = { song: PlayedSong; rank: number; onPress: () => void };

/** A song with its rank and how often it was played. */
export function RankedSongTile({ song, rank, onPress }: RankedSongTileProps) {
  const styles = useThemedStyles(makeStyles);
  // The count is read as a number before it is worded, so that 1 gives "1 play" and 2 gives "2
  // plays".
  const plays = readNumber(song.play_count);
  return (
    <SongTile song={song} onPress={onPress}>
      <Txt kind="caption" weight="900" style={[styles.badge, styles.rank]}>
        #{rank}
      </Txt>
      <Txt kind="caption" weight="800" tabular style={[styles.badge, styles.plays]}>
        {plural(plays, "play")}
      </Txt>
    </SongTile>
  );
}

/**
 * The rank has fixed colours, light on a dark veil, as it lies on a picture in any theme. The
 * plays follow the theme's accent.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    badge: {
      position: "absolute",
      paddingHorizontal: space.s,
      paddingVertical: space.xxs,
      borderRadius: radius.s,
      overflow: "hidden",
    },
    rank: { top: 6, left: 6, color: "#f8fafc", backgroundColor: "rgba(5,8,6,0.72)" },
    plays: { right: 6, bottom: 6, color: theme.textOnAccent, backgroundColor: theme.accent },
  });
