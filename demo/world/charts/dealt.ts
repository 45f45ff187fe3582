import type { DealtChart } from "@/api/records/tournaments";
import { isPhoenix2, playsLike, type StepChart } from "../songs/songs.ts";
import type { World } from "../world.ts";

/** A chart as whatever deals charts sends it. */
const asDealt = (chart: StepChart): DealtChart => ({
  id: chart.id,
  title: chart.song.title,
  artist: chart.song.artist,
  jacket_url: chart.song.jacket,
  mode: chart.mode,
  level: chart.level,
  plays_like: playsLike(chart),
});

type Deck = {
  lowest: number;
  highest: number;
  /** Singles and doubles, unless said otherwise. */
  modes?: readonly string[];
  isPhoenix2Only?: boolean;
  hasSteamLink?: boolean;
  /** Ids of charts that are out already. */
  without?: readonly unknown[];
};

/** Deals charts of different songs; fewer if the deck runs out. */
export function dealCharts(
  { songs, random }: Pick<World, "songs" | "random">,
  count: number,
  deck: Deck,
) {
  const { modes = ["Single", "Double"], without = [], hasSteamLink = true } = deck;
  const out = new Set(without.map((id) => songs.chart(id)?.song));
  const left = songs.charts.filter(
    ({ song, mode, level }) =>
      modes.includes(mode) &&
      level >= deck.lowest &&
      level <= deck.highest &&
      (!deck.isPhoenix2Only || isPhoenix2(song)) &&
      (hasSteamLink || !song.steamLinkExclusive) &&
      !out.has(song),
  );
  const bySong = [...Map.groupBy(left, ({ song }) => song).values()];
  return random.sample(bySong, count).map((charts) => asDealt(random.pick(charts)));
}
