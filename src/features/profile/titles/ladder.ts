import type { LadderKey, LadderTitle, PlayerTitles, TitleLadder } from "@/api/records/titles";
import { fmtNum, percentOf } from "@/lib/figures";
import { clamp, readNumber } from "@/lib/numbers";

export const LADDER_LABELS: Readonly<Record<LadderKey, string>> = {
  total: "Total",
  single: "Single",
  double: "Double",
};

export const hardestFirst = (titles: readonly LadderTitle[]) =>
  [...titles].sort((a, b) => readNumber(b.threshold) - readNumber(a.threshold));

/** How much of the next title's PUMBILITY the player has, in percent. */
export const shareOfNext = ({ pumbility, next }: TitleLadder) =>
  clamp(percentOf(readNumber(pumbility), readNumber(next?.threshold)), 0, 100);

/** The title that the player bears, and the one of this ladder if it is another. */
export function currentTitle({ active_title: active }: PlayerTitles, { current }: TitleLadder) {
  const earned = current?.name;
  return {
    name: active || earned || "BEGINNER",
    earned: active && earned && earned !== active ? earned : undefined,
  };
}

/** "Total Pumbility 12,345 · unlocked 13/18" */
export function ladderLine(key: LadderKey, { pumbility, titles }: TitleLadder) {
  const all = titles ?? [];
  const unlocked = all.filter((title) => title.unlocked).length;
  return `${LADDER_LABELS[key]} Pumbility ${fmtNum(pumbility)} · unlocked ${unlocked}/${all.length}`;
}
