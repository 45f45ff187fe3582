import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import type { Id } from "@/api/address";
import type { LiveParticipant } from "@/api/records/live";
import { PersonRow } from "@/kit/people/PersonRow";
import { userSearchQuery } from "@/kit/people/userSearch";
import { BottomSheet } from "@/ui/BottomSheet";
import { Button } from "@/ui/Button";
import { IconButton } from "@/ui/IconButton";
import { QueryView } from "@/ui/QueryView";
import { SearchField } from "@/ui/SearchField";
import { Section } from "@/ui/Section";
import { Txt } from "@/ui/Txt";
import { CohostStatus } from "./CohostStatus";
import { type CohostChange, useCohostChange } from "./queries";
import { candidatesAmong, cohostsOf, type Participant } from "./room";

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
  const [done, setDone] = useState<CohostChange>();
  const change = useCohostChange(sessionId);
  const isBusy = change.isPending;
  const term = search.trim();
  const found = useQuery({
    ...userSearchQuery(term),
    enabled: visible && term !== "",
    staleTime: 15_000,
    select: (people) => candidatesAmong(people, participants, hostUserId),
  });
  const cohosts = cohostsOf(participants);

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
    change.forgetError();
  };
  const close = () => {
    if (isBusy) return;
    type("");
    setDone(undefined);
    onClose();
  };
  const row = (person: Participant, action: CohostChange["action"]) => (
    <CohostRow
      key={person.user_id}
      person={person}
      action={action}
      isBusy={isBusy}
      isOwn={isBusy && change.input?.person.user_id === person.user_id}
      onPress={() => send({ action, person })}
    />
  );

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
      <CohostStatus change={change} done={done} onRetry={send} />
      <Section title="ACTIVE" count={cohosts.length}>
        {cohosts.length ? (
          cohosts.map((person) => row(person, "remove"))
        ) : (
          <Remark text="No co-hosts yet. Search for a player below." />
        )}
      </Section>
      <Section title="ADD CO-HOST">
        <SearchField
          value={search}
          onChangeText={type}
          placeholder="Search by username"
          accessibilityLabel="Search players by username"
          busy={found.isFetching}
        />
        {term !== "" && (
          <QueryView
            query={found}
            errorText="Could not search for players."
            loading={<Remark text="Searching…" />}
            empty={<Remark text="No matching players." />}
          >
            {(candidates) => candidates.map((person) => row(person, "add"))}
          </QueryView>
        )}
      </Section>
    </BottomSheet>
  );
}

const Remark = ({ text }: { text: string }) => (
  <Txt kind="small" color="textMuted">
    {text}
  </Txt>
);

type CohostRowProps = CohostChange & {
  isBusy: boolean;
  /** It is this person's change that runs. */
  isOwn: boolean;
  onPress: () => void;
};

function CohostRow({ person, action, isBusy, isOwn, onPress }: CohostRowProps) {
  const { username, avatar, skill_title } = person;
  const isAdding = action === "add";
  return (
    <PersonRow
      person={{ username, avatar }}
      onPress={null}
      line={skill_title ?? ""}
      action={
        <Button
          variant={isAdding ? "primary" : "secondary"}
          label={isAdding ? "Add" : "Remove"}
          accessibilityLabel={
            isAdding
              ? `Add @${username || "player"} as a co-host`
              : `Remove @${username || "co-host"}`
          }
          busy={isOwn}
          busyLabel={isAdding ? "Adding…" : "Removing…"}
          disabled={isBusy}
          onPress={onPress}
        />
      }
    />
  );
}
