/*
 * Reads and changes the venue alerts of the signed-in user, in two groups that are stored through
 * separate calls. Each group has its own cached query and its own write, so one can load, fail or
 * be locked without the other. A successful change goes into the cache under the key the query
 * reads from, and the switches follow from there.
 */
import { useQueryClient } from "@tanstack/react-query";
import { changeCached } from "@/api/cache";
import { lookWhether } from "@/api/lostAnswers";
import { checkinsApi, venueAccessApi } from "@/api/registry";
import { plainRecord } from "@/lib/recordReader";
import { asRecord, recordFrom } from "@/lib/records";
import { usePageQuery } from "@/ui/usePageQuery";
import { useWrite } from "@/ui/useWrite";

/**
 * Gives the key its type: a slug, then the name of one of the groups below.
 */
declare module "@/api/queryKeys" {
  interface QueryKeys {
    "venue-alerts": [slug: string, group: keyof typeof groups];
  }
}

const groups = {
  floor: { get: checkinsApi.notificationPrefs, set: checkinsApi.updateNotificationPrefs },
  access: {
    get: venueAccessApi.adminNotificationPrefs,
    set: venueAccessApi.updateAdminNotificationPrefs,
  },
};

/** By the names of the fields. */
type Alerts = { [name: string]: boolean | undefined };

/** The switches show what is stored, and nothing before that: the service may turn off several at once. */
function useAlertGroup(slug: string, name: keyof typeof groups) {
  const client = useQueryClient();
  const { get, set } = groups[name];
  const queryKey = ["venue-alerts", slug, name] as const;
  const read = async (): Promise<Alerts> => plainRecord(recordFrom(await get(slug)));
  const query = usePageQuery({ queryKey, queryFn: read });
  const { write, isPending, error } = useWrite<Alerts, Alerts>({
    name: "venue-alerts",
    item: name,
    nowOrNever: true,
    failureTitle: "Your venue alerts weren’t changed",
    mutationFn: (changes) => set(slug, changes),
    // Settles whether a change took effect by reading the alerts again and comparing just the
    // changed ones. A field that isn't stored counts as off.
    recover: (changes) =>
      lookWhether(read, (stored) =>
        Object.entries(changes).every(([alert, on]) => !!stored[alert] === on),
      ),
    // An answer that is a record replaces the cached alerts whole, with whatever else the service
    // changed. Otherwise the sent fields are laid over the stored ones: turning off
    // notify_checkins leaves notify_checkouts as it was.
    onSuccess: (answer, changes) =>
      changeCached(
        client,
        { queryKey },
        (stored: Alerts) => asRecord(answer) ?? { ...stored, ...changes },
      ),
  });
  // Locked until the first load as well, since there is no stored state to change from before it.
  return { query, change: write, error, isLocked: isPending || !query.data };
}

export type AlertGroup = ReturnType<typeof useAlertGroup>;

/** Which of the venue's events reach the notifications of whoever is signed in. */
export const useVenueAlerts = (slug: string) => ({
  floor: useAlertGroup(slug, "floor"),
  access: useAlertGroup(slug, "access"),
});

export type VenueAlerts = ReturnType<typeof useVenueAlerts>;
