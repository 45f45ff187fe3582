import { Chip } from "@/ui/Chip";
import { Rail } from "@/ui/Rail";
import { useChosenInView } from "@/ui/useChosenInView";
import { type ItemSort, LIST_SORT_OPTIONS } from "./sorting";
import { chooseListSort } from "./useListSort";

export function SortChips({ sort }: { sort: ItemSort }) {
  const { rail, place } = useChosenInView(sort);
  return (
    <Rail ref={rail}>
      {LIST_SORT_OPTIONS.map(({ value, label }) => (
        <Chip
          key={value}
          label={label}
          active={value === sort}
          onPress={() => void chooseListSort(value)}
          onLayout={place(value)}
        />
      ))}
    </Rail>
  );
}
