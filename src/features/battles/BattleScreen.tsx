/*
 * Shows one battle by the id in its address, or says why it can't. The outer component reads the
 * address and mounts the inner one, which loads the battle and hands it to BattleRoom. The
 * signed-in user's id goes into the query, and is undefined for a guest.
 */
import { useQueryClient } from "@tanstack/react-query";
import { useLocalSearchParams } from "expo-router";
import { refreshAll } from "@/api/cache";
import { clampLevel } from "@/kit/contests/levels";
import { errorText } from "@/lib/errors";
import { goBack } from "@/shell/openPath";
import { Screen } from "@/shell/Screen";
import { useAuth } from "@/shell/session";
import { Button } from "@/ui/Button";
import { RefreshFailure, useLoadError } from "@/ui/QueryView";
import { Column, Row } from "@/ui/Row";
import { EmptyState, LoadingState } from "@/ui/states";
import { useAfterChange } from "@/ui/useAfterChange";
import { usePageItem } from "@/ui/usePageQuery";
import { battleQuery } from "./queries";
import { BattleRoom } from "./room/BattleRoom";

/** A 1v1 battle, run by its host. Anybody with the link can follow a public one, even signed out. */
export function BattleScreen() {
  // A missing id becomes empty text, which the inner component treats as an unavailable battle and
  // not as one still loading.
  const { id = "", initial_level } = useLocalSearchParams<{ id: string; initial_level?: string }>();
  // The key mounts everything anew when the id changes, so no state from one battle carries over
  // to the next.
  return <Battle key={id} id={id} firstLevel={clampLevel(initial_level)} />;
}

function Battle({ id, firstLevel }: { id: string; firstLevel: number }) {
  const { user } = useAuth();
  const query = usePageItem(battleQuery(id, user?.id));
  const { data: battle, isFetching, refetch } = query;
  const error = useLoadError(query);
  // On the first load there is no earlier status, so the check on before keeps that from counting
  // as a change.
  const client = useQueryClient();
  // Whoever follows the battle has seen its end: the page before must not call it live.
  useAfterChange(battle?.status, (before) => before && refreshAll(client, { marksOnly: true }));
  // Just one of three states shows. Loaded data comes first: if a later refresh fails, the room
  // stays and carries the failure message inside. Without data, an error or an empty id leads to
  // the unavailable page, and anything else to the loading state.
  return (
    <Screen title={battle?.name || "1v1 Battle"} refresh={[query]}>
      {battle && (
        <BattleRoom id={id} battle={battle} firstLevel={firstLevel}>
          <RefreshFailure query={query} errorText="Could not refresh this battle." />
        </BattleRoom>
      )}
      {!battle && !error && id !== "" && <LoadingState fill />}
      {!battle && (error || id === "") && (
        <Column fill gap="l" justify="center">
          <EmptyState
            title="Battle unavailable"
            body={errorText(error, "This battle may have been removed.")}
          />
          <Row gap="m" justify="center">
            <Button variant="secondary" label="Back" onPress={() => goBack()} />
            <Button label="Try again" busy={isFetching} onPress={() => void refetch()} />
          </Row>
        </Column>
      )}
    </Screen>
  );
}
