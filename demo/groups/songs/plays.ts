/*
 * Answers questions about how often songs are played, read-only, from the plays held in the world.
 * Plays come grouped by song from songPlaysOf for totals, and by chart id from the world's plays
 * for the figures of a single chart. The stats of a song join the two: the group gives the totals,
 * then the song's own charts are walked one by one.
 */
import type {
  LatestRelease,
  ListedSong,
  MostPlayed,
  TavoroChartStats,
  TavoroSongStats,
} from "@/api/records/songPlays";
import type { Endpoints } from "../../call.ts";
import type { WorldPlay } from "../../world/plays.ts";
import { isPass } from "../../world/scoring.ts";
import { songPlaysOf } from "../../world/songs/plays.ts";
import { isPhoenix2, type Song, type StepChart } from "../../world/songs/songs.ts";

const asListed = ({ title, artist, jacket }: Song): ListedSong => ({
  song_group_key: title,
  title,
  artist,
  jacket_url: jacket,
});

/**
 * Counts distinct account objects, so ten plays by two players give 2.
 */
const playersOf = (plays: readonly WorldPlay[]) => new Set(plays.map(({ player }) => player)).size;

function chartStats(chart: StepChart, plays: readonly WorldPlay[]): TavoroChartStats {
  const passes = plays.filter(({ result }) => isPass(result));
  // A pass beats a higher score that failed: with a pass at 900000 and a fail at 950000, the pass
  // is best. Fails compete only when nobody passed. The spread copies the list, because sort works
  // in place. Without plays, best is undefined and drops out of the JSON.
  const [best] = [...(passes.length ? passes : plays)].sort(
    (a, b) => b.result.score - a.result.score,
  );
  return {
    mode: chart.mode,
    level: chart.level,
    plays: plays.length,
    players: playersOf(plays),
    passes: passes.length,
    best: best && {
      username: best.player.username,
      avatar: best.player.avatar,
      score: best.result.score,
      grade: best.result.grade,
      passing: isPass(best.result),
    },
  };
}

/** New songs, and how often the app's players play each. */
export const endpoints: Endpoints = (app, world) => {
  app.get("/api/songs/releases/latest", (c) =>
    c.json({
      songs: world().songs.songs.filter(isPhoenix2).slice(0, 12).map(asListed),
    } satisfies LatestRelease),
  );

  // The order is that of the map from songPlaysOf, as nothing is sorted here. A missing,
  // non-numeric or zero limit becomes 12.
  app.get("/api/songs/most-played", (c) =>
    c.json({
      songs: [...songPlaysOf(world().plays)]
        .slice(0, Number(c.req.query("limit")) || 12)
        .map(([song, plays]) => ({ ...asListed(song), play_count: plays.length })),
    } satisfies MostPlayed),
  );

  app.get("/api/songs/tavoro-song-stats", (c) => {
    const { plays, songs } = world();
    const song = songs.songs.find(({ title }) => title === c.req.query("title"));
    const all = (song && songPlaysOf(plays).get(song)) ?? [];
    // A song nobody has played, like an unknown title, answers with zero totals and no charts, not
    // with an error.
    const charts = all.length && song ? song.charts : [];
    return c.json({
      total_plays: all.length,
      players: playersOf(all),
      charts: charts.map((chart) => chartStats(chart, plays.on(chart.id))),
    } satisfies TavoroSongStats);
  });
};
