/*
 * Makes up what players say about charts: tier votes, notes, skill suggestions and linked videos.
 * chartTalkOf builds it all from the world's players, songs and plays. Votes, notes, the first
 * player's suggestions and the videos draw in turn from one random generator, so another order or
 * an extra draw changes everything after it. The result is mutable lists and maps, and skillsOf
 * reads the suggestions back to decide which skills a chart has.
 */
import type { SkillChip } from "@/api/records/songs";
import { clamp } from "@/lib/numbers";
import type { Account } from "../accounts.ts";
import { popularCharts } from "../habits.ts";
import { createIds } from "../ids.ts";
import { kept } from "../kept.ts";
import type { Plays } from "../plays.ts";
import { createRandom, type Random } from "../random.ts";
import { isPass } from "../scoring.ts";
import {
  createVideoId,
  isPhoenix2,
  type Songs,
  type StepChart,
  skills,
  tiers,
} from "../songs/songs.ts";
import { day, hour } from "../time.ts";

type Note = { id: number; chartId: number; author: Account; body: string };

/**
 * Holds the user's id where a note holds the account itself, so a search by player has to compare
 * ids here.
 */
export type Suggestion = {
  id: number;
  chartId: number;
  userId: string;
  /**
   * Only "approved" has an effect in skillsOf; among several approved ones for a chart, the last
   * in the list counts.
   */
  status: string;
  skills: SkillChip[];
  review_note: string;
  at: number;
};

/** Without "Unrecorded". */
export const votableTiers = tiers.slice(0, -1);

/**
 * The most popular chart gets each of these once; the other charts with notes get one picked at
 * random.
 */
const remarks = [
  "The run after the break starts on the left foot, whatever it looks like.",
  "Stand one panel further back for the last thirty seconds.",
  "There is a fake-out at the second chorus: the arrows stop, the song doesn’t.",
  "Bring water.",
  "Fine on cabinet 2, cruel on cabinet 1: the upper left panel there needs a firm step.",
  "Speed 4.5 reads best, the slow part at 88 BPM is only eight steps.",
  "You can bracket the whole middle section.\n\nIf you can’t yet, alternate and breathe on the holds.",
  "후반부 트위스트 주의! 오른발부터 시작하세요.",
  "Easier than half of the charts one level below.",
  "The ending is copied from the intro, mirrored.",
  "Good first chart of its level.",
  "Everybody misses the last arrow. Everybody.",
];

/** Vote counts for the most passed charts, in rotation. */
const voteCounts = [9, 11, 3, 2, 1, 5, 3, 7, 1, 2];

/**
 * Gives up to 60 charts a map from player id to tier name, drawn from those who passed the chart.
 */
function createVotes(random: Random, songs: Songs, plays: Plays) {
  const [favourite] = popularCharts(songs);
  const ranked = songs.charts
    .map((chart) => {
      // The set counts a player once per chart, however often they passed it.
      const passes = plays.on(chart.id).filter(({ result }) => isPass(result));
      return { chart, passers: [...new Set(passes.map(({ player }) => player.id))] };
    })
    .sort((a, b) => b.passers.length - a.passers.length);
  // Moves the favourite to place 0 even if other charts have more passers, and keeps the order of
  // the rest. Place 0 decides its number of votes and their spread.
  const mostPassed = [
    ...ranked.filter(({ chart }) => chart === favourite),
    ...ranked.filter(({ chart }) => chart !== favourite),
  ].slice(0, 60);
  return new Map(
    mostPassed.map(({ chart, passers }, place) => {
      const official = votableTiers.indexOf(chart.tier ?? "Medium");
      // Place 0 asks for 9 voters, place 1 for 11, and place 10 starts again with 9. The 9 votes
      // on the favourite cover tiers 0 to 4, the first four of them twice.
      const voters = random.sample(passers, voteCounts[place % voteCounts.length] as number);
      // Elsewhere opinions stay within one step of the official tier, with "Medium" standing in
      // for a chart without one. The clamp keeps the index within 0 to 6, so -1 becomes 0.
      const votes = voters.map((voter, index): [string, string] => {
        // The chart with the most votes has the widest spread.
        const opinion = place === 0 ? index % 5 : clamp(official + random.int(-1, 1), 0, 6);
        return [voter, votableTiers[opinion] as string];
      });
      return [chart.id, new Map(votes)];
    }),
  );
}

