import type { ShoeModelStat, ShoeUser } from "@/api/records/shoes";
import { plural } from "@/lib/labels";
import { readWhole } from "@/lib/numbers";

export const playerCount = (shoe: ShoeModelStat) => plural(shoe.player_count, "player");
export const colorCount = (shoe: ShoeModelStat) => plural(shoe.colorway_count, "color");

/** Players wearing the model, then owners, then former owners; within each group, those with more pairs first. */
export const sortUsers = (users: readonly ShoeUser[]) =>
  [...users].sort(
    (a, b) =>
      Number(!!b.is_current_pair) - Number(!!a.is_current_pair) ||
      Number(!!b.has_active_pair) - Number(!!a.has_active_pair) ||
      readWhole(b.matching_shoe_count) - readWhole(a.matching_shoe_count),
  );
