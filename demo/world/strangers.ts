import type { BoardPlay } from "./boardMoves.ts";
import { createRandom } from "./random.ts";
import { completeResult, isPass, playChart } from "./scoring.ts";
import type { StepChart } from "./songs.ts";
import { day } from "./time.ts";

/** A player of the score site's public boards who doesn't use the app. */
export type Stranger = { name: string; avatar: string; skill: number; variety: number };

const first =
  "NEON TINY LAZY HYPER PIXEL VELVET COSMO RUSTY SOLAR MINT TURBO GHOST SLEEPY PAPER COBALT LUCKY ECHO MOCHI STORM " +
  "ZERO KIWI LUNA GRAND DIZZY CHILI AMBER POLAR RETRO SUNNY FUZZY DUSKY PLUM";
const second =
  "OTTER STEP TOAST FOX PANDA BYTE HEEL COMET NOODL WOLF TEMPO RADIO LEAF MANGO CROW SHOE PILOT WAVE BEAN DRUM TIGER " +
  "MAPLE SPARK GOOSE KOALA BRICK VIOLA ROBOT JAZZ MOTH PEARL CIDER ATLAS QUARK LEMON KITE";

const count = 1_140;

/** From the strongest player of the world down to those who have just found the hard charts. */
export function createStrangers(): Stranger[] {
  const random = createRandom("strangers");
  const names = first.split(" ").flatMap((one) => second.split(" ").map((two) => one + two));
  return random.sample(names, count).map((name, place) => ({
    name,
    avatar: random.chance(0.8) ? `/pictures/avatar/${name}.svg` : "",
    skill: 26.5 - 12.5 * (place / count) ** 2,
    // Some only ever play a few charts: they are on the boards of those, and on no other.
    variety: random.chance(0.05) ? 0.01 : 0.35,
  }));
}

/**
 * A stranger's best plays, always the same ones. They lie around their skill, for some of them much higher in one
 * mode than in the other.
 */
export function strangerPlays(
  { name, skill, variety }: Stranger,
  charts: readonly StepChart[],
  now: number,
) {
  const random = createRandom(name);
  const lean = 6 * (random.next() * 2 - 1) ** 5;
  const isNear = ({ mode, strain }: StepChart) => {
    const above = strain - skill - (mode === "Single" ? lean : -lean);
    return above > -4.5 && above < 0.5;
  };
  return charts
    .filter((chart) => isNear(chart) && random.chance(variety))
    .map((chart): BoardPlay => {
      const at = now - random.int(1, 900) * day;
      const result = playChart(random, chart, skill, false);
      return { id: random.int(1, 1e9), chart, result, at };
    })
    .filter(({ result }) => isPass(result));
}

/** The same with what some of them replaced, oldest first. */
export const withEarlierPlays = (bests: readonly BoardPlay[]) =>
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
