import { useLocalSearchParams } from "expo-router";
import { links } from "@/shell/links";
import { Screen } from "@/shell/Screen";
import { useAuth } from "@/shell/session";
import { QueryView } from "@/ui/QueryView";
import { EmptyState, LoadingState } from "@/ui/states";
import { usePageQuery } from "@/ui/usePageQuery";
import { eventQuery } from "../queries";
import { EventEditor } from "./EventEditor";
import { useDeleteEvent } from "./queries";

/** Where an event is written, and where its host changes it. */
export function EventComposer() {
  const { user } = useAuth();
  const { id } = useLocalSearchParams<{ id?: string | string[] }>();
  return (
    <Screen backTo={links.events()}>
      {!user ? (
        <EmptyState fill title="Sign in to create events." />
      ) : id && typeof id === "string" ? (
        <StoredEvent key={id} id={id} />
      ) : (
        <EventEditor />
      )}
    </Screen>
  );
}

function StoredEvent({ id }: { id: string }) {
  const deletion = useDeleteEvent(id);
  const query = usePageQuery({
    ...eventQuery(id),
    // What another has changed since the event's page was read would be changed back.
    refetchOnMount: "always",
    // Nobody asks for an event that is being deleted.
    enabled: !deletion.isPending && !deletion.isDone,
  });
  if (deletion.isDone) return <LoadingState fill />;
  return (
    <QueryView query={query} errorText="Failed to load event" fill>
      {(event) =>
        event.can_manage ? (
          <EventEditor event={event} deletion={deletion} />
        ) : (
          <EmptyState fill title="Only the event host can edit this event." />
        )
      }
    </QueryView>
  );
}
