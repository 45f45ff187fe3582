/*
 * Draws the search field and the queue chips that stand above the conversations. It keeps neither
 * the search text nor the chosen queue itself: both come in as props and each change goes back
 * through a callback, so the parent does the filtering.
 */
import type { InstagramThreadList } from "@/api/records/instagram";
import { Chips } from "@/ui/Chips";
import { Rail } from "@/ui/Rail";
import { Column } from "@/ui/Row";
import { SearchField } from "@/ui/SearchField";
import { useChosenInView } from "@/ui/useChosenInView";
import type { InboxQueue } from "./rules";

/**
 * The chips stand in this order. Each value is also the key under which its number is looked up in
 * counts; Mine is left without one. A count of 0 is passed on as 0, while a null or absent one
 * becomes undefined.
 */
const queues: readonly { value: InboxQueue; label: string }[] = [
  { value: "active", label: "Active" },
  { value: "mine", label: "Mine" },
  { value: "unassigned", label: "Unassigned" },
  { value: "resolved", label: "Resolved" },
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
        <Chips
          options={queues.map((queue) => ({
            ...queue,
            count: queue.value === "mine" ? undefined : (counts?.[queue.value] ?? undefined),
          }))}
          value={chosen}
          onChange={onQueue}
          place={place}
        />
      </Rail>
    </Column>
  );
}
