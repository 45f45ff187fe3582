/*
 * Reads the session id from the route, loads the room and chooses between the room, a “not found”
 * page, an error with a retry and a loading state. A loaded session comes first, so a failed
 * refresh doesn't replace a room that can still be shown.
 */
import { useLocalSearchParams } from "expo-router";
import { ApiError } from "@/api/client";
import { links } from "@/shell/links";
import { goBack } from "@/shell/openPath";
import { Screen } from "@/shell/Screen";
import { useLoadError } from "@/ui/QueryView";
import { EmptyState, ErrorState, LoadingState } from "@/ui/states";
import { LiveRoom } from "./LiveRoom";
import { useRoom } from "./queries";

/** The room of a live session, and afterwards its recap. */
export function LiveSessionScreen() {
  const { id = "" } = useLocalSearchParams<{ id: string }>();
  const query = useRoom(id);
  const { data: room, isFetching } = query;
  const error = useLoadError(query);
  // `room` counts here because a session is tested first below: an answer without a session is a
  // missing one. An empty id counts too, and of the errors only a 404. A 500 leads to the retry
  // instead.
  const isMissing = !id || room || (error instanceof ApiError && error.status === 404);
  // The id serves as key of the room, so moving to another session starts with fresh state and no
  // leftover pending end or open sheet.
  return (
    <Screen title={room?.session?.title || "Live"} scroll={false}>
      {room?.session ? (
        <LiveRoom key={id} id={id} room={room} session={room.session} query={query} />
      ) : isMissing ? (
        <EmptyState
          fill
          icon="tv.fill"
          title="Session not found"
          actionLabel="Back"
          onAction={() => goBack(links.liveSessions())}
        />
      ) : error ? (
        <ErrorState
          fill
          error={error}
          fallback="Could not load this session."
          onRetry={() => void query.refetch()}
          busy={isFetching}
        />
      ) : (
        <LoadingState fill />
      )}
    </Screen>
  );
}
