/*
 * Puts together the page on which charts are picked for one list. The song library fills the
 * picker, the list's own items tell it which charts are held, and one store of ticks is shared
 * between the picker and the bar below. The typed text reaches the picker late, while the field
 * shows it at once.
 */
import { useDeferredValue, useState } from "react";
import { songLibraryQuery } from "@/kit/chart/songLibrary";
import { Screen } from "@/shell/Screen";
import { useAuth } from "@/shell/session";
import { QueryView, RefreshFailure } from "@/ui/QueryView";
import { SearchField } from "@/ui/SearchField";
import { useDebounced } from "@/ui/useDebounced";
import { usePageQuery } from "@/ui/usePageQuery";
import { ListNotFound } from "../ListNotFound";
import { useList } from "../queries";
import { useListId } from "../useListId";
import { AddBar } from "./AddBar";
import { SongPicker } from "./SongPicker";
import { createTicks } from "./ticks";

const loadingFailed = "Failed to load songs";

export function BulkAddScreen() {
  const id = useListId();
  // The key gives each list a page of its own: with another id the ticks and the search text start
  // empty instead of being carried over to the wrong list.
  return id ? <BulkAddPage key={id} listId={id} /> : <ListNotFound />;
}

/** Adds any number of charts from the whole library to a list. */
function BulkAddPage({ listId }: { listId: number }) {
  const { user } = useAuth();
  const library = usePageQuery(songLibraryQuery(user?.id));
  // The picker doesn't wait for this query. Until it has data, no chart is marked as held.
  const list = useList(listId);
  // The function itself is passed, so the store is made once and stays the same object for the
  // life of the page. A tick changes what is in the store, not this state, so it doesn't re-render
  // the page.
  const [ticks] = useState(createTicks);
  const [text, setText] = useState("");
  // The songs re-render in the background, so that typing doesn't wait for them.
  const search = useDeferredValue(useDebounced(text));
  // This return has to stay below the hooks, which must run in the same order on each render.
  if (list.isMissing) return <ListNotFound />;
  return (
    <Screen
      title="Add charts"
      scroll={false}
      head={
        <>
          <SearchField value={text} onChangeText={setText} placeholder="Search title or artist…" />
          {library.data && <RefreshFailure query={library} errorText={loadingFailed} />}
          {library.data && (
            <RefreshFailure query={list} errorText="Could not load what the list holds." />
          )}
        </>
      }
    >
      <QueryView query={library} errorText={loadingFailed} fill quietRefresh>
        {({ songs }) => (
          <SongPicker songs={songs} search={search} held={list.data?.items} ticks={ticks} />
        )}
      </QueryView>
      <AddBar listId={listId} ticks={ticks} />
    </Screen>
  );
}
