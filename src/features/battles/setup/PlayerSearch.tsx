/*
 * Finds players for one of the two seats in a battle. The typed text belongs to the parent, which
 * receives each edit; its trimmed form selects the query, and the answer is listed without the
 * player who sits opposite. A pressed row only reports its player, so closing the search or
 * emptying the text is up to the parent.
 */
import { useQuery } from "@tanstack/react-query";
import { PersonRow } from "@/kit/people/PersonRow";
import { Button } from "@/ui/Button";
import { Column, Row } from "@/ui/Row";
import { SearchField } from "@/ui/SearchField";
import { Txt } from "@/ui/Txt";
import { type Player, playerSearchQuery } from "../queries";
import { isSame, playerMeta } from "./newBattle";

type PlayerSearchProps = {
  slot: 1 | 2;
  text: string;
  onChangeText: (text: string) => void;
  /** Who sits in the other seat, and is left out. */
  opponent?: Player;
  onPick: (player: Player) => void;
  /** Missing while the seat is empty. */
  onClose?: () => void;
};

export function PlayerSearch(props: PlayerSearchProps) {
  const { slot, text, onChangeText, opponent, onPick, onClose } = props;
  // The query gets the trimmed text and the field keeps the raw one, so " mina " searches for
  // "mina" while a space just typed stays in place.
  const term = text.trim();
  const { data, isFetching, isError } = useQuery(playerSearchQuery(term));
  // Filtered on each render rather than in the query, so another opponent changes the list without
  // a new search.
  const found = (data ?? []).filter((player) => !isSame(player, opponent));
  // The message about no match waits for an answer that is neither failed nor being fetched again.
  // It counts the players left after the filter, so a search that finds just the opponent shows it
  // too.
  return (
    <Column gap="s">
      <Row gap="s">
        <Column fill>
          <SearchField
            value={text}
            onChangeText={onChangeText}
            placeholder={`Search for player ${slot}`}
            busy={isFetching}
          />
        </Column>
        {onClose && (
          <Button
            variant="text"
            label="Done"
            accessibilityLabel="Close player search"
            onPress={onClose}
          />
        )}
      </Row>
      {found.map((player) => (
        <PersonRow
          key={player.id}
          person={player}
          size={40}
          line={playerMeta(player) || "READY"}
          right={
            <Txt kind="label" weight="700" color="accent">
              Seat
            </Txt>
          }
          onPress={() => onPick(player)}
        />
      ))}
      {term !== "" && isError && <Txt color="danger">Could not search right now. Try again.</Txt>}
      {data && !isError && !isFetching && found.length === 0 && (
        <Txt color="textMuted">No available player matches “{term}”.</Txt>
      )}
    </Column>
  );
}
