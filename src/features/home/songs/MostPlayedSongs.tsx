/*
 * Shows the most played songs with their ranks on the home page. Pressing a tile stores its song
 * as the chosen one, which the figures' modal receives, and closing clears it again. The modal is
 * also given the way on to the library.
 */
import { useState } from "react";
import type { PlayedSong } from "@/api/records/songPlays";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Section } from "@/ui/Section";
import { usePageQuery } from "@/ui/usePageQuery";
import { mostPlayedQuery } from "./queries";
import { RankedSongTile } from "./RankedSongTile";
import { SongRail } from "./SongRail";
import { SongTavoroStatsModal } from "./statistics/SongTavoroStatsModal";

/**
 * Names no release, unlike the links of the newest songs, because a song played often may belong
 * to another one.
 */
const openSongPage = ({ title, song_group_key }: PlayedSong) =>
  openPath(links.songs({ q: title, selected: song_group_key }));

/** What the app's players play most. A song opens its figures, and from there its place in the library. */
export function MostPlayedSongs() {
  const { data = [] } = usePageQuery(mostPlayedQuery());
  const [chosen, setChosen] = useState<PlayedSong>();
  // Loading, a failed read and an empty list all end here, so the section appears only once there
  // are songs.
  if (data.length === 0) return null;
  return (
    <Section large title="Most played at Tavoro">
      <SongRail>
        {data.map((song, index) => (
          <RankedSongTile
            key={song.song_group_key}
            song={song}
            rank={index + 1}
            onPress={() => setChosen(song)}
          />
        ))}
      </SongRail>
      <SongTavoroStatsModal
        song={chosen}
        onClose={() => setChosen(undefined)}
        onOpenSongPage={openSongPage}
      />
    </Section>
  );
}
