/*
 * Builds the screen of one visit from three queries: the user's own status, the venues and the
 * people on the floor. The status picks the venue, whose slug then feeds the floor, the bookings,
 * the belt and the other sections. Picking a cabinet, by a press or through `useLinkedCabinet`,
 * stores nothing but its id; the check-in dialog appears while that id belongs to a cabinet of the
 * venue, and its callbacks clear it again. Status and floor can disagree for a while, and an
 * effect then reads both again.
 */
import { onlineManager, type UseQueryResult, useQueryClient } from "@tanstack/react-query";
import { useEffect, useEffectEvent, useState } from "react";
import { type Id, isSameId } from "@/api/address";
import type { Checkin, VenueMachine } from "@/api/records/venue";
import { t } from "@/i18n/texts";
import { venuesQuery } from "@/kit/venue/venuesQuery";
import { isAdmin } from "@/shell/access";
import { checkinStatusQuery } from "@/shell/checkin/queries";
import { links } from "@/shell/links";
import { useAuth } from "@/shell/session";
import { Button } from "@/ui/Button";
import { InTurn } from "@/ui/InTurn";
import { LoadFailure, QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Row } from "@/ui/Row";
import { Settled } from "@/ui/Settled";
import { EmptyState } from "@/ui/states";
import { useAfterChange } from "@/ui/useAfterChange";
import { usePageQuery } from "@/ui/usePageQuery";
import { AccessTab } from "../access/AccessTab";
import { AutomaticCheckout } from "../automaticCheckout/AutomaticCheckout";
import { DojoBeltCard } from "../belts/DojoBeltCard";
import { TodayBookingsRail } from "../bookings/TodayBookingsRail";
import { DojoScreen } from "../section/DojoScreen";
import { HistoryTab } from "../visits/HistoryTab";
import { VenueTimeline } from "../visits/VenueTimeline";
import { ActiveBanner } from "./ActiveBanner";
import { ConfirmCheckinModal } from "./ConfirmCheckinModal";
import { LiveTab } from "./floor/LiveTab";
import { HeadedSection } from "./HeadedSection";
import { approvedUsersQuery, floorQuery, type Member, useCheckOut } from "./queries";
import { useLinkedCabinet } from "./useLinkedCabinet";

/** What has failed once, or waits for the network, holds up nothing else. */
const isAwaited = ({ isLoading, failureCount }: UseQueryResult) => isLoading && !failureCount;

