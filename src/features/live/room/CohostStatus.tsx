/*
 * Turns the state of a co-host change into one card: working while it is pending, a success once
 * it is through, and otherwise an error with a button that hands the same change back to
 * `onRetry`. The wording is looked up by the action, add or remove. The participants list has a
 * say too: if the room is already as the change wanted it, an error is shown as a success.
 */
import type { LiveParticipant } from "@/api/records/live";
import { authorName } from "@/kit/people/authorName";
import { errorText } from "@/lib/errors";
import { Button } from "@/ui/Button";
import type { CohostChange, useCohostChange } from "./queries";
import { isActiveIn, unconfirmed } from "./room";
import { StatusCard } from "./StatusCard";

const words = {
  add: {
    doing: "Adding",
    nobody: "player",
    detail: "Preparing their access and syncing their latest plays.",
    slow: "Still checking their latest plays. Keep this sheet open.",
    done: "is now a co-host",
    after: "Their plays and chat will appear in this room.",
    failed: "Couldn’t add",
  },
  remove: {
    doing: "Removing",
    nobody: "co-host",
    detail: "Saving their final plays and updating room access.",
    slow: "Still saving their final plays. Access will be removed next.",
    done: "is no longer a co-host",
    after: "They can’t post as a host. Earlier plays stay in the recap.",
    failed: "Couldn’t remove",
  },
};

type CohostStatusProps = {
  change: ReturnType<typeof useCohostChange>;
  /** The last change, once it has succeeded. */
  done: CohostChange | undefined;
  participants: readonly LiveParticipant[];
  onRetry: (change: CohostChange) => void;
};

/** How the last change of the co-hosts has gone, or is going. */
export function CohostStatus({ change, done, participants, onRetry }: CohostStatusProps) {
  const { isPending, isSlow, isUnconfirmed, error } = change;
  // A running or failed change is shown from its own input, so an older success in `done` can't
  // cover a newer attempt. With neither there is nothing to tell, and no card.
  const shown = isPending || error ? change.input : done;
  if (!shown) return null;
  const { action, person } = shown;
  // Refused because another phone was quicker, or done after the time-out.
  const isDoneAnyway = isActiveIn(participants, person.user_id) === (action === "add");
  const say = words[action];
  const name = authorName(person.username, say.nobody);
  if (isPending) {
    return (
      <StatusCard
        tone="working"
        title={`${say.doing} ${name}…`}
        detail={isSlow ? say.slow : say.detail}
      />
    );
  }
  // A failed remove of somebody who is no longer active compares false with false above, so it
  // lands here. A failed add of somebody still absent compares false with true and goes on to the
  // error.
  if (!error || isDoneAnyway) {
    return <StatusCard tone="success" title={`${name} ${say.done}`} detail={say.after} />;
  }
  // Goes to `errorText` for an add whose outcome was confirmed. A failed remove and an unconfirmed
  // add show the `unconfirmed` text instead, so this claim isn't made for them.
  const checked = "We checked the room and they were not added.";
  return (
    <StatusCard
      tone="error"
      title={`${say.failed} ${name}`}
      detail={action === "remove" || isUnconfirmed ? unconfirmed : errorText(error, checked)}
    >
      <Button
        variant="danger"
        label="Try again"
        accessibilityLabel={`Try ${say.doing.toLowerCase()} ${name} again`}
        onPress={() => onRetry(shown)}
      />
    </StatusCard>
  );
}
