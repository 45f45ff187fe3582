import type { SkillChip, SongRelease } from "@/api/records/songs";
import { lazy } from "../lazy.ts";
import { createRandom, type Random } from "../random.ts";
import { createSongNames } from "./names.ts";

export type Song = {
  title: string;
  artist: string;
  /** The path of its picture; empty if there is none. */
  jacket: string;
  release: SongRelease | null;
  phoenix2Exclusive: boolean;
  steamLinkExclusive: boolean;
  bpm: number | string | null;
  seconds: number;
  /** The catalogue doesn't know how long it is. */
  isUntimed?: boolean;
  charts: StepChart[];
};

export type StepChart = {
  id: number;
  song: Song;
  mode: string;
  level: number;
  steps: number;
  /** How hard it really is, on the scale of levels. Scores depend on it. */
  strain: number;
  /** The number of players on its leaderboard. */
  boardPlayers: number;
  /** Its level in the game's earlier version. */
  earlierLevel: number;
  tier: string | null;
  skills: SkillChip[];
  videoId: string;
};

export const tiers = "VeryEasy Easy Medium Hard VeryHard Overrated Underrated Unrecorded".split(
  " ",
);

export const skills: readonly SkillChip[] = Object.entries({
  twists: "Twists",
  crossovers: "Crossovers",
  brackets: "Brackets",
  bracket_runs: "Bracket runs",
  runs: "Runs",
  "long-runs": "Endless runs",
  drills: "Drills",
  jumps: "Jumps",
  triples: "Triples",
  quads: "Quads",
  hands: "Hands",
  jacks: "Jacks",
  "foot-switch": "Footswitches",
  gallops: "Chassés",
  staircases: "Staircases",
  side_switch: "Pad changes",
  stamina: "Stamina",
  "slow-part": "Slow sections",
  speed_change: "Speed changes",
  holds: "Holds",
  hold_steps: "Steps around holds",
  spins: "Spins",
  splits: "Splits",
  rhythm: "Odd rhythms",
}).map(([slug, name]) => ({ slug, name }));

/** The lowest level that asks for a skill, where easy charts don't. No chart asks for hands yet. */
const askedFrom: Readonly<Record<string, number>> = {
  twists: 9,
  crossovers: 7,
  drills: 9,
  "long-runs": 17,
  triples: 15,
  brackets: 16,
  bracket_runs: 20,
  quads: 19,
  hands: 99,
  jacks: 8,
  "foot-switch": 11,
  gallops: 12,
  staircases: 13,
  side_switch: 10,
  stamina: 18,
  "slow-part": 14,
  speed_change: 10,
  hold_steps: 13,
  spins: 21,
  splits: 22,
  rhythm: 14,
};

/** What the skills of a chart may be: nobody tags charts for several players, nor those made by players. */
const canAskFor = (mode: string, level: number, { slug }: SkillChip) =>
  mode !== "CoOp" && mode !== "UCS" && level >= (askedFrom[slug] ?? 1);

const modes: Record<string, string> = {
  S: "Single",
  D: "Double",
  C: "CoOp",
  U: "UCS",
  R: "Relay",
};

/** Songs with fixed charts, for tests that need one by name and for extreme levels. */
const toldCharts: Record<string, string> = {
  "Paper Lantern": "S4 S9 S14 S18 D10 D16 D20 C2",
  "Thunder Drumline": "S7 S13 S19 S22 D15 D21 D24",
  "Moonlit Stairway": "S6 S11 S16 S20 D17 D22",
  "Neon Tide": "S5 S10 S15 S21 D12 D18 D23 C3",
  "Winter Arcade": "S3 S8 S12 S17 D9 D14 D19",
  Fireflies: "S1 S2 S7 D4 D5 D6 C4",
  "100%": "S23 S25 S26 D25 D26 D27 D28",
  "e^(iπ) + 1 = 0": "S24 S25 D24 D26 D27 C5",
  "A/B/A/B": "S8 D12 R12",
  "…": "",
};

