/*
 * Reads who is on a venue's floor and who may be checked in there, and sends check-ins and
 * check-outs. The writes share one pattern: `mutationFn` sends the request, `recover` finds out
 * whether one with a lost answer took effect, and `onSuccess` changes the cached floor before
 * `refreshAll` has the real state read. The user's own visit also lives in the cached status and
 * in the phone's tracking, which somebody else's visit must leave alone.
 */
import { type QueryClient, queryOptions, useQueryClient } from "@tanstack/react-query";
import { AccessibilityInfo } from "react-native";
import { type Id, isSameId } from "@/api/address";
import { changeCached, refreshAll } from "@/api/cache";
import { lookWhether, readFirst } from "@/api/lostAnswers";
import type { User } from "@/api/records/account";
import type { CheckinReply } from "@/api/records/loyalty";
import type { Checkin, CheckinStatus, Venue, VenueMachine } from "@/api/records/venue";
import type { ApprovedUser } from "@/api/records/venueAccess";
import { adminApi, checkinsApi } from "@/api/registry";
import { recordReader, text } from "@/lib/recordReader";
import { listFrom, recordFrom, recordsIn } from "@/lib/records";
import { toServerTime } from "@/lib/time/instants";
import { phoneLocation } from "@/platform/location";
import { stopBackgroundCheckin } from "@/shell/checkin/backgroundCheckin";
import { getCheckinClientSessionId } from "@/shell/checkin/clientId";
import { checkinStatusQuery, fetchCheckinStatus, trackNewVisit } from "@/shell/checkin/queries";
import { useAuth } from "@/shell/session";
import { notifyUnsent } from "@/ui/dialogs";
import { useWrite } from "@/ui/useWrite";
import { readStanding, standingQuery } from "../belts/queries";
import { withName } from "../withName";

/**
 * Adds this key to the shared interface by declaration merging. The tuple describes what follows
 * the key, here the venue's slug.
 */
declare module "@/api/queryKeys" {
  interface QueryKeys {
    "checkin-approved-users": [venue: string];
  }
}

const readPlayer = withName(
  recordReader<Checkin>({ username: text, avatar: text }),
  "username",
  "Member",
);

/**
 * Also called directly by the `recover` functions below, which need the service's present answer
 * and not the cached floor.
 */
const fetchFloor = async (slug: string) =>
  listFrom(recordFrom(await checkinsApi.activeCheckins(slug)).activeCheckins).map(readPlayer);

/** Who is at the venue now. */
export const floorQuery = (slug: string) =>
  queryOptions({
    queryKey: ["checkin-active", slug],
    queryFn: () => fetchFloor(slug),
    refetchInterval: 15_000,
    enabled: slug !== "",
  });

/** Whom an administrator can check in. */
export const approvedUsersQuery = (slug: string) =>
  queryOptions({
    queryKey: ["checkin-approved-users", slug],
    // The result counts as fresh for five minutes, so reopening the list within that time doesn't
    // by itself cause another read.
    queryFn: async () =>
      recordsIn(recordFrom(await adminApi.venue.approvedUsers(slug)).approved_users).map(
        recordReader<ApprovedUser>({ username: text }),
      ),
    staleTime: 300_000,
  });

export type Member = Pick<User, "id" | "username" | "avatar">;

type CheckInPlace = {
  venue: Venue;
  machine: VenueMachine;
  /** Whether the visit has earned the user something. */
  onEarned: (hasEarned: boolean) => void;
};

/** Shows and says at once where a player is now: on a cabinet, or gone. */
function showOnFloor(client: QueryClient, slug: string, playerId: Id = "", visit?: Checkin) {
  AccessibilityInfo.announceForAccessibility(
    visit ? `Checked in at ${visit.machine_name}` : "Checked out",
  );
  changeCached(client, floorQuery(slug), (players: Checkin[]) => {
    // Taking the player out first turns a check-in into a move: somebody on LX 1 who checks in at
    // LX 2 is listed once, on LX 2. Without a visit the same step removes them.
    const others = players.filter(({ user_id }) => !isSameId(user_id, playerId));
    return visit ? [...others, { ...visit, user_id: playerId }] : others;
  });
}

