import { useQueryClient } from "@tanstack/react-query";
import { changeCached, refreshAll } from "@/api/cache";
import type { Acknowledgement, WaiverSignature } from "@/api/groups/events";
import { lookWhether } from "@/api/lostAnswers";
import type { CommunityEvent, EventViewer } from "@/api/records/events";
import { eventsApi } from "@/api/registry";
import { recordFrom } from "@/lib/records";
import { useWrite } from "@/ui/useWrite";
import { eventQuery } from "../queries";

type Signing = { requirementId: number; signature: Acknowledgement | WaiverSignature };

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

export function useSignRequirement({ id }: CommunityEvent) {
  const client = useQueryClient();
  return useWrite({
    name: "sign-requirement",
    item: id,
    failureTitle: "Could not record your signature",
    secret: true,
    nowOrNever: true,
    mutationFn: ({ requirementId, signature }: Signing) =>
      eventsApi.signRequirement(id, requirementId, signature),
    recover: ({ requirementId }) =>
      lookWhether(
        async () => recordFrom(await eventsApi.get(id)),
        ({ viewer }) => !!viewer?.signed_requirement_ids?.includes(requirementId),
      ),
    onSuccess(_, { requirementId }) {
      changeCached<CommunityEvent>(client, eventQuery(String(id)), (event) => ({
        ...event,
        viewer: withSignature(event.viewer ?? {}, requirementId),
      }));
      refreshAll(client);
    },
  });
}
