import { Stack } from "expo-router";
import { StyleSheet } from "react-native";
import { Screen } from "@/shell/Screen";
import { QueryView } from "@/ui/QueryView";
import { touchSize } from "@/ui/scale";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { ListNotFound } from "../ListNotFound";
import { useList } from "../queries";
import { useListId } from "../useListId";
import { ListActions } from "./ListActions";
import { ListCharts } from "./ListCharts";

export function ListDetailScreen() {
  const id = useListId();
  return id ? <ListPage key={id} id={id} /> : <ListNotFound />;
}

/** One of the player's own lists of charts. */
function ListPage({ id }: { id: number }) {
  const styles = useThemedStyles(makeStyles);
  const query = useList(id);
  const { data, error, isFetching } = query;
  const list = data ?? undefined;
  // What is cached may be older than the list.
  if (data === null && !isFetching && !error) return <ListNotFound />;
  return (
    <Screen title={list?.name ?? "List"} scroll={false}>
      {list && (
        <Stack.Screen
          options={{
            headerRight: () => <ListActions list={list} />,
            headerTitleStyle: styles.title,
          }}
        />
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

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    // In browsers the header leaves room for one button, and there are three.
    title: { color: theme.text, paddingRight: 2 * touchSize },
  });