/** One visit: checking in at a cabinet, who else is there, and all that belongs to it. */
export function CheckinScreen() {
  const client = useQueryClient();
  const { user } = useAuth();
  const mayCheckOthersIn = isAdmin(user);
  const status = usePageQuery(checkinStatusQuery(user?.id));
  const venues = usePageQuery(venuesQuery);
  const isCheckedIn = !!status.data?.checked_in;
  const checkin = status.data?.checkin;
  // The venue of the open visit goes first. Without a visit, or with a slug that is not in the
  // list, the first venue stands in; until the venues have loaded the slug is empty.
  const venue = venues.data?.find(({ slug }) => slug === checkin?.venue_slug) ?? venues.data?.[0];
  const slug = venue?.slug ?? "";
  const players = usePageQuery(floorQuery(slug));
  const isOnFloor = players.data?.some(({ user_id }) => isSameId(user_id, user?.id));
  // Both answers must be there before they can contradict each other: `isOnFloor` is undefined
  // while the floor is still loading. If the status says checked in and the floor lacks the user,
  // this is true.
  const isUnsure = !!status.data && isOnFloor !== undefined && isOnFloor !== isCheckedIn;
  // An effect event sees the latest queries without being a dependency of the effect. A request
  // already under way is left to finish and not started over.
  const readBoth = useEffectEvent(() => {
    for (const { refetch } of [status, players]) void refetch({ cancelRefetch: false });
  });
  // Each is read at its own pace, and the staff check members in and out, too.
  useEffect(() => {
    // Runs when the doubt arises and not on each render, so a disagreement that lasts does not set
    // off an endless chain of requests.
    if (isUnsure) readBoth();
  }, [isUnsure]);
  // The staff or the phone may have ended the visit, and the history would go on counting it.
  useAfterChange(isCheckedIn, () =>
    // One's own deed has had it read already.
    client.invalidateQueries({ queryKey: ["checkin-history"] }, { cancelRefetch: false }),
  );
  // The list of people is fetched for administrators alone, and not before the slug is known.
  // `enabled` stands after the spread so that it overrides one that comes with the query.
  const people = usePageQuery({
    ...approvedUsersQuery(slug),
    enabled: mayCheckOthersIn && slug !== "",
  });
  // The id is kept and not the record, so the dialog shows the cabinet as last loaded and closes
  // if it drops out of the venue.
  const [machineId, setMachineId] = useState<Id>();
  const [member, setMember] = useState<Member>();
  // Kept here because the dialog that reports it is gone by the time the belt card celebrates.
  const [hasEarned, setEarned] = useState(false);
  const machine = venue?.machines.find(({ id }) => isSameId(id, machineId));
  const pick = ({ id }: VenueMachine) => setMachineId(id);
  useLinkedCabinet(venues.data, status, pick);

  // Without an open visit this is undefined, even if the status still carries a `checkin`. The
  // check that follows spares administrators, who may pick their own cabinet to check somebody
  // else in there.
  const myMachineId = isCheckedIn ? checkin?.machine_id : undefined;
  // Another phone may have done it while the question was open.
  if (!mayCheckOthersIn && isSameId(machineId, myMachineId)) setMachineId(undefined);
  // One refresh entry covers all queries that are mounted, so a new section on this screen needs
  // no entry of its own.
  return (
    <DojoScreen
      section={links.checkIn()}
      refresh={[{ refetch: () => client.refetchQueries({ type: "active" }) }]}
      head={
        isCheckedIn ? (
          <OwnVisit checkin={checkin} />
        ) : (
          <LoadFailure query={status} text="Could not check whether you’re checked in." />
        )
      }
    >
      {venue && (
        <QuietBoundary>
          <TodayBookingsRail venueSlug={slug} />
        </QuietBoundary>
      )}
      <Settled gap="l">
        <InTurn first={1} ready={![venues, players].some(isAwaited)}>
          <QueryView
            query={venues}
            errorText="Could not load the venue."
            empty={<EmptyState title="No venues configured." />}
          >
            {() =>
              venue && (
                <LiveTab
                  venue={venue}
                  players={players}
                  viewerUserId={user?.id}
                  isAdmin={mayCheckOthersIn}
                  invites={!!status.data && !isCheckedIn}
                  myMachineId={myMachineId}
                  onPickMachine={pick}
                />
              )
            }
          </QueryView>
          {user && <AutomaticCheckout userId={user.id} checkin={checkin} />}
          {venue && <VenueTimeline venueSlug={slug} />}
          {venue && (
            <HeadedSection title={t("checkin.yourBelt")}>
              <DojoBeltCard venueSlug={slug} isCelebrating={hasEarned} />
            </HeadedSection>
          )}
          <HeadedSection title={t("checkin.access")}>
            <AccessTab venueSlug={slug} isAdmin={mayCheckOthersIn} />
          </HeadedSection>
          <HeadedSection title={t("checkin.yourHistory")}>
            <HistoryTab />
          </HeadedSection>
        </InTurn>
      </Settled>
      {venue && machine && (
        <ConfirmCheckinModal
          key={machine.id}
          venue={venue}
          machine={machine}
          checkin={checkin}
          member={member}
          people={mayCheckOthersIn ? people : undefined}
          onChoose={setMember}
          onEarned={setEarned}
          onDone={() => setMachineId(undefined)}
          onCancel={() => {
            setMachineId(undefined);
            // The chosen member is forgotten with the question, so that the next cabinet is asked
            // about for the user again.
            setMember(undefined);
          }}
        />
      )}
    </DojoScreen>
  );
}

/**
 * Rendered while the status says checked in, so the check-out hook lives only that long. If the
 * visit itself is missing, the banner is left out and the button stays usable.
 */
function OwnVisit({ checkin }: { checkin: Checkin | null | undefined }) {
  const { write, isPending } = useCheckOut(checkin);
  // Whether the phone is offline is read at the press and handed to `write`; a value taken while
  // rendering could be out of date by then.
  return (
    <Row gap="m" justify="flex-end">
      {checkin && <ActiveBanner checkin={checkin} />}
      <Button
        variant="danger"
        label="Check out"
        busyLabel="Checking out…"
        busy={isPending}
        onPress={() => write(!onlineManager.isOnline())}
      />
    </Row>
  );
}
