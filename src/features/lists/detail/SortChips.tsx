/*
 * Shows the sort orders as chips in a rail and hands a choice to the sort setting, from where it
 * comes back as a prop.
 */
import { Chips } from "@/ui/Chips";
import { Rail } from "@/ui/Rail";
import { useChosenInView } from "@/ui/useChosenInView";
import { type ItemSort, LIST_SORT_OPTIONS } from "./sorting";
import { chooseListSort } from "./useListSort";

export function SortChips({ sort }: { sort: ItemSort }) {
  const { rail, place } = useChosenInView(sort);
  return (
    <Rail ref={rail}>
      <Chips
        options={LIST_SORT_OPTIONS}
        value={sort}
        onChange={(next) => void chooseListSort(next)}
        place={place}
      />
    </Rail>
  );
}
