/*
 * Records a guest's signature on one requirement of an event and keeps the cached event in step.
 * The mutation first fetches the event and compares its text with what the guest has read, and
 * only then sends the signature. On success the cached viewer is changed before everything is
 * refreshed. If the answer is lost, a fresh look at the event tells whether the signature arrived.
 */
import { useQueryClient } from "@tanstack/react-query";
import { changeCached, refreshAll } from "@/api/cache";
import type { Acknowledgement, WaiverSignature } from "@/api/groups/events";
import { lookWhether, readFirst, refusal } from "@/api/lostAnswers";
import type { CommunityEvent, EventRequirement, EventViewer } from "@/api/records/events";
import { eventsApi } from "@/api/registry";
import { useWrite } from "@/ui/useWrite";
import { eventQuery, fetchEvent } from "../queries";
import { wordsOf } from "./steps";

/** The place is confirmed with the last signature. */
function withSignature(viewer: EventViewer, id: number): EventViewer {
  // Absent lists count as empty, and an id already signed isn't added twice. With 3 and 5 required
  // and 3 signed, adding 5 confirms a viewer who is "going"; with any other status the signature
  // is kept but nothing is confirmed.
  const { signed_requirement_ids: signed = [], required_requirement_ids: required = [] } = viewer;
  const all = signed.includes(id) ? signed : [...signed, id];
  return {
    ...viewer,
    signed_requirement_ids: all,
    confirmed: viewer.status === "going" && required.every((each) => all.includes(each)),
  };
}

/** Throws unless the host still asks for the very document that the guest has read. */
async function expectAsRead(event: string, read: EventRequirement) {
  const { requirements } = await readFirst(() => fetchEvent(event));
  const now = requirements?.find(({ id }) => id === read.id);
  if (!now) throw refusal("The host no longer asks for this, so nothing was signed.", 410);
  if (wordsOf(now) !== wordsOf(read)) {
    throw refusal("The host has changed this text, so nothing was signed. Please read it again.");
  }
}

/** Each document has a lock and an error of its own, which the next one doesn't take over. */
export function useSignRequirement({ id }: CommunityEvent, requirement?: EventRequirement) {
  const client = useQueryClient();
  const requirementId = requirement?.id ?? 0;
  return useWrite({
    name: "sign-requirement",
    item: `${id} ${requirementId}`,
    failureTitle: "Could not record your signature",
    secret: true,
    nowOrNever: true,
    async mutationFn(signature: Acknowledgement | WaiverSignature) {
      // A throw here ends the mutation before the request, so no signature goes out for words that
      // were taken back or changed.
      if (requirement) await expectAsRead(String(id), requirement);
      return eventsApi.signRequirement(id, requirementId, signature);
    },
    recover: () =>
      lookWhether(
        () => fetchEvent(String(id)),
        ({ viewer }) => !!viewer?.signed_requirement_ids?.includes(requirementId),
      ),
    onSuccess() {
      changeCached<CommunityEvent>(client, eventQuery(String(id)), (event) => ({
        ...event,
        viewer: withSignature(event.viewer ?? {}, requirementId),
      }));
      refreshAll(client);
    },
  });
}
