/*
 * Reads the pick's id from the route, loads the pick and hands it to the page, or says that the id
 * is missing.
 */
import { useLocalSearchParams } from "expo-router";
import { Screen } from "@/shell/Screen";
import { QueryView } from "@/ui/QueryView";
import { EmptyState } from "@/ui/states";
import { usePageItem } from "@/ui/usePageQuery";
import { PickPage } from "./PickPage";
import { pickQuery } from "./queries";

export function SongOfWeekDetailScreen() {
  const { id = "" } = useLocalSearchParams<{ id: string }>();
  // An empty id sends no request. Below, `key={id}` remounts the page for another pick, so a reply
  // begun on one doesn't carry over.
  const pick = usePageItem({ ...pickQuery(id), enabled: !!id });
  return (
    <Screen title={pick.data?.song_title_snapshot || "Song of the Week"} scroll={false}>
      {id ? (
        <QueryView query={pick} errorText="Pick not found." fill quietRefresh>
          {(loaded) => <PickPage key={id} id={id} pick={loaded} query={pick} />}
        </QueryView>
      ) : (
        <EmptyState title="Missing pick id." fill />
      )}
    </Screen>
  );
}
