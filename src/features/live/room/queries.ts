/*
 * Connects the room to the service: polling it, reporting presence, and three writes for linking a
 * stream, ending the session and changing co-hosts. The writes share a pattern. Each edits the
 * cached room on success, and if the answer is lost it fetches the room to see whether the change
 * took effect. Such a fetched room goes through the same success handler as a normal answer, so
 * both must have a compatible shape.
 */
import { useQueryClient } from "@tanstack/react-query";
import { useEffect, useState } from "react";
import type { Id } from "@/api/address";
import { changeCached } from "@/api/cache";
import { isShut } from "@/api/client";
import { lookWhether, NotSent } from "@/api/lostAnswers";
import type { LiveEndResult, LiveSessionDetail } from "@/api/records/live";
import { liveApi } from "@/api/registry";
import { currentSession } from "@/api/session";
import { syncHeartRateAfterPiugameSync } from "@/kit/heartRate/syncHeartRate";
import { isLive } from "@/kit/live/liveSession";
import { fetchLiveSession, liveSessionQuery } from "@/kit/live/queries";
import { readLiveDetail } from "@/kit/live/readLive";
import { refreshScores } from "@/kit/scoreSite/syncStatus";
import { plural } from "@/lib/labels";
import { recordFrom } from "@/lib/records";
import { useAuth } from "@/shell/session";
import { notify, notifyFailure } from "@/ui/dialogs";
import { useIsInFront } from "@/ui/InFront";
import { usePageItem } from "@/ui/usePageQuery";
import { useSlow } from "@/ui/useSlow";
import { useWrite } from "@/ui/useWrite";
import { isActiveIn, type Participant, withParticipant } from "./room";

const pollMs = 8_000;
const presenceMs = 25_000;

/** The room, polled for as long as it runs. */
export const useRoom = (id: string) =>
  usePageItem({
    ...liveSessionQuery(id),
    enabled: id !== "",
    // False stops the polling. It goes on while there is no data, so a failed first load is tried
    // again, and ends once the session isn't live or the error is one that isShut recognises.
    refetchInterval: ({ state: { data, error } }) =>
      (!data || isLive(data.session)) && !isShut(error) && pollMs,
  });

/** Counts the user among the viewers for as long as the room runs and no other page covers it. */
export function usePresence(id: string, isRunning: boolean) {
  // The hook has to come first: behind isRunning it would be skipped on some renders, which breaks
  // React's rule of a fixed hook order.
  const isWatching = useIsInFront() && isRunning;
  useEffect(() => {
    if (!isWatching) return;
    // A failed report is dropped quietly, since the next one follows 25 seconds later.
    const tell = () => void liveApi.sessionPresence(id).catch(() => undefined);
    // The interval waits a full period before its first call, so without this a viewer would go
    // unreported for the first 25 seconds.
    tell();
    const timer = setInterval(tell, presenceMs);
    // Also runs when the room changes or another page covers it, so at most one timer is alive per
    // use of this hook.
    return () => clearInterval(timer);
  }, [id, isWatching]);
}

/**
 * Gives the writes two ways to update what is shown: change edits the cached room at once, and
 * refresh has the room and the lists of sessions fetched anew.
 */
function useRoomCache(id: string) {
  const client = useQueryClient();
  const { queryKey } = liveSessionQuery(id);
  return {
    client,
    change: (change: (room: LiveSessionDetail) => LiveSessionDetail) =>
      changeCached(client, { queryKey }, change),
    refresh() {
      void client.invalidateQueries({ queryKey });
      void client.invalidateQueries({ queryKey: ["live-sessions"] });
    },
  };
}

export function useStreamLink(id: string) {
  const { change, refresh } = useRoomCache(id);
  return useWrite({
    name: "link-stream",
    item: id,
    nowOrNever: true,
    mutationFn: (url: string): Promise<unknown> => liveApi.updateSession(id, { stream_url: url }),
    // The link counts as set only if the room now holds exactly the address that was sent.
    recover: (url) =>
      lookWhether(
        () => fetchLiveSession(id),
        ({ session }) => session?.stream_url === url,
      ),
    // The cached room gets the address first, so the screen needn't wait for the refetch that
    // follows.
    onSuccess(_, url) {
      change((room) => ({ ...room, session: { ...room.session, stream_url: url } }));
      refresh();
    },
    onError: (error) => notifyFailure("Could not link stream", error),
  });
}

/** The answer to the end of a session, or the whole room if that answer was lost. */
type Ended = LiveEndResult & LiveSessionDetail;

