/*
 * Shows one event as a page with tabs for details, discussion and participants. The route's id
 * leads to a query; once that has data, the loaded page takes over and stays, even if a later
 * refresh fails. What the event allows at the moment is worked out anew from its data on each
 * render. The loaded page holds the state that its parts share: the chosen tab, the roster, the
 * requirement being played and whether the sign-off sheet is wanted.
 */
import { useQueryClient } from "@tanstack/react-query";
import { useIsFocused, useLocalSearchParams } from "expo-router";
import { type ComponentProps, type ReactNode, useState } from "react";
import { refreshAll } from "@/api/cache";
import type { CommunityEvent, EventRequirement } from "@/api/records/events";
import { t } from "@/i18n/texts";
import { CommentsThread } from "@/kit/comments/CommentsThread";
import { links } from "@/shell/links";
import { Screen } from "@/shell/Screen";
import { Card } from "@/ui/Card";
import { QueryView, RefreshFailure } from "@/ui/QueryView";
import { Segments } from "@/ui/Segments";
import { Settled } from "@/ui/Settled";
import { ErrorState } from "@/ui/states";
import { usePageItem } from "@/ui/usePageQuery";
import { eventQuery, useAnswerEvent } from "../queries";
import { EventSignoffSheet } from "../signoff/EventSignoffSheet";
import { EventDetails } from "./EventDetails";
import { EventHead } from "./EventHead";
import { standingIn } from "./event";
import { OwnPlace } from "./OwnPlace";
import { firstRoster, Participants } from "./Participants";
import { RequirementPlayer } from "./RequirementPlayer";

export function EventDetailScreen() {
  const { id = "" } = useLocalSearchParams<{ id: string }>();
  // The key makes another id a new page, so no tab, roster or open sheet is carried over from the
  // event before.
  return <EventPage key={id} id={id} />;
}

function EventPage({ id }: { id: string }) {
  const query = usePageItem(eventQuery(id));
  const frame = { backTo: links.events(), refresh: [query] };
  const view = { query, errorText: "Failed to load event" };
  // Data is checked before the error, so a failed refresh leaves the event in view with a notice
  // above it.
  if (query.data) {
    return (
      <LoadedEvent
        id={id}
        event={query.data}
        frame={frame}
        failure={query.isError && <RefreshFailure {...view} />}
      />
    );
  }
  // There is no data here, so the query view only has to show the loading or the failure, and its
  // child renders nothing. Without an id it isn't used at all.
  return (
    <Screen {...frame}>
      {id ? (
        <QueryView {...view} fill>
          {() => null}
        </QueryView>
      ) : (
        <ErrorState error={null} fallback="Event not found." fill />
      )}
    </Screen>
  );
}

type LoadedEventProps = {
  id: string;
  event: CommunityEvent;
  frame: Omit<ComponentProps<typeof Screen>, "children">;
  /** Why this isn't the latest. It comes and goes above all else. */
  failure: ReactNode;
};

type Tab = "details" | "discussion" | "participants";

function LoadedEvent({ id, event, frame, failure }: LoadedEventProps) {
  const standing = standingIn(event);
  const [chosenTab, setTab] = useState<Tab>("details");
  // Held here and not in the participants tab, which is unmounted whenever another tab is shown.
  const [roster, setRoster] = useState(firstRoster);
  const [played, setPlayed] = useState<EventRequirement>();
  const [isSigning, setSigning] = useState(false);
  const isOnTop = useIsFocused();
  const answer = useAnswerEvent(id);
  const client = useQueryClient();
  const signOff = () => setSigning(true);

  const { comment_count: comments = 0, going_count = 0, interested_count = 0 } = event;
  // The no-break space keeps the dot and the number on one line.
  const tabs: { value: Tab; label: string }[] = [
    { value: "details", label: t("events.details") },
    { value: "discussion", label: comments > 0 ? `Discussion ·\u00a0${comments}` : "Discussion" },
  ];
  // Both kinds of answer are counted: 5 going and 2 interested give 7.
  if (standing.isOpen) {
    tabs.push({
      value: "participants",
      label: `Participants ·\u00a0${going_count + interested_count}`,
    });
  }
  // The participants tab can vanish when a refresh finds the event no longer open. Details are
  // shown then, while the choice is kept and applies again if the tab returns.
  const tab = tabs.some(({ value }) => value === chosenTab) ? chosenTab : "details";

  // The tabs and what they show lie in frames of their own, and wouldn’t see that these have moved.
  const moved = { gap: "l", ids: [!!failure] } as const;
  const above = (
    <>
      {failure}
      <Settled {...moved}>
        <EventHead
          event={event}
          isAnswering={answer.isPending}
          onAnswer={(status) =>
            answer.write(status, (answered) => {
              // Judged by the event that came with the answer, since the standing above belongs to
              // the render before it. Without one, a bare event with only the id is judged
              // instead.
              const { isGoing, hasPlace, required } = standingIn(answered ?? { id });
              // Opens the sheet unasked only for somebody who is going, has no place yet and still
              // has something required of them.
              if (isGoing && !hasPlace && required) signOff();
            })
          }
        />
        {standing.takesAnswers && (
          <OwnPlace
            id={id}
            event={event}
            answerError={answer.error}
            onPlay={setPlayed}
            onSignOff={signOff}
          />
        )}
      </Settled>
    </>
  );
  const bar = (
    <Settled {...moved}>
      <Segments options={tabs} value={tab} onChange={setTab} />
    </Settled>
  );
  // Details get the sign-off action only while the event takes answers. The sheet stays mounted
  // during signing even if the event stops being open, and goes once it is closed.
  return (
    <Screen {...frame} tabs={{ chosen: tab, above, bar }}>
      <Settled {...moved}>
        {tab === "details" && (
          <EventDetails
            event={event}
            onPlay={setPlayed}
            onSignOff={standing.takesAnswers ? signOff : undefined}
          />
        )}
        {tab === "discussion" && (
          <Card>
            <CommentsThread bare itemType="event" itemId={id} />
          </Card>
        )}
        {tab === "participants" && (
          <Participants id={id} event={event} roster={roster} onChange={setRoster} />
        )}
      </Settled>
      {played && <RequirementPlayer requirement={played} onClose={() => setPlayed(undefined)} />}
      {/* Not from under the hands of somebody who fills it in. */}
      {(standing.isOpen || isSigning) && (
        <EventSignoffSheet
          // A late answer doesn't open it over another page.
          visible={isSigning && isOnTop}
          event={event}
          onClose={() => {
            setSigning(false);
            // Runs on every close, whether or not anything was signed.
            refreshAll(client);
          }}
        />
      )}
    </Screen>
  );
}
