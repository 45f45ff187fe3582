import { useQueryClient } from "@tanstack/react-query";
import { changeCached, refreshAll } from "@/api/cache";
import type { Acknowledgement, WaiverSignature } from "@/api/groups/events";
import { lookWhether } from "@/api/lostAnswers";
import type { CommunityEvent, EventViewer } from "@/api/records/events";
import { eventsApi } from "@/api/registry";
import { useWrite } from "@/ui/useWrite";
import { eventQuery, fetchEvent } from "../queries";

/** The place is confirmed with the last signature. */
function withSignature(viewer: EventViewer, id: number): EventViewer {
  const { signed_requirement_ids: signed = [], required_requirement_ids: required = [] } = viewer;
  const all = signed.includes(id) ? signed : [...signed, id];
  return {
    ...viewer,
    signed_requirement_ids: all,
    confirmed: viewer.status === "going" && required.every((each) => all.includes(each)),
  };
}

/** Each document has a lock and an error of its own, which the next one doesn't take over. */
export function useSignRequirement({ id }: CommunityEvent, requirementId = 0) {
  const client = useQueryClient();
  return useWrite({
    name: "sign-requirement",
    item: `${id} ${requirementId}`,
    failureTitle: "Could not record your signature",
    secret: true,
    nowOrNever: true,
    mutationFn: (signature: Acknowledgement | WaiverSignature) =>
      eventsApi.signRequirement(id, requirementId, signature),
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
