/*
 * Ranks shoes by status, names them and rewrites a cabinet so that another pair is current,
 * without changing the objects passed in.
 */
import type { Id } from "@/api/address";
import type { CabinetShoe, ShoeCabinet } from "@/api/records/shoes";

/**
 * Being current outweighs a retirement date: a pair with both still ranks 0, ahead of 1 for
 * available pairs and 2 for retired ones.
 */
const rankOf = ({ is_current, retired_at }: CabinetShoe) => (is_current ? 0 : retired_at ? 2 : 1);

/** The current pair first, retired ones last. */
export const compareShoeStatus = (a: CabinetShoe, b: CabinetShoe) => rankOf(a) - rankOf(b);

export const shoeName = ({ make, model }: CabinetShoe) => `${make ?? ""} ${model ?? ""}`.trim();

/** The cabinet with another current pair. */
export function withCurrent(cabinet: ShoeCabinet, id: Id): ShoeCabinet {
  return {
    ...cabinet,
    active_shoe_id: id,
    shoes: cabinet.shoes.map((shoe) => {
      // Worked out anew for every pair, so the one that was current loses the flag. An id that
      // matches none leaves no pair current.
      const is_current = shoe.id === id;
      const status = is_current ? "current" : shoe.retired_at ? "retired" : "available";
      return { ...shoe, is_current, status };
    }),
  };
}
