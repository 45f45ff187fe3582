import type { TitleLadder } from "@/api/records/titles";

const levels = (name: string, count: number) =>
  Array.from({ length: count }, (_, place) => `${name} LV.${place + 1}`);

/** What a rating earns: a title for every 1,000 points. */
const allTitles = [
  ...["Newcomer", ...levels("Riser", 10), ...levels("Climber", 7)].map((name, place) => ({
    id: place + 1,
    name,
    threshold: 1_000 * place,
  })),
  { id: 101, name: "Ten Thousand and Counting", threshold: 10_000 },
];

/** The ladder of Doubles ends earlier than the others. */
const highest = new Map([["Double", 15_000]]);

/** How far somebody with that rating has come: in one mode, or in all together. */
export function ladderOf(rating: number, mode = ""): TitleLadder {
  const top = highest.get(mode) ?? Number.POSITIVE_INFINITY;
  const titles = allTitles.filter(({ threshold }) => threshold <= top);
  const ranked = titles.filter(({ id }) => id <= 100);
  const next = ranked.find(({ threshold }) => threshold > rating);
  return {
    pumbility: rating,
    titles: titles.map((title) => ({ ...title, unlocked: title.threshold <= rating })),
    current: ranked.findLast(({ threshold }) => threshold <= rating),
    next: next ? { ...next, remaining: next.threshold - rating } : null,
  };
}
