import { createRandom, hash } from "../random.ts";
import { completeResult, isPass, playChart, type Result } from "../scoring.ts";
import type { StepChart } from "../songs/songs.ts";
import { day } from "../time.ts";

// Looked up once, as in `random.ts`.
const { max, min } = Math;

/** A player of the score site's public boards who doesn't use the app. */
export type Stranger = {
  name: string;
  /** The chance in their results. */
  seed: number;
  avatar: string;
  /** Of singles and doubles. Some are much better in one of them. */
  skill: Readonly<Record<string, number>>;
  /** How many of the charts around their skill they have played. */
  variety: number;
};

type StrangerPlay = { id: number; chart: StepChart; result: Result; at: number };

const first =
  "NEON TINY LAZY HYPER PIXEL VELVET COSMO RUSTY SOLAR MINT TURBO GHOST SLEEPY PAPER COBALT LUCKY ECHO MOCHI STORM " +
  "ZERO KIWI LUNA GRAND DIZZY CHILI AMBER POLAR RETRO SUNNY FUZZY DUSKY PLUM";
const second =
  "OTTER STEP TOAST FOX PANDA BYTE HEEL COMET NOODL WOLF TEMPO RADIO LEAF MANGO CROW SHOE PILOT WAVE BEAN DRUM TIGER " +
  "MAPLE SPARK GOOSE KOALA BRICK VIOLA ROBOT JAZZ MOTH PEARL CIDER ATLAS QUARK LEMON KITE";

const count = 1_045;

/** The last of them know fewer and fewer charts. The app's occasional players stand among those. */
const beginners = 250;

/** From the strongest player of the world down to those who have just found the hard charts. */
function createStrangers(): Stranger[] {
  const random = createRandom("strangers");
  const names = first.split(" ").flatMap((one) => second.split(" ").map((two) => one + two));
  return random.sample(names, count).map((name, place) => {
    const skill = 26.5 - (11 * place) / count;
    const lean = 4 * (random.next() * 2 - 1) ** 5;
    return {
      name,
      seed: hash(name),
      avatar: random.chance(0.8) ? `/pictures/avatar/${name}.svg` : "",
      skill: { Single: skill + lean, Double: skill - lean },
      // Some only ever play a few charts: they are on the boards of those, and on no other.
      variety: random.chance(0.05) ? 0.01 : 0.2 * min(1, (count - place) / beginners),
    };
  });
}

export const strangers: readonly Stranger[] = createStrangers();

/** Harder charts are tried by people who aren't up to them. */
const hardest = 25.5;

const appeals = new WeakMap<StepChart, number>();

/** How likely somebody up to it has played a chart, compared with an easy one. Asked a million times for a full board. */
function appeal(chart: StepChart) {
  const known = appeals.get(chart);
  if (known !== undefined) return known;
  const { strain, boardPlayers } = chart;
  // The fewer can play a chart, the more of them do.
  const challenge = 1.3 ** max(0, min(strain, hardest) - 20);
  const found = boardPlayers ? challenge * min(1, boardPlayers / 100) : challenge;
  appeals.set(chart, found);
  return found;
}

/** A stranger's best pass of a chart, always the same one. It needs none of the others, so a single board is quickly made. */
export function strangerResult({ seed, skill, variety }: Stranger, chart: StepChart) {
  const own = skill[chart.mode] ?? 0;
  const above = min(chart.strain, hardest) - own;
  if (above < -6 || above > 0.5) return undefined;
  const random = createRandom(seed + 7_919 * chart.id);
  if (!random.chance(variety * appeal(chart))) return undefined;
  const result = playChart(random, chart, own, false);
  return isPass(result) ? result : undefined;
}

/** A stranger's best plays, always the same ones. */
export function strangerPlays(stranger: Stranger, charts: readonly StepChart[], now: number) {
  const random = createRandom(stranger.name);
  return charts.flatMap((chart): StrangerPlay[] => {
    const result = strangerResult(stranger, chart);
    if (!result) return [];
    return [{ id: random.int(1, 1e9), chart, result, at: now - random.int(1, 900) * day }];
  });
}

/** The same with what some of them replaced, oldest first. */
export const withEarlierPlays = (bests: readonly StrangerPlay[]) =>
  bests
    .flatMap((best) => {
      const { id, chart, result, at } = best;
      const score = result.score - 500 - (id % 9_000);
      return id % 3
        ? [best]
        : [
            { id: id + 1, chart, result: completeResult(chart, { score }), at: at - 20 * day },
            best,
          ];
    })
    .sort((a, b) => a.at - b.at);
