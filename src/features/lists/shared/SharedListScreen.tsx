import { useLocalSearchParams } from "expo-router";
import { links } from "@/shell/links";
import { goBack } from "@/shell/openPath";
import { Screen } from "@/shell/Screen";
import { QueryView } from "@/ui/QueryView";
import { EmptyState } from "@/ui/states";
import { usePageQuery } from "@/ui/usePageQuery";
import { sharedListQuery } from "./queries";
import { SharedCharts } from "./SharedCharts";

export function SharedListScreen() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const listId = String(Number(id) || 0);
  return listId === "0" ? <Missing /> : <SharedListPage key={listId} id={listId} />;
}

const Missing = () => (
  <Screen title="Shared list">
    <EmptyState title="List not found" actionLabel="Back" onAction={() => goBack(links.lists())} />
  </Screen>
);

/** A list that the members of a conversation work through together. */
function SharedListPage({ id }: { id: string }) {
  const query = usePageQuery(sharedListQuery(id));
  if (query.data === null) return <Missing />;
  return (
    <Screen title={query.data?.name || "Shared list"} scroll={false}>
      <QueryView query={query} errorText="Could not load this list." fill quietRefresh>
        {(list) => list && <SharedCharts id={id} list={list} query={query} />}
      </QueryView>
    </Screen>
  );
}
