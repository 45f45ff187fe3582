import type { TitleLadder } from "@/api/records/titles";

/** The skill titles: where each family begins, and how far apart its ten levels are. */
const families = [
  ["Intermediate", 5_000, 1_000],
  ["Advanced", 14_150, 150],
  ["Expert", 15_600, 400],
] as const;

const skillTitles = [
  { name: "Beginner", threshold: 0 },
  ...families.flatMap(([family, first, step]) =>
    Array.from({ length: 10 }, (_, place) => {
      return { name: `${family} LV.${place + 1}`, threshold: first + step * place };
    }),
  ),
].map((title, place) => ({ id: place + 1, ...title }));

/** What a rating earns. The last one is no step of the ladder. */
const allTitles = [
  ...skillTitles,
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

/** The skill titles alone, the easiest first. */
export const skillTitlesAt = (rating: number) =>
  skillTitles.map((title) => ({ ...title, unlocked: title.threshold <= rating }));

/** "Advanced", for a rating that earns "Advanced LV.3". */
export const familyAt = (rating: number) => ladderOf(rating).current?.name?.split(" ")[0] ?? "";
