import { ActivityIndicator, StyleSheet, View } from "react-native";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { colorOf } from "@/ui/colors";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { LoadFailure } from "@/ui/QueryView";
import { Column, Row } from "@/ui/Row";
import { Rule } from "@/ui/Rule";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { usePageQuery } from "@/ui/usePageQuery";
import { latestReleaseQuery } from "./queries";
import { SongRail } from "./SongRail";
import { SongTile } from "./SongTile";

const release = "phoenix2";

/** The newest songs of the game, each opening in the song library. */
export function LatestSongRelease() {
  const { theme } = useTheme();
  const query = usePageQuery(latestReleaseQuery());
  const { data } = query;
  if (query.isLoading) {
    return (
      <View aria-busy>
        <Rule />
        <ActivityIndicator size="small" color={theme.spinner} style={styles.loading} />
      </View>
    );
  }
  if (!data) return <LoadFailure query={query} text="Could not load the latest songs." />;
  return (
    <Column gap="s">
      <Row wrap gap="s" justify="space-between">
        <Txt kind="title" role="heading">
          Latest Phoenix 2 songs
        </Txt>
        <Press
          dim={0.72}
          hitSlop={12}
          label="View all Phoenix 2 exclusive songs"
          onPress={() => openPath(links.songs({ release, q: "" }))}
        >
          <Row>
            <Txt kind="small" weight="700" color="accent">
              All Phoenix 2
            </Txt>
            <IconSymbol name="chevron.right" size={16} color={colorOf(theme, "accent")} />
          </Row>
        </Press>
      </Row>
      <SongRail>
        {data.map((song) => (
          <SongTile
            key={song.song_group_key}
            song={song}
            onPress={() =>
              openPath(links.songs({ q: song.title, release, selected: song.song_group_key }))
            }
          />
        ))}
      </SongRail>
    </Column>
  );
}

const styles = StyleSheet.create({
  // As high as the songs will be, so that what is below stays in place.
  loading: { height: 171 },
});
