import type { CatalogueChart } from "@/api/records/catalogue";

/** A chart to choose or already chosen. */
export type ChartChoice = {
  id: number;
  title: string;
  artist: string;
  mode: string;
  level: number;
  jacket_url: string;
};

/** A song with its charts. */
export type ChartGroup = {
  key: string;
  title: string;
  artist: string;
  jacket_url: string;
  charts: ChartChoice[];
};

export const groupLimit = 80;

export const modeFilters = [
  { value: "all", label: "All" },
  { value: "Single", label: "Single" },
  { value: "Double", label: "Double" },
  { value: "CoOp", label: "Co-Op" },
] as const;
export type ModeFilter = (typeof modeFilters)[number]["value"];

const modes = ["Single", "Double", "CoOp"];
const placeOf = (mode: string) => (modes.includes(mode) ? modes.indexOf(mode) : modes.length);

/** "S", "D" or "C"; empty for other modes. */
const modeShort = (mode: unknown) => (modes.includes(String(mode)) ? String(mode).charAt(0) : "");

/** "S18". */
export const choiceLabel = ({ mode, level }: Pick<ChartChoice, "mode" | "level">) =>
  `${modeShort(mode)}${level || ""}`;

/** Made once: comparing by `localeCompare` would make one for each pair. */
const byTitle = new Intl.Collator(undefined, { sensitivity: "base" });

const placesIn = new WeakMap<readonly CatalogueChart[], Map<string, number>>();

/** Where each title stands among all. Phones compare slowly, so a search doesn't sort them anew at each letter. */
function titlePlaces(rows: readonly CatalogueChart[]) {
  let places = placesIn.get(rows);
  if (!places) {
    const titles = [...new Set(rows.map(({ title }) => title ?? ""))].sort(byTitle.compare);
    places = new Map(titles.map((title, place) => [title, place]));
    placesIn.set(rows, places);
  }
  return places;
}

/** The songs with a chart of this mode whose title or artist contains the words, by title. */
export function groupCharts(rows: readonly CatalogueChart[], search: string, filter: ModeFilter) {
  const words = search.trim().toLowerCase();
  const places = titlePlaces(rows);
  const placeOfSong = ({ title }: ChartGroup) => places.get(title) ?? 0;
  const groups = new Map<string, ChartGroup>();
  for (const { id, title, artist: by, mode, level, jacket_url: jacket } of rows) {
    if (!title || !mode || !level || (filter !== "all" && mode !== filter)) continue;
    const artist = by || "";
    if (words && !`${title} ${artist}`.toLowerCase().includes(words)) continue;
    const jacket_url = jacket || "";
    const key = `${title}|${artist}`;
    const group = groups.get(key) ?? { key, title, artist, jacket_url, charts: [] };
    groups.set(key, group);
    if (group.charts.some((chart) => chart.mode === mode && chart.level === level)) continue;
    group.charts.push({ id, title, artist, mode, level, jacket_url });
  }
  const shown = [...groups.values()]
    .sort((a, b) => placeOfSong(a) - placeOfSong(b))
    .slice(0, groupLimit);
  for (const { charts } of shown) {
    charts.sort((a, b) => placeOf(a.mode) - placeOf(b.mode) || a.level - b.level);
  }
  return shown;
}