function createNotes(
  random: Random,
  players: readonly Account[],
  songs: Songs,
  nextId: () => number,
): Note[] {
  // Whoever has not accepted the guidelines writes no notes.
  const authors = players.filter(({ guidelines_accepted }) => guidelines_accepted);
  const discussed = popularCharts(songs)[0] as StepChart;
  // If the popular chart is among the 40 it is dropped, not replaced, because it already has all
  // the remarks.
  const others = random.sample(songs.charts, 40).filter((chart) => chart !== discussed);
  return [
    ...remarks.map((body) => ({ chartId: discussed.id, body })),
    ...others.map(({ id }) => ({ chartId: id, body: random.pick(remarks) })),
  ].map((note) => ({ id: nextId(), author: random.pick(authors), ...note }));
}

/**
 * The last chart of each song that isPhoenix2 lets through. The order is shared: the player's own
 * suggestions take the first five, and the proposals of others start after them.
 */
const suggestible = ({ songs }: Songs) =>
  songs.filter(isPhoenix2).flatMap(({ charts }) => charts.slice(-1));

/** One suggestion for each possible review, on the first charts that accept any. */
function createSuggestions(
  random: Random,
  { id: userId }: Account,
  songs: Songs,
  nextId: () => number,
  at: number,
): Suggestion[] {
  const open = suggestible(songs);
  const answers = [
    ["pending", ""],
    ["approved", "Spot on, thank you."],
    ["rejected", "There are no brackets in it: look at the second verse again."],
    ["rejected", ""],
    ["on hold", "We ask somebody who has passed it."],
  ] as const;
  // Pairs each answer with the chart at the same index, so there must be at least five suggestible
  // charts.
  return answers.map(([status, review_note], index) => {
    const chart = open[index] as StepChart;
    const proposed = random.sample(skills, random.int(2, 5));
    return { id: nextId(), chartId: chart.id, userId, status, skills: proposed, review_note, at };
  });
}

/** What other players propose. The first two compete for one chart; the third changes nothing. */
function createProposals(
  players: readonly Account[],
  songs: Songs,
  nextId: () => number,
  start: number,
): Suggestion[] {
  // A generator of its own keeps these draws from shifting those that chartTalkOf makes for the
  // videos afterwards.
  const random = createRandom("skill proposals");
  const charts = suggestible(songs).slice(5);
  const rivals = charts[0] as StepChart;
  // Needs a chart that already has skills, since its proposal repeats exactly those.
  const tagged = charts.find((chart) => chart !== rivals && chart.skills.length) as StepChart;
  const others = charts.filter((chart) => chart !== rivals && chart !== tagged);
  // At most 29 proposals. The proposers go round all players but the first: place 0 belongs to
  // players[1], and after the last it starts there again. The times climb in steps of seven hours,
  // from 210 hours before the start at place 0 to 14 hours at place 28.
  return [rivals, rivals, tagged, ...others.slice(0, 26)].map((chart, place) => {
    const added = random.sample(skills, random.int(2, 6));
    // Some proposals only add to the present skills, others replace them. Inside this callback the
    // name hides the imported function.
    const kept = random.chance(0.6) ? chart.skills : [];
    return {
      id: nextId(),
      chartId: chart.id,
      userId: (players[1 + (place % (players.length - 1))] as Account).id,
      status: "pending",
      skills: chart === tagged ? chart.skills : [...new Set([...kept, ...added])],
      review_note: "",
      at: start - (30 - place) * 7 * hour,
    };
  });
}

/** Videos that a player has linked to charts. */
const createVideos = (random: Random, { id: userId }: Account, songs: Songs) =>
  [songs.find("Paper Lantern", "Single", 9), songs.find("Moonlit Stairway", "Single", 16)].map(
    (chart) => ({ userId, chartId: chart?.id, url: `https://youtu.be/${createVideoId(random)}` }),
  );

/** Tier votes, notes, skill suggestions and videos for charts. */
export const chartTalkOf = kept(({ players, songs, plays, start }) => {
  // The calls below share this generator, and their order is part of the result.
  const random = createRandom(60);
  const [player] = players as [Account, ...Account[]];
  const nextNote = createIds("chart note");
  const nextSuggestion = createIds("skill suggestion");
  return {
    nextNote,
    nextSuggestion,
    /** Each player's tier vote, by chart. */
    votes: createVotes(random, songs, plays.start),
    notes: createNotes(random, players, songs, nextNote),
    suggestions: [
      ...createSuggestions(random, player, songs, nextSuggestion, start - 9 * day),
      ...createProposals(players, songs, nextSuggestion, start),
    ],
    videos: createVideos(random, player, songs),
  };
});

type ChartTalk = ReturnType<typeof chartTalkOf>;

/** An approved suggestion replaces the chart's skills. */
export const skillsOf = ({ suggestions }: ChartTalk, chart: StepChart) =>
  suggestions.findLast(({ chartId, status }) => chartId === chart.id && status === "approved")
    ?.skills ?? chart.skills;
