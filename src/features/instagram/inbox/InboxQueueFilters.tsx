import type { InstagramThreadList } from "@/api/records/instagram";
import { Chip } from "@/ui/Chip";
import { Rail } from "@/ui/Rail";
import { Column } from "@/ui/Row";
import { SearchField } from "@/ui/SearchField";
import { useChosenInView } from "@/ui/useChosenInView";
import type { InboxQueue } from "./rules";

const queues: readonly (readonly [InboxQueue, string])[] = [
  ["active", "Active"],
  ["mine", "Mine"],
  ["unassigned", "Unassigned"],
  ["resolved", "Resolved"],
];

type InboxQueueFiltersProps = {
  search: string;
  onSearch: (search: string) => void;
  queue: InboxQueue;
  onQueue: (queue: InboxQueue) => void;
  /** Of the whole inbox. The service doesn't count whose they are. */
  counts: InstagramThreadList["counts"];
};

export function InboxQueueFilters(props: InboxQueueFiltersProps) {
  const { search, onSearch, queue: chosen, onQueue, counts } = props;
  const { rail, place } = useChosenInView(chosen);
  return (
    <Column gap="m">
      <SearchField
        value={search}
        onChangeText={onSearch}
        placeholder="Search conversations"
        accessibilityLabel="Search Instagram conversations"
      />
      <Rail ref={rail}>
        {queues.map(([queue, label]) => (
          <Chip
            key={queue}
            label={label}
            count={queue === "mine" ? undefined : counts?.[queue]}
            active={queue === chosen}
            onPress={() => onQueue(queue)}
            onLayout={place(queue)}
          />
        ))}
      </Rail>
    </Column>
  );
}