/**
 * Ends the session and reports how that is going. Besides the write's own state it keeps the id of
 * the recap post, which comes with the answer and not with the room's cached data.
 */
export function useEndSession(id: string) {
  const { client, change, refresh } = useRoomCache(id);
  const { user } = useAuth();
  const [recapPostId, setRecapPostId] = useState<Id | null>();
  const { write, ...state } = useWrite<void, Ended>({
    name: "end-live-session",
    item: id,
    nowOrNever: true,
    // The raw answer is read with the reader for rooms, so that it can be merged into the cached
    // room like a fetched one.
    mutationFn: async () => readLiveDetail(recordFrom(await liveApi.endSession(id))),
    // A room without a session proves nothing, so it isn't taken as ended.
    recover: () =>
      lookWhether(
        () => fetchLiveSession(id),
        ({ session }) => session?.status === "ended",
      ),
    identity: () => id,
    onSuccess(ended) {
      // Spreading the answer can overwrite fields with null or undefined, so session, summary and
      // hop are set again after it, falling back to the cached room. If the answer has no session,
      // the cached one is kept and marked as ended.
      change((room) => ({
        ...room,
        ...ended,
        session: ended.session ?? { ...room.session, status: "ended" },
        summary: ended.summary ?? room.summary,
        hop: ended.hop ?? room.hop,
      }));
      refreshScores(client);
      // Not awaited, so the end counts as done without waiting for the heart rates.
      void addHeartRates(user?.id);
    },
    // After a refusal: somebody else may have ended it.
    onError: refresh,
    failureTitle: "Could not end the live session",
  });
  return {
    ...state,
    // Offline, nobody has looked at the room either.
    isUnconfirmed: state.isUnconfirmed || state.error instanceof NotSent,
    isSlow: useSlow(state.isPending),
    recapPostId,
    // Forgets the id of an earlier attempt before starting, so a retry can't offer an old recap
    // while it runs.
    end() {
      setRecapPostId(undefined);
      write(undefined, (ended) => setRecapPostId(ended.summary_post_id));
    },
  };
}

/** The last plays have only just been saved, and a watch may have recorded them. */
async function addHeartRates(userId: Id | undefined) {
  // Taken before the wait, so that it can be told afterwards whether this sign-in is still the
  // current one. If it is over, the result belongs to someone who has left and no notice is shown.
  const session = currentSession();
  const result = await syncHeartRateAfterPiugameSync(userId);
  if (session.isOver()) return;
  if (result.state === "error") notify("Heart rate error", result.message);
  // An upload of 0 plays is passed over in silence, as there is nothing to announce.
  if (result.state === "uploaded" && result.uploaded > 0) {
    const plays = plural(result.uploaded, "play");
    notify("Heart rate added", `❤️ BPM attached to ${plays} from this session.`);
  }
}

export type CohostChange = { action: "add" | "remove"; person: Participant };

/**
 * Adds or removes a co-host with one write, as the two differ only in the call that is sent and
 * the status that results.
 */
export function useCohostChange(id: string) {
  const { change, refresh } = useRoomCache(id);
  const write = useWrite<CohostChange, { snapshot?: LiveSessionDetail | null }>({
    name: "change-cohosts",
    item: id,
    // The sheet stays open until it is done.
    nowOrNever: true,
    async mutationFn({ action, person }) {
      // The method is picked as a plain function and called without its object, so both must work
      // without `this`.
      const send = action === "add" ? liveApi.addCohost : liveApi.removeCohost;
      const snapshot = (await send(id, person.user_id))?.snapshot;
      return { snapshot: snapshot && readLiveDetail(snapshot) };
    },
    // The fetched room is wrapped as a snapshot to match the normal answer. An addition is
    // confirmed if the person is active, a removal if they aren't; a room without a session
    // confirms neither.
    recover: ({ action, person }) =>
      lookWhether(
        async () => ({ snapshot: await fetchLiveSession(id) }),
        ({ snapshot: { session } }) =>
          !!session &&
          isActiveIn(session.participants ?? [], person.user_id) === (action === "add"),
      ),
    onSuccess({ snapshot }, { action, person }) {
      const status = action === "add" ? "active" : "left";
      // Starts from the snapshot if there is one, else from the cached room, and sets the person's
      // new status on top, so the list is right even when the answer brings no room.
      change((room) => withParticipant(snapshot ?? room, { ...person, status }));
      refresh();
    },
    onError: refresh,
    failureTitle: "Couldn’t change the co-hosts",
  });
  return { ...write, isSlow: useSlow(write.isPending) };
}
