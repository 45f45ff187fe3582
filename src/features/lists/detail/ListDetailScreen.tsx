/*
 * Opens the list named by the route and gives it a title, header buttons and its charts.
 */
import { HeaderRight } from "@/shell/HeaderRight";
import { Screen } from "@/shell/Screen";
import { QueryView } from "@/ui/QueryView";
import { ListNotFound } from "../ListNotFound";
import { useList } from "../queries";
import { useListId } from "../useListId";
import { ListActions } from "./ListActions";
import { ListCharts } from "./ListCharts";

export function ListDetailScreen() {
  const id = useListId();
  // The key remounts the page for another id, so an open dialog or a chosen item doesn't pass from
  // one list to the next.
  return id ? <ListPage key={id} id={id} /> : <ListNotFound />;
}

/** One of the player's own lists of charts. */
function ListPage({ id }: { id: number }) {
  const query = useList(id);
  const list = query.data ?? undefined;
  // A missing list takes the whole page away, with its header buttons. A failed load isn't treated
  // this way and is left to the QueryView.
  if (query.isMissing) return <ListNotFound />;
  // The query is passed on with pending decided only by whether there is a list, so a null answer
  // counts as still loading. The buttons wait for the list too.
  return (
    <Screen title={list ? list.name || "Untitled list" : "List"} scroll={false}>
      {list && (
        <HeaderRight>
          <ListActions list={list} />
        </HeaderRight>
      )}
      <QueryView
        query={{ ...query, data: list, isPending: !list }}
        errorText="Could not load this list."
        fill
        quietRefresh
      >
        {(shown) => shown && <ListCharts list={shown} query={query} />}
      </QueryView>
    </Screen>
  );
}