/** Checks in the given member, or the user. */
export function useCheckIn({ venue, machine, onEarned }: CheckInPlace) {
  const client = useQueryClient();
  const { user } = useAuth();
  // Choosing nobody and choosing a member with the user's own id mean the same.
  const isUser = (member: Member | undefined) => !member || isSameId(member.id, user?.id);
  return useWrite<Member | undefined, CheckinReply>({
    name: "check-in",
    item: machine.id,
    nowOrNever: true,
    failureTitle: "Check-in failed",
    // For somebody else the request returns early, before the permission, the session id and the
    // tracking, all of which concern the user's own phone. For the user, a failed request for
    // permission is ignored, so it can't prevent the check-in.
    async mutationFn(member) {
      const visit = { venue_id: venue.id, machine_id: machine.id };
      if (member && !isUser(member)) {
        return checkinsApi.checkin({ ...visit, client_session_id: "", user_id: member.id });
      }
      // The visit's reports need the permission, and never ask for it.
      await phoneLocation.askPermission().catch(() => undefined);
      const answer = await checkinsApi.checkin({
        ...visit,
        client_session_id: await getCheckinClientSessionId(),
      });
      // Runs only after the service has answered, so a check-in that failed starts no tracking.
      await trackNewVisit(client, user?.id);
      return answer;
    },
    // Looks on the floor for the player at this very cabinet. Finding them anywhere wouldn't do,
    // because they may still be on the one they wanted to leave. Undefined lets the failure stand,
    // while the empty reply counts as success without any loyalty.
    recover: (member) => async () => {
      const players = await fetchFloor(venue.slug);
      const isThere = players.some(
        ({ user_id, machine_id }) =>
          isSameId(user_id, member?.id ?? user?.id) && isSameId(machine_id, machine.id),
      );
      if (!isThere) return undefined;
      // The lost answer made `mutationFn` stop before its own call, so the tracking is started
      // here.
      if (isUser(member)) await trackNewVisit(client, user?.id);
      return {};
    },
    onSuccess(answer, member) {
      // The rest of the visit comes with the next read, which begins at once.
      const visit: Checkin = {
        id: "",
        machine_id: machine.id,
        machine_name: machine.name,
        venue_slug: venue.slug,
        checked_in_at: toServerTime(Date.now()),
      };
      const player: Member | null | undefined = member ?? user;
      showOnFloor(client, venue.slug, player?.id, {
        ...visit,
        username: player?.username,
        avatar: player?.avatar,
      });
      // Whatever another member earns isn't the user's.
      const loyalty = isUser(member) ? answer?.loyalty : undefined;
      // Also where the belt couldn't be read before. `refreshAll` replaces a read that is under way.
      if (loyalty) client.setQueryData(standingQuery(venue.slug).queryKey, readStanding(loyalty));
      // Also reports false for another member and for a recovered check-in, since neither has
      // loyalty to look at.
      onEarned(!!loyalty?.newly_awarded?.length);
      if (isUser(member)) {
        // A status that already names this cabinet is kept, because it may hold the real visit.
        // The one built above has an empty id and only bridges the time until the next read.
        changeCached(client, checkinStatusQuery(user?.id), (status: CheckinStatus) =>
          isSameId(status.checkin?.machine_id, machine.id)
            ? status
            : { checked_in: true, checkin: visit },
        );
      }
      // Comes last, so that the reads it starts replace the provisional entries written above.
      refreshAll(client);
    },
  });
}

/** Ends the user's own visit. */
export function useCheckOut(visit: Checkin | null | undefined) {
  const client = useQueryClient();
  const { user } = useAuth();
  return useWrite({
    name: "check-out",
    // Resolves to the status to show from now on: no visit, or the one that has taken the place of
    // `visit` in the meantime.
    async mutationFn(wasOffline: boolean): Promise<CheckinStatus> {
      if (wasOffline && visit?.id) {
        // It has waited for the network. A visit that has begun since then goes on.
        const status = await readFirst(fetchCheckinStatus);
        // Suppose the check-out was pressed for one visit and another has begun on a second phone.
        // Returning the new status here sends no check-out, and `onSuccess` then shows the visit
        // that goes on.
        if (!isSameId(status.checkin?.id, visit.id)) return status;
      }
      await checkinsApi.checkout();
      return { checked_in: false, checkin: null };
    },
    // Once the service no longer reports the user as checked in, the status just read serves as
    // the result.
    recover: () => lookWhether(fetchCheckinStatus, ({ checked_in }) => !checked_in),
    onSuccess(status) {
      // Neither awaited nor allowed to fail the check-out. It names the visit that was to end, not
      // one that may have begun since.
      void stopBackgroundCheckin(visit?.id).catch(() => undefined);
      changeCached(client, checkinStatusQuery(user?.id), () => status);
      // If another visit goes on, the user must stay on the floor and "Checked out" must not be
      // announced.
      if (!status.checkin) showOnFloor(client, visit?.venue_slug ?? "", user?.id);
      refreshAll(client);
    },
  });
}

/** Ends somebody else's visit. If that fails they stay on the floor, and only whoever is offline is told why. */
export function useCheckOutPlayer(slug: string, playerId: Id) {
  const client = useQueryClient();
  return useWrite({
    name: "check-out-player",
    item: playerId,
    nowOrNever: true,
    // The id makes this somebody else's check-out; `useCheckOut` calls the same function without
    // one.
    mutationFn: () => checkinsApi.checkout(playerId),
    // Reads the floor afresh: if the player is no longer on it, the check-out counts as done even
    // though its answer was lost.
    recover: () =>
      lookWhether(
        () => fetchFloor(slug),
        (players) => !players.some(({ user_id }) => isSameId(user_id, playerId)),
      ),
    onSuccess() {
      // Called without a visit, so it takes the player off the cached floor. The user's own status
      // isn't touched.
      showOnFloor(client, slug, playerId);
      refreshAll(client);
    },
    onError: (error) => notifyUnsent("Check-out failed", error),
  });
}
