/*
 * Lets the host remove co-hosts and search for players to add. Both lists send a `CohostChange`
 * through the same `send`, and as a running change disables their buttons, one is dealt with at a
 * time. The co-hosts are worked out from `participants` on each render, so a change shows in the
 * list once the parent passes new ones. `CohostStatus` gets the running change, the last one that
 * succeeded and `send` for another try.
 */
import { useState } from "react";
import type { Id } from "@/api/address";
import type { LiveParticipant } from "@/api/records/live";
import { authorName } from "@/kit/people/authorName";
import { FoundPlayer } from "@/kit/people/FoundPlayer";
import { PersonRow } from "@/kit/people/PersonRow";
import { PlayerFinder } from "@/kit/people/PlayerFinder";
import { BottomSheet } from "@/ui/BottomSheet";
import { Button } from "@/ui/Button";
import { IconButton } from "@/ui/IconButton";
import { Section } from "@/ui/Section";
import { Txt } from "@/ui/Txt";
import { CohostStatus } from "./CohostStatus";
import { type CohostChange, useCohostChange } from "./queries";
import { cohostsOf } from "./room";

type CohostManagerSheetProps = {
  visible: boolean;
  sessionId: string;
  participants: readonly LiveParticipant[];
  hostUserId: Id | undefined;
  onClose: () => void;
};

/** Where the host chooses who plays along. */
export function CohostManagerSheet(props: CohostManagerSheetProps) {
  const { visible, sessionId, participants, hostUserId, onClose } = props;
  const [search, setSearch] = useState("");
  // The last change that went through. It is cleared when the next one starts and when the sheet
  // closes, but not by typing.
  const [done, setDone] = useState<CohostChange>();
  const change = useCohostChange(sessionId);
  const isBusy = change.isPending;
  const cohosts = cohostsOf(participants);

  // The success callback sees `search` as it was at the press, and `now` as it is on arrival. If
  // "min" is still there after an add, it is cleared; if it has become "rob", it stays. A failure
  // leaves the text alone.
  const send = (next: CohostChange) => {
    setDone(undefined);
    change.write(next, () => {
      setDone(next);
      // They may have begun to look for the next one.
      if (next.action === "add") setSearch((now) => (now === search ? "" : now));
    });
  };
  const type = (text: string) => {
    setSearch(text);
    // An error belongs to the attempt before, so it goes as soon as the search text changes.
    change.forgetError();
  };
  const close = () => {
    // The sheet's own closing and the button in the corner both come through here, so neither can
    // hide a change before its outcome is known.
    if (isBusy) return;
    // `visible` is only a prop and this state can outlive a closing, so search, error and success
    // are reset by hand for the next opening.
    type("");
    setDone(undefined);
    onClose();
  };
  // Tells which row shows the progress. `isBusy` is part of the test so that a finished change
  // marks nobody.
  const isOwn = ({ user_id }: LiveParticipant) =>
    isBusy && change.input?.person.user_id === user_id;

  return (
    <BottomSheet
      visible={visible}
      onClose={close}
      title="Manage co-hosts"
      subtitle="Co-hosts share the room. Their plays appear in the feed and they can post chat as a host."
      closeLabel={null}
      right={
        <IconButton
          filled
          icon="xmark"
          label="Close co-host manager"
          size={18}
          box={32}
          disabled={isBusy}
          onPress={close}
        />
      }
    >
      <CohostStatus change={change} done={done} participants={participants} onRetry={send} />
      <Section title="ACTIVE" count={cohosts.length}>
        {cohosts.length ? (
          cohosts.map((person) => (
            <CohostRow
              key={person.user_id}
              person={person}
              isBusy={isBusy}
              isOwn={isOwn(person)}
              onPress={() => send({ action: "remove", person })}
            />
          ))
        ) : (
          <Txt kind="small" color="textMuted">
            No co-hosts yet. Search for a player below.
          </Txt>
        )}
      </Section>
      <Section title="ADD CO-HOST">
        <PlayerFinder
          eager
          text={search}
          onChangeText={type}
          placeholder="Search by username"
          accessibilityLabel="Search players by username"
          taken={[hostUserId, ...cohosts.map(({ user_id }) => user_id)]}
          most={6}
          nobody={() => "No matching players."}
        >
          {({ id, ...player }) => {
            // The finder's players have an `id` where participants have a `user_id`. Renamed, a
            // found player fits both `isOwn` and `send`.
            const person = { ...player, user_id: id };
            const isAdding = isOwn(person);
            return (
              <FoundPlayer
                player={player}
                line={player.skill_title ?? ""}
                action={isAdding ? "Adding…" : "Add"}
                label={`Add ${authorName(player.username, "player")} as a co-host`}
                busy={isAdding}
                disabled={isBusy}
                onPress={() => send({ action: "add", person })}
              />
            );
          }}
        </PlayerFinder>
      </Section>
    </BottomSheet>
  );
}

/**
 * Takes the type of `person` from the change, so a row can hand over exactly what `send` needs.
 */
type CohostRowProps = Pick<CohostChange, "person"> & {
  isBusy: boolean;
  /** It is this person's removal that runs. */
  isOwn: boolean;
  onPress: () => void;
};

/**
 * While one removal runs, `isBusy` disables the button in each row, but only the row with `isOwn`
 * reads "Removing…". During an add, the rows are disabled too, without that text.
 */
function CohostRow({ person, isBusy, isOwn, onPress }: CohostRowProps) {
  const { username, avatar, skill_title } = person;
  return (
    <PersonRow
      person={{ username, avatar }}
      onPress={null}
      line={skill_title ?? ""}
      action={
        <Button
          variant="secondary"
          label="Remove"
          accessibilityLabel={`Remove ${authorName(username, "co-host")}`}
          busy={isOwn}
          busyLabel="Removing…"
          disabled={isBusy}
          onPress={onPress}
        />
      }
    />
  );
}