const releaseOf =
  (game: string, game_label: string) =>
  (version: string, name: string): SongRelease => ({ game, game_label, version, name });
const phoenix2 = releaseOf("phoenix2", "Phoenix 2");
const phoenix = releaseOf("phoenix", "Phoenix");

/** Latest first, as in the catalogue. */
const releases: readonly (readonly [songs: number, release: SongRelease | null])[] = [
  [8, phoenix2("1.04", "Harbour Lights")],
  [9, phoenix2("1.03", "Second Helping")],
  [18, phoenix2("1.00", "Opening Night")],
  // Marked as Phoenix 2 songs only by their flag.
  [35, null],
  [40, phoenix("2.08", "Last Orders")],
  [60, phoenix("2.00", "Wide Awake")],
  [90, phoenix("1.05", "Monsoon")],
  [130, phoenix("1.00", "First Flight")],
  [30, null],
];

/** What a record says about its chart. */
export const chartFacts = ({ song, mode, level }: StepChart) => ({
  song_title: song.title,
  mode,
  level,
  jacket_url: song.jacket,
});

export const isPhoenix2 = (song: Song) =>
  song.phoenix2Exclusive || song.release?.game === "phoenix2";

/** Enough players have scores on it to measure its difficulty. */
export const isJudged = ({ boardPlayers }: StepChart) => boardPlayers >= 20;

export const playsLike = (chart: StepChart) => (isJudged(chart) ? chart.strain : null);

/** Open films, since a made-up id shows an error. */
export const videoIds =
  "aqz-KE-bpKQ eRsGyueVLvQ R6MlUcmOul8 TLkA0RELQ1g WhWc3b3KhnY Y-rmzh0PI3c SkVqJ1SGeL0 _cMxraX_5RE".split(
    " ",
  );

/** Takes eleven draws, or all that is drawn after it would change. */
export const createVideoId = (random: Random) =>
  Array.from({ length: 11 }, () => random.pick(videoIds)).at(-1) as string;

/** Some singles and doubles up to the song's highest level: "S5 S9 S14 D11 D16". */
function composeCharts(random: Random) {
  const hardest = random.int(9, 24);
  const ladder = (mode: string, top: number, lowest: number, count: number) => {
    const levels: string[] = [];
    for (let level = top; levels.length < count && level >= lowest; level -= random.int(2, 5)) {
      levels.unshift(mode + level);
    }
    return levels;
  };
  return [
    ...ladder("S", hardest, 1, random.int(2, 4)),
    ...ladder("D", Math.min(27, hardest + random.int(-1, 2)), 4, random.int(1, 4)),
    ...(random.chance(0.13) ? [`C${random.int(2, 5)}`] : []),
  ].join(" ");
}

/** The official tier, from how much harder the chart is than its level. Each level has a tier without charts. */
function officialTier(random: Random, excess: number, level: number) {
  const rare = tiers.slice(5).filter((_, place) => place !== (level + 1) % 3);
  if (random.chance(0.06)) return random.pick(rare);
  return tiers[[-1, -0.35, 0.35, 1].filter((step) => excess > step).length] as string;
}

function createChart(random: Random, song: Song, text: string): Omit<StepChart, "id"> {
  const mode = modes[text.charAt(0)] as string;
  const level = Number(text.slice(1));
  const isRated = mode === "Single" || mode === "Double";
  const excess = isRated ? (random.next() + random.next() + random.next() - 1.5) * 2.2 : 0;
  const hasBoard = isRated && level >= 20 && random.chance(0.94);
  return {
    song,
    mode,
    level,
    steps: Math.round((song.seconds / 100) * (mode === "CoOp" ? 700 : 80 + level * 42)),
    strain: mode === "CoOp" ? 8 + 2 * level : Math.round((level + excess) * 100) / 100,
    boardPlayers: hasBoard ? random.int(1, random.chance(0.1) ? 15 : 900) : 0,
    earlierLevel: random.chance(0.08) ? Math.max(1, level + random.pick([-1, 1])) : level,
    tier: isRated ? officialTier(random, excess, level) : null,
    skills: random
      .sample(skills, isPhoenix2(song) ? random.int(0, 1) : random.int(0, 5))
      .filter((skill) => canAskFor(mode, level, skill))
      .concat(mode === "Relay" ? skills.slice(0, 1) : []),
    videoId: random.chance(0.4) ? createVideoId(random) : "",
  };
}

