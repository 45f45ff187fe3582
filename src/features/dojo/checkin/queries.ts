import { queryOptions, useQueryClient } from "@tanstack/react-query";
import { type Id, isSameId } from "@/api/address";
import { changeCached, refreshAll } from "@/api/cache";
import { lookWhether } from "@/api/lostAnswers";
import type { CheckinReply, LoyaltyStanding } from "@/api/records/loyalty";
import type { Checkin, CheckinStatus, Venue, VenueMachine } from "@/api/records/venue";
import type { ApprovedUser } from "@/api/records/venueAccess";
import { adminApi, checkinsApi } from "@/api/registry";
import { listOf, plainRecord, recordReader, text } from "@/lib/recordReader";
import { listFrom, recordFrom, recordsIn } from "@/lib/records";
import { toServerTime } from "@/lib/time/instants";
import { phoneLocation } from "@/platform/location";
import { stopBackgroundCheckin } from "@/shell/checkin/backgroundCheckin";
import { getCheckinClientSessionId } from "@/shell/checkin/clientId";
import { checkinStatusQuery } from "@/shell/checkin/queries";
import { useAuth } from "@/shell/session";
import { useWrite } from "@/ui/useWrite";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "checkin-venues": [];
    "checkin-approved-users": [venue: string];
  }
}

const readVenue = recordReader<Venue>({
  name: text,
  machines: listOf<VenueMachine>((machine) => ({
    ...plainRecord(machine),
    name: String(machine.name ?? ""),
  })),
});

export const venuesQuery = queryOptions({
  queryKey: ["checkin-venues"],
  queryFn: async () =>
    listFrom(await checkinsApi.venues()).map((venue) =>
      readVenue({ ...venue, machines: venue.machines ?? [] }),
    ),
  staleTime: 300_000,
  meta: { follows: "nothing" },
});

const readPlayer = recordReader<Checkin>({ username: text, avatar: text });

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
    queryFn: async () =>
      recordsIn(recordFrom(await adminApi.venue.approvedUsers(slug)).approved_users).map(
        recordReader<ApprovedUser>({ username: text }),
      ),
    staleTime: 300_000,
  });

export type Member = { id: string; username: string };

type CheckInPlace = {
  venue: Venue;
  machine: VenueMachine;
  /** What the visit has earned the user. */
  onEarned: (standing: LoyaltyStanding | null | undefined) => void;
};

const othersId = (member: Member | undefined, userId: Id | undefined) =>
  member && !isSameId(member.id, userId) ? member.id : undefined;

/** Checks in the given member, or the user. */
export function useCheckIn({ venue, machine, onEarned }: CheckInPlace) {
  const client = useQueryClient();
  const { user } = useAuth();
  return useWrite<Member | undefined, CheckinReply>({
    name: "check-in",
    item: machine.id,
    nowOrNever: true,
    failureTitle: "Check-in failed",
    async mutationFn(member) {
      const visit = { venue_id: venue.id, machine_id: machine.id };
      const user_id = othersId(member, user?.id);
      if (user_id) return checkinsApi.checkin({ ...visit, client_session_id: "", user_id });
      // The visit's reports need the permission, and never ask for it.
      await phoneLocation.askPermission().catch(() => undefined);
      return checkinsApi.checkin({
        ...visit,
        client_session_id: await getCheckinClientSessionId(),
      });
    },
    recover: (member) => async () => {
      const players = await fetchFloor(venue.slug);
      const isThere = players.some(
        ({ user_id, machine_id }) =>
          isSameId(user_id, member?.id ?? user?.id) && isSameId(machine_id, machine.id),
      );
      return isThere ? {} : undefined;
    },
    onSuccess(answer, member) {
      if (!othersId(member, user?.id)) {
        onEarned(answer?.loyalty);
        // The rest of the visit comes with the next read, which begins at once.
        const visit: Checkin = {
          id: "",
          machine_id: machine.id,
          machine_name: machine.name,
          venue_slug: venue.slug,
          checked_in_at: toServerTime(Date.now()),
        };
        changeCached(client, checkinStatusQuery(user?.id), (status: CheckinStatus) =>
          isSameId(status.checkin?.machine_id, machine.id)
            ? status
            : { checked_in: true, checkin: visit },
        );
      }
      refreshAll(client);
    },
  });
}

/** Ends the user's own visit. */
export function useCheckOut() {
  const client = useQueryClient();
  const { user } = useAuth();
  return useWrite({
    name: "check-out",
    mutationFn: (_: string | undefined) => checkinsApi.checkout(),
    recover: () =>
      lookWhether(
        () => checkinsApi.myStatus(),
        (status) => !recordFrom(status).checked_in,
      ),
    onSuccess(_, checkinId) {
      void stopBackgroundCheckin(checkinId).catch(() => undefined);
      changeCached(client, checkinStatusQuery(user?.id), () => ({
        checked_in: false,
        checkin: null,
      }));
      refreshAll(client);
    },
  });
}

/** Ends somebody else's visit. */
export function useCheckOutPlayer(slug: string, playerId: Id) {
  const client = useQueryClient();
  const without = (players: Checkin[]) =>
    players.filter(({ user_id }) => !isSameId(user_id, playerId));
  return useWrite({
    name: "check-out-player",
    item: playerId,
    nowOrNever: true,
    mutationFn: () => checkinsApi.checkout(playerId),
    recover: () =>
      lookWhether(
        () => fetchFloor(slug),
        (players) => without(players).length === players.length,
      ),
    onSuccess() {
      changeCached(client, floorQuery(slug), without);
      refreshAll(client);
    },
  });
}
