/*
 * Shows a dialog with the statistics of one song, and is open for as long as a song is passed in.
 * A single query, made from the song's title, feeds both the head, which takes the totals, and the
 * scrolling chart list, which also handles loading and failure. The button below closes the dialog
 * and leads on to the song's page.
 */
import { StyleSheet, View } from "react-native";
import type { PlayedSong } from "@/api/records/songPlays";
import { IconSymbol } from "@/ui/IconSymbol";
import { Overlay } from "@/ui/Overlay";
import { Press } from "@/ui/Press";
import { radius, space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { usePageQuery } from "@/ui/usePageQuery";
import { songStatsQuery } from "../queries";
import { SongStats } from "./SongStats";
import { SongStatsHead } from "./SongStatsHead";

type SongTavoroStatsModalProps = {
  /** Opens the sheet. */
  song: PlayedSong | undefined;
  onClose: () => void;
  onOpenSongPage: (song: PlayedSong) => void;
};

/** How the app's players play one song, chart by chart. */
export function SongTavoroStatsModal(props: SongTavoroStatsModalProps) {
  const { song, onClose, onOpenSongPage } = props;
  const styles = useThemedStyles(makeStyles);
  // Hooks must run in the same order on every render, so this one stands before the early return
  // and is switched off while there is no song. The title in the key gives another song its own
  // cached answer.
  const stats = usePageQuery({ ...songStatsQuery(song?.title ?? ""), enabled: !!song });
  if (!song) return null;
  // Closes first, then navigates. The song is held by this closure, so it is still at hand after
  // the owner has cleared its own.
  const openSongPage = () => {
    onClose();
    onOpenSongPage(song);
  };
  return (
    <Overlay onClose={onClose} motion="fade" placement="centre" dim={0.78} style={styles.place}>
      <View role="dialog" aria-modal aria-label={song.title} style={styles.card}>
        <SongStatsHead song={song} totals={stats.data} onClose={onClose} />
        <SongStats query={stats} />
        <Press label="Open song page" dim={0.75} onPress={openSongPage} style={styles.button}>
          <Txt kind="label" weight="800" color="textOnAccent">
            Open song page
          </Txt>
          <IconSymbol name="chevron.right" size={14} color="textOnAccent" />
        </Press>
      </View>
    </Overlay>
  );
}

/**
 * The card may take 82% of the height at most. Head and button keep their size, and the list
 * between them shrinks.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    place: { alignItems: "center", paddingHorizontal: space.l },
    card: {
      width: "100%",
      maxWidth: 460,
      maxHeight: "82%",
      gap: space.m,
      padding: space.l,
      backgroundColor: theme.card,
      borderRadius: radius.l,
      borderWidth: 1,
      borderColor: theme.border,
    },
    button: {
      flexDirection: "row",
      alignItems: "center",
      justifyContent: "center",
      gap: space.xs,
      minHeight: touchSize,
      borderRadius: radius.m,
      backgroundColor: theme.accent,
    },
  });
