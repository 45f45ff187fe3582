/*
 * Works out the whole title list of the score site from nothing but a rating. The skill titles and
 * the P.B titles compare the rating with their own threshold. The other tracks have no data of
 * their own, so `titlesFor` takes the share of unlocked skill titles as the reach, and `titlesOf`
 * turns that into a number of earned names. Numbers are given last, by position, so a title put in
 * between shifts those after it.
 */
import type { PiugameTitle } from "@/api/records/siteAccount";
import { skillTitlesAt } from "./ladders.ts";

type Track = {
  family: string;
  /** In the order in which they are earned. */
  names: readonly string[];
  /**
   * Places count from 0 here and in `target`, hence the `place + 1` in the tracks.
   */
  requirement: (place: number) => string;
  /** How much of something each title asks for. Without it, a title has no progress. */
  target?: (place: number) => number;
  /** Which share of the track a player with all skill titles has earned. */
  share: number;
  /** How far every player has come with the title they earn next. */
  next?: number;
};

const levels = (name: string) =>
  Array.from({ length: 10 }, (_, place) => `${name} LV.${place + 1}`);

const skill = (family: string, name: string, mode: string, share: number, next: number): Track => ({
  family,
  names: levels(name),
  // From 5 charts of level 14 for the first title to 50 of level 23 for the tenth.
  requirement: (place) => `Pass ${5 * (place + 1)} ${mode} charts of level ${14 + place} or higher`,
  target: (place) => 5 * (place + 1),
  share,
  next,
});

const tracks: readonly Track[] = [
  skill("S", "Runner", "Singles", 0.8, 0.5),
  skill("S", "Bracketeer", "Singles", 0.5, 0.9),
  skill("D", "Twister", "Doubles", 0.4, 0.5),
  skill("D", "Wanderer", "Doubles", 0.1, 0),
  {
    family: "CO-OP",
    names: [
      "Good Company",
      "In Step",
      "Two Left Feet, Two Right Feet",
      "Quartet",
      "Shared Credit",
      "Full House",
      "Neighbours",
      "No Elbows",
      "Twin Engines",
      "One Heart, Eight Shoes and Not a Single Miss Between Them",
    ],
    requirement: (place) => `Pass ${3 * (place + 1)} CoOp charts`,
    target: (place) => 3 * (place + 1),
    share: 0.1,
    next: 0,
  },
  {
    family: "LEGACY",
    names: [
      "Old Guard",
      "Rubber Soles",
      "Coin Collector",
      "Last Train Home",
      "Night Shift",
      "Bar Hugger",
      "Sunday Regular",
      "Blue Arrow",
      "Red Arrow",
      "Centre Panel",
      "Summer League",
      "Winter League",
    ],
    requirement: () => "Earned on an earlier version of the game",
    share: 0.1,
  },
  {
    family: "",
    names: [
      "First Steps",
      "Warmed Up",
      "Early Bird",
      "Night Owl",
      "Weekender",
      "Globetrotter",
      "Encore",
      "Perfectionist",
      "Steady Beat",
      "All-Rounder",
      "Marathon",
      "Comeback",
      "Curtain Call",
      "Lucky Sevens",
      "Golden Shoes",
    ],
    requirement: (place) => `Play on ${10 * (place + 1)} different days`,
    share: 0.1,
  },
];

/**
 * With a share of 0.8 and a reach of 0.5, a track of ten has its first four titles earned. The
 * fifth is under way and the rest are at zero.
 */
function titlesOf({ family, names, requirement, target, share, next = 0 }: Track, reach: number) {
  const earned = Math.round(names.length * share * reach);
  return names.map((name, place): PiugameTitle => {
    const goal = target?.(place);
    // A goal of 25 with a `next` of 0.5 shows 12 of 25, as the count is rounded down but the ratio
    // isn't.
    const ratio = place < earned ? 1 : place === earned ? next : 0;
    return {
      name,
      family,
      owned: place < earned,
      requirement: requirement(place),
      progress:
        goal === undefined ? undefined : { current: Math.floor(goal * ratio), target: goal, ratio },
    };
  });
}

function ratingTitle(family: string, name: string, target: number, rating: number): PiugameTitle {
  // A threshold of 0 counts as reached, without dividing by it. The ratio stops at 1, while the
  // progress still shows the full rating.
  const ratio = target ? Math.min(1, rating / target) : 1;
  return {
    name,
    family,
    owned: ratio === 1,
    requirement: `Reach a PUMBILITY of ${target.toLocaleString("en")}`,
    progress: { current: rating, target, ratio },
  };
}

/** Every title of the score site, and how far somebody with that rating has come. */
export function titlesFor(rating: number) {
  const skillTitles = skillTitlesAt(rating);
  const reach = skillTitles.filter(({ unlocked }) => unlocked).length / skillTitles.length;
  return [
    ...skillTitles.map(({ name, threshold }) => ratingTitle("PHOENIX", name, threshold, rating)),
    ...tracks.flatMap((track) => titlesOf(track, reach)),
    ...Array.from({ length: 10 }, (_, place) => {
      // Ten steps from 14,000 to 23,000. A rating of 16,500 owns the first three.
      const target = 14_000 + 1_000 * place;
      return ratingTitle("P.B", `Pumbility ${target}`, target, rating);
    }),
  ].map((title, index): PiugameTitle => ({ no: 1_001 + index, ...title }));
}