function composeSongs() {
  const random = createRandom(420);
  let lastId = 0;
  const addCharts = (song: Song, texts: string) => {
    for (const text of texts.split(" ").filter(Boolean)) {
      lastId += 1;
      song.charts.push({ id: lastId, ...createChart(random, song, text) });
    }
  };

  const origins = releases.flatMap(([count, release]) => Array(count).fill(release));
  const songs = createSongNames(random, origins.length).map(({ title, artist }, index) => {
    const release: SongRelease | null = origins[index];
    const song: Song = {
      title,
      artist: random.chance(0.02) ? "" : artist,
      jacket:
        random.chance(0.03) && index > 80
          ? ""
          : `/pictures/jacket/${encodeURIComponent(title)}.svg`,
      release,
      phoenix2Exclusive: !release && index < 70,
      steamLinkExclusive: !release && index < 40,
      bpm: random.pick([random.int(90, 220), random.int(120, 190), "88-176", null]),
      seconds: title.includes("SHORT CUT") ? random.int(65, 80) : random.int(88, 142),
      isUntimed: index >= 300,
      charts: [],
    };
    addCharts(song, toldCharts[title] ?? composeCharts(random));
    return song;
  });
  // Some songs also have charts made by players.
  const playable = songs.filter((song) => song.charts.length > 0);
  for (const song of random.sample(playable, 25)) addCharts(song, `U${random.int(8, 24)}`);
  return songs;
}

/** All worlds have the same songs and charts, since much is computed from a chart and remembered by it. */
const catalogue = lazy(() => {
  const songs = composeSongs();
  const charts = songs.flatMap((song) => song.charts).sort((a, b) => a.id - b.id);
  const told = [...songs, ...charts].map((record) => ({ record, fields: { ...record } }));
  return { songs, charts, told };
});

/** The charts from before the start. */
export const seededCharts = (): readonly StepChart[] => catalogue().charts;

/** Undoes what administrators have changed in songs and charts. */
export function restoreSongs() {
  for (const { record, fields } of catalogue().told) Object.assign(record, fields);
}

export function createSongs() {
  const songs = [...catalogue().songs];
  const charts = [...catalogue().charts];
  const byId = new Map(charts.map((chart) => [chart.id, chart]));
  const random = createRandom("new charts");
  let lastId = charts.length;

  return {
    songs,
    charts,
    chart: (id: unknown) => byId.get(Number(id)),
    /** Adds a chart such as "D14" to a new song. */
    addChart(song: Song, text: string) {
      lastId += 1;
      const chart = { id: lastId, ...createChart(random, song, text) };
      song.charts = [...song.charts, chart];
      charts.push(chart);
      byId.set(chart.id, chart);
    },
    removeChart(chart: StepChart) {
      chart.song.charts = chart.song.charts.filter((other) => other !== chart);
      charts.splice(charts.indexOf(chart), 1);
      byId.delete(chart.id);
    },
    /** A chart by its name: `find("Paper Lantern", "Single", 18)`. */
    find: (title: string, mode: string, level: number) =>
      charts.find((chart) => {
        return chart.song.title === title && chart.mode === mode && chart.level === level;
      }),
  };
}

export type Songs = ReturnType<typeof createSongs>;
