/*
 * Opens the shared list whose id the route gives, or says that it wasn't found.
 */
import { Screen } from "@/shell/Screen";
import { QueryView } from "@/ui/QueryView";
import { usePageQuery } from "@/ui/usePageQuery";
import { ListNotFound } from "../ListNotFound";
import { useListId } from "../useListId";
import { sharedListQuery } from "./queries";
import { SharedCharts } from "./SharedCharts";

export function SharedListScreen() {
  const id = useListId();
  // Without a usable id no query is made. The key gives each list a fresh page, so a member picked
  // in one isn't carried into the next.
  return id ? <SharedListPage key={id} id={String(id)} /> : <Missing />;
}

const Missing = () => <ListNotFound title="Shared list" />;

/** A list that the members of a conversation work through together. */
function SharedListPage({ id }: { id: string }) {
  const query = usePageQuery(sharedListQuery(id));
  // Only null means that the list doesn't exist. While it loads, `data` is undefined and QueryView
  // takes over.
  if (query.data === null) return <Missing />;
  return (
    <Screen title={query.data?.name || "Shared list"} scroll={false}>
      <QueryView query={query} errorText="Could not load this list." fill quietRefresh>
        {(list) => list && <SharedCharts id={id} list={list} query={query} />}
      </QueryView>
    </Screen>
  );
}
