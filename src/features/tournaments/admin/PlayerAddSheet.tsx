/*
 * Manages a tournament's roster in a sheet: a search for users above, the present players below.
 * The roster comes in as a prop and is not edited here. Candidate and RosterRow each send their
 * own write, and what they show as added or listed changes once the parent passes a new roster.
 * The two halves use different ids: a found user is matched by user_id, while a removal names the
 * roster entry.
 */
import { useState } from "react";
import { type Id, isSameId } from "@/api/address";
import type { TournamentPlayer } from "@/api/records/tournaments";
import { FoundPlayer } from "@/kit/people/FoundPlayer";
import { PersonRow } from "@/kit/people/PersonRow";
import { PlayerFinder } from "@/kit/people/PlayerFinder";
import type { Person } from "@/kit/people/userSearch";
import { seedOf } from "@/kit/tournament/matchFacts";
import { BottomSheet } from "@/ui/BottomSheet";
import { Button } from "@/ui/Button";
import { confirmAction } from "@/ui/dialogs";
import { RefreshFailure } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Section } from "@/ui/Section";
import { Txt } from "@/ui/Txt";
import { usePageQuery } from "@/ui/usePageQuery";
import { playersQuery } from "../queries";
import { useAddPlayer, useRemovePlayer } from "./useRosterWrites";

type PlayerAddSheetProps = {
  visible: boolean;
  tournamentId: string;
  /** Missing until they are known. */
  existingPlayers?: readonly TournamentPlayer[];
  onClose: () => void;
};

/** Where administrators add players to a tournament and remove them. */
export function PlayerAddSheet(props: PlayerAddSheetProps) {
  const { visible, tournamentId, existingPlayers, onClose } = props;
  // Kept while the sheet is closed.
  const [text, setText] = useState("");
  // An unknown roster gives no number at all, whereas an empty one gives "(0)".
  const count = existingPlayers ? ` (${existingPlayers.length})` : "";
  // Three states are kept apart: an unknown roster shows no rows and no message, an empty one
  // shows the hint, and a filled one its rows. While it is unknown, no candidate counts as added.
  // A press on the backdrop does not close the sheet.
  return (
    <BottomSheet
      visible={visible}
      onClose={onClose}
      dismissOnBackdrop={false}
      eyebrow="PLAYERS"
      title={`Manage roster${count}`}
      maxHeight="92%"
    >
      <RosterFailure tournamentId={tournamentId} />
      <PlayerFinder
        eager
        text={text}
        onChangeText={setText}
        placeholder="Search Tavoro users by name…"
        title="SEARCH RESULTS"
        nobody={(term) => `No users match “${term}”.`}
      >
        {(player) => (
          <Candidate
            player={player}
            tournamentId={tournamentId}
            isAdded={!!existingPlayers?.some(({ user_id }) => isSameId(user_id, player.id))}
          />
        )}
      </PlayerFinder>
      <Section title={`CURRENT ROSTER${count}`}>
        {existingPlayers?.map((player) => (
          <QuietBoundary key={player.id}>
            <RosterRow player={player} tournamentId={tournamentId} />
          </QuietBoundary>
        ))}
        {existingPlayers?.length === 0 && (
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
  <RefreshFailure query={usePageQuery(playersQuery(tournamentId))} />
);

/**
 * Leaves out what is missing, so that no separator stands alone: "A" and "B" give "A · B", "A" and
 * null give just "A".
 */
const lineOf = (...parts: (string | null | undefined)[]) => parts.filter(Boolean).join(" · ");

/**
 * The id is required here, as both the write and the comparison with the roster rest on it.
 */
type CandidateProps = { player: Person & { id: Id }; tournamentId: string; isAdded: boolean };

/** Whoever has been added stays in the list, so that the next one is found at the same place. */
function Candidate({ player, tournamentId, isAdded }: CandidateProps) {
  // The write is bound to this one user, so the button needs to pass nothing.
  const { write, isPending } = useAddPlayer(tournamentId, player.id);
  // The roster has the last word: if it already names the user while the write is still pending,
  // the button reads "Added" and is not busy.
  const isAdding = isPending && !isAdded;
  return (
    <FoundPlayer
      player={player}
      fallback="letter"
      line={lineOf(player.skill_title, player.nationality)}
      action={isAdded ? "Added" : isAdding ? "Adding…" : "+ Add"}
      busy={isAdding}
      disabled={isAdded}
      onPress={() => write()}
    />
  );
}

type RosterRowProps = { player: TournamentPlayer; tournamentId: string };

/**
 * One player of the roster, with a button that asks before it removes.
 */
function RosterRow({ player, tournamentId }: RosterRowProps) {
  const { id, name, avatar, skill_title } = player;
  // This is the id of the roster entry, not the user_id by which candidates are compared.
  const { write, isPending } = useRemovePlayer(tournamentId, id);
  // Without a seed, or with 0, the line shows the skill title alone. A seed of 3 adds "seed #3".
  const seed = seedOf(player);
  // Used in the question and in the button's spoken label, where the "?" shown for a nameless
  // player would say little.
  const called = name || "this player";
  // The write is handed over as a callback, so a press on the button alone sends nothing.
  const remove = () =>
    confirmAction("Remove player?", `Remove ${called} from this tournament?`, () => write(), {
      confirmLabel: "Remove",
      destructive: true,
    });
  // The row itself cannot be pressed. Only its button acts.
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
          accessibilityLabel={`Remove ${called}`}
          busy={isPending}
          onPress={remove}
        />
      }
    />
  );
}
