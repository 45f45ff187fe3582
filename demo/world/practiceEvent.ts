import { kept } from "./kept.ts";
import type { StepChart } from "./songs/songs.ts";

/** A chart as the organisers list it. */
export type ListedChart = {
  key: string;
  title: string;
  mode: string;
  /** As printed on the poster. */
  listedLevel: number;
  /** None for a song that the game doesn't have yet. */
  chart?: StepChart;
  newIn?: string;
};

type Round = {
  name: string;
  field: string;
  format: string;
  groups: { label?: string; charts: ListedChart[] }[];
};

type Tournament = { key: string; name: string; rounds: Round[] };

export const chartsOf = ({ rounds }: Tournament) =>
  rounds.flatMap(({ groups }) => groups.flatMap(({ charts }) => charts));

type Plan = readonly [
  name: string,
  field: string,
  format: string,
  levels: string,
  perLevel: number,
];

const speedPlan: readonly Plan[] = [
  ["Qualifiers", "Everybody", "Three songs, total score", "S15 S16 D15 D16", 5],
  ["Round of 32", "32 players", "Best of three", "S17 S18 D17 D18", 5],
  ["Round of 16", "16 players", "Best of three", "S19 S20 D19 D20", 4],
  ["Quarter-finals", "8 players", "Best of three", "S21 S22 D21", 4],
  // One level is played again.
  ["Semi-finals", "4 players", "Best of five", "S22 D22 D23", 4],
  ["Final", "2 players", "Best of five, last song hidden until the day", "S23 S24 D24", 4],
];

const shortPlan: readonly Plan[] = [
  ["Group stage", "12 players", "Total score", "S15 D16", 3],
  ["Final", "3 players", "One song", "S18", 3],
];

const version = "v3";

/** The speed tournament that players practise for, with the song list of each of its contests. */
export const practiceEventOf = kept(({ songs, plays }) => {
  const playersOn = ({ id }: StepChart) =>
    new Set(plays.start.on(id).map(({ player }) => player)).size;
  /** Organisers pick what many people know. */
  const wellKnown = (name: string, count: number) =>
    songs.charts
      .filter(({ mode, level }) => mode !== "CoOp" && mode.charAt(0) + level === name)
      .map((chart) => ({ chart, players: playersOn(chart) }))
      .sort((a, b) => b.players - a.players)
      .slice(0, count)
      .map(({ chart }) => chart);

  const listed = (chart: StepChart): ListedChart => ({
    key: `c${chart.id}`,
    title: chart.song.title,
    mode: chart.mode,
    // Some posters still have the level of the game's earlier version.
    listedLevel: chart.earlierLevel,
    chart,
    newIn: chart.id % 9 === 0 ? version : undefined,
  });
  const asRound = ([name, field, format, levels, perLevel]: Plan): Round => ({
    name,
    field,
    format,
    groups: levels.split(" ").map((level) => ({ charts: wellKnown(level, perLevel).map(listed) })),
  });

  const speed = speedPlan.map(asRound);
  speed[5]?.groups.push({
    label: "Tie-break",
    charts: [
      { key: "night-market", title: "Night Market (Speed Cut)", mode: "Double", listedLevel: 25 },
    ],
  });
  const tournaments: [Tournament, ...Tournament[]] = [
    { key: "male", name: "Male Speed Tournament", rounds: speed },
    { key: "female", name: "Female Speed Tournament", rounds: shortPlan.map(asRound) },
    // Its list isn't out yet.
    { key: "junior", name: "Junior Speed Tournament", rounds: [] },
  ];
  return {
    event: { name: "V1A VOZ Speed Weekend", location: "Porto", song_list_version: version },
    tournaments,
  };
});
