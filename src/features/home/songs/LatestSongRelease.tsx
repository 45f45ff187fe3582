/*
 * Shows the newest songs as a rail of tiles on the home page. The cached query supplies the songs,
 * and each tile opens the library with its title searched and its group selected. The link in the
 * heading goes to the same release without a search.
 */
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Rule } from "@/ui/Rule";
import { Section } from "@/ui/Section";
import { useTheme } from "@/ui/theme";
import { usePageQuery } from "@/ui/usePageQuery";
import { latestReleaseQuery } from "./queries";
import { SongRail } from "./SongRail";
import { SongTile } from "./SongTile";

const release = "phoenix2";

/** The newest songs of the game, each opening in the song library. */
export function LatestSongRelease() {
  const { theme } = useTheme();
  const { data, isLoading } = usePageQuery(latestReleaseQuery());
  if (isLoading) {
    return (
      <View aria-busy>
        <Rule />
        <ActivityIndicator size="small" color={theme.spinner} style={styles.loading} />
      </View>
    );
  }
  // Nothing to show and no longer loading, as after a failed read: the whole section goes, heading
  // included.
  if (!data) return null;
  return (
    <Section
      large
      title="Latest Phoenix 2 songs"
      more={{
        label: "All Phoenix 2",
        spoken: "View all Phoenix 2 exclusive songs",
        role: "button",
        // The empty search is passed on purpose. Without it the library could keep the title that
        // a tile had searched for, and show one song instead of all.
        onPress: () => openPath(links.songs({ release, q: "" })),
      }}
    >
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
    </Section>
  );
}

const styles = StyleSheet.create({
  // As high as the songs will be, so that what is below stays in place.
  loading: { height: 171 },
});
