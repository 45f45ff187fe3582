import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import type { TournamentPlayer } from "@/api/records/tournaments";
import { PersonRow } from "@/kit/people/PersonRow";
import { type Person, userSearchQuery } from "@/kit/people/userSearch";
import { isSameId, seedOf } from "@/kit/tournament/matchFacts";
import { BottomSheet } from "@/ui/BottomSheet";
import { Button } from "@/ui/Button";
import { confirmAction } from "@/ui/dialogs";
import { QueryView, RefreshFailure } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { SearchField } from "@/ui/SearchField";
import { Section } from "@/ui/Section";
import { Txt } from "@/ui/Txt";
import { playersQuery } from "../queries";
import { useAddPlayer, useRemovePlayer } from "./useRosterWrites";

type PlayerAddSheetProps = {
  visible: boolean;
  tournamentId: string;
  existingPlayers: readonly TournamentPlayer[];
  onClose: () => void;
};

/** Where administrators add players to a tournament and remove them. */
export function PlayerAddSheet(props: PlayerAddSheetProps) {
  const { visible, tournamentId, existingPlayers, onClose } = props;
  // Kept while the sheet is closed.
  const [text, setText] = useState("");
  const term = text.trim();
  return (
    <BottomSheet
      visible={visible}
      onClose={onClose}
      dismissOnBackdrop={false}
      eyebrow="PLAYERS"
      title={`Manage roster (${existingPlayers.length})`}
      maxHeight="92%"
    >
      <SearchField value={text} onChangeText={setText} placeholder="Search Tavoro users by name…" />
      <RosterFailure tournamentId={tournamentId} />
      {term !== "" && (
        <Found term={term} tournamentId={tournamentId} existingPlayers={existingPlayers} />
      )}
      <Section title={`CURRENT ROSTER (${existingPlayers.length})`}>
        {existingPlayers.map((player) => (
          <QuietBoundary key={player.id}>
            <RosterRow player={player} tournamentId={tournamentId} />
          </QuietBoundary>
        ))}
        {!existingPlayers.length && (
          <Txt kind="small" color="textMuted">
            No players yet. Search above to add some.
          </Txt>
        )}
      </Section>
    </BottomSheet>
  );
}

/** Who has just been added shows with the next read, and the page's own "Try again" lies below the sheet. */
const RosterFailure = ({ tournamentId }: Pick<PlayerAddSheetProps, "tournamentId">) => (
  <RefreshFailure query={useQuery(playersQuery(tournamentId))} />
);

type FoundProps = Pick<PlayerAddSheetProps, "tournamentId" | "existingPlayers"> & { term: string };

function Found({ term, tournamentId, existingPlayers }: FoundProps) {
  const people = useQuery({ ...userSearchQuery(term), enabled: true, staleTime: 30_000 });
  return (
    <Section title="SEARCH RESULTS">
      <QueryView
        query={people}
        errorText="Could not load players."
        empty={
          <Txt kind="small" color="textMuted">
            No users match “{term}”.
          </Txt>
        }
      >
        {(users) =>
          users.map((user) => (
            <QuietBoundary key={user.id}>
              <FoundRow
                user={user}
                tournamentId={tournamentId}
                isAdded={existingPlayers.some(({ user_id }) => isSameId(user_id, user.id))}
              />
            </QuietBoundary>
          ))
        }
      </QueryView>
    </Section>
  );
}

const lineOf = (...parts: (string | null | undefined)[]) => parts.filter(Boolean).join(" · ");

type FoundRowProps = { user: Person; tournamentId: string; isAdded: boolean };

function FoundRow({ user, tournamentId, isAdded }: FoundRowProps) {
  const { username, avatar, skill_title, nationality } = user;
  const { write, isPending } = useAddPlayer(tournamentId, user.id ?? "");
  return (
    <PersonRow
      person={{ username, avatar }}
      fallback="letter"
      line={lineOf(skill_title, nationality)}
      onPress={null}
      action={
        <Button
          small
          variant={isAdded ? "secondary" : "quiet"}
          label={isAdded ? "Added" : "+ Add"}
          accessibilityLabel={isAdded ? `${username} is added` : `Add ${username}`}
          disabled={isAdded}
          busy={isPending && !isAdded}
          onPress={() => write()}
        />
      }
    />
  );
}

type RosterRowProps = { player: TournamentPlayer; tournamentId: string };

function RosterRow({ player, tournamentId }: RosterRowProps) {
  const { id, name, avatar, skill_title } = player;
  const { write, isPending } = useRemovePlayer(tournamentId, id);
  const seed = seedOf(player);
  const remove = () =>
    confirmAction("Remove player?", `Remove ${name} from this tournament?`, () => write(), {
      confirmLabel: "Remove",
      destructive: true,
    });
  return (
    <PersonRow
      person={{ username: name, avatar }}
      name={name || "?"}
      fallback="letter"
      line={lineOf(skill_title, seed ? `seed #${seed}` : "")}
      onPress={null}
      action={
        <Button
          small
          variant="dangerText"
          label="Remove"
          accessibilityLabel={`Remove ${name}`}
          busy={isPending}
          onPress={remove}
        />
      }
    />
  );
}
