/*
 * Lays out the top of the song sheet: the jacket, then title and artist, then the close button.
 * The song itself is enough to draw it; the line of totals joins once the caller has them.
 */
import { StyleSheet, View } from "react-native";
import { fullImageUrl } from "@/api/images";
import type { ListedSong, TavoroSongStats } from "@/api/records/songPlays";
import { plural } from "@/lib/labels";
import { Picture } from "@/platform/Picture";
import { CloseButton } from "@/ui/CloseButton";
import { Column, Row } from "@/ui/Row";
import { radius } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { artistOf } from "../SongTile";

type SongStatsHeadProps = {
  song: ListedSong;
  /** Missing until they are loaded. */
  totals: Omit<TavoroSongStats, "charts"> | undefined;
  onClose: () => void;
};

/**
 * The sheet passes its query's data as the totals, so title and artist can be read while the
 * figures still load, and the totals line is left out until then.
 */
export function SongStatsHead({ song, totals, onClose }: SongStatsHeadProps) {
  const { theme } = useTheme();
  // Without a usable address only the muted box is drawn, which keeps the title in the same place.
  const jacket = fullImageUrl(song.jacket_url);
  return (
    <Row gap="m" align="flex-start">
      <View style={[styles.jacket, { backgroundColor: theme.surfaceMuted }]}>
        {jacket && <Picture source={jacket} fadeMs={120} style={size} />}
      </View>
      <Column fill gap="xxs">
        <Txt kind="heading" weight="800" numberOfLines={2} role="heading">
          {song.title}
        </Txt>
        <Txt kind="small" color="textMuted" numberOfLines={1}>
          {artistOf(song)}
        </Txt>
        {totals && (
          <Txt kind="small" weight="700" color="accent">
            {plural(totals.total_plays, "play")} · {plural(totals.players, "player")} at Tavoro
          </Txt>
        )}
      </Column>
      <CloseButton onPress={onClose} />
    </Row>
  );
}

/**
 * Shared by the picture and the box around it, so that the picture fills the box exactly and the
 * rounded corners clip it.
 */
const size = { width: 86, height: 48 };

const styles = StyleSheet.create({
  jacket: { ...size, borderRadius: radius.s, overflow: "hidden" },
});
