import type { UseQueryResult } from "@tanstack/react-query";
import { useLocalSearchParams, useNavigation } from "expo-router";
import { useEffect, useEffectEvent } from "react";
import { isSameId } from "@/api/address";
import type { CheckinStatus, Venue, VenueMachine } from "@/api/records/venue";
import { cabinetFromLink } from "./floor/floor";

type Params = { venue?: string | string[]; machine?: string | string[] };

const read = (param: string | string[] | undefined) => String(param ?? "").trim();

const isAt = (status: CheckinStatus | undefined, { id }: VenueMachine) =>
  !!status?.checked_in && isSameId(status.checkin?.machine_id, id);

/** Picks the cabinet whose code was scanned, unless the user is on it, and takes it out of the address. */
export function useLinkedCabinet(
  venues: readonly Venue[] | undefined,
  status: Pick<UseQueryResult<CheckinStatus>, "data" | "refetch">,
  onPick: (machine: VenueMachine) => void,
) {
  const params = useLocalSearchParams<Params>();
  // Not the router's `setParams`: while the app starts, that one changes another screen's parameters.
  const { setParams } = useNavigation<{ setParams: (params: Params) => void }>();
  const [venue, machine] = [read(params.venue), read(params.machine)];
  const linked =
    venue && machine && venues && status.data ? cabinetFromLink(venues, venue, machine) : undefined;
  const open = useEffectEvent(async (cabinet: VenueMachine) => {
    // What is cached may be a visit that has ended while the phone was asleep.
    const isThere = isAt(status.data, cabinet) && isAt((await status.refetch()).data, cabinet);
    if (!isThere) onPick(cabinet);
  });
  useEffect(() => {
    if (!linked) return;
    setParams({ venue: undefined, machine: undefined });
    void open(linked);
  }, [linked, setParams]);
}
