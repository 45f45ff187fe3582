import type { ShoeModelStat, ShoeUser } from "@/api/records/shoes";
import { fmtNum } from "@/lib/figures";
import { readWhole } from "@/lib/numbers";

const counted = (count: unknown, one: string) => {
  const number = readWhole(count);
  return `${fmtNum(number)} ${number === 1 ? one : `${one}s`}`;
};

export const playerCount = (shoe: ShoeModelStat) => counted(shoe.player_count, "player");
export const colorCount = (shoe: ShoeModelStat) => counted(shoe.colorway_count, "color");

/** Those who wear the model, then those who could, then those who did; whoever has more pairs of it goes first. */
export const sortUsers = (users: readonly ShoeUser[]) =>
  [...users].sort(
    (a, b) =>
      Number(!!b.is_current_pair) - Number(!!a.is_current_pair) ||
      Number(!!b.has_active_pair) - Number(!!a.has_active_pair) ||
      readWhole(b.matching_shoe_count) - readWhole(a.matching_shoe_count),
  );
