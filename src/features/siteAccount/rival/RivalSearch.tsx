/*
 * Renders the search for a rival: field, button and the players found. The text and results live
 * in the useRivalSearch hook, whose return value the parent passes in, so this component keeps no
 * state. Choosing a player only calls onChoose.
 */
import { useWindowDimensions } from "react-native";
import type { PiugameRivalCandidate } from "@/api/records/siteAccount";
import { Button } from "@/ui/Button";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { SearchField } from "@/ui/SearchField";
import { Section } from "@/ui/Section";
import { Txt } from "@/ui/Txt";
import { PlayerCard } from "./PlayerCard";
import type { useRivalSearch } from "./useRivalSearch";

type RivalSearchProps = {
  /**
   * Typed from the hook itself, so a change to what it returns shows up here at compile time.
   */
  search: ReturnType<typeof useRivalSearch>;
  /** A change is running. */
  disabled: boolean;
  /**
   * Gets the candidate as found, not the copy with a name that is made for the card.
   */
  onChoose: (player: PiugameRivalCandidate) => void;
};

export function RivalSearch({ search, disabled, onChoose }: RivalSearchProps) {
  // Before there are results, neither the message nor a card appears; only an empty list says that
  // no player matches.
  const { text, setText, results } = search;
  // Dividing the width by the font scale measures the room in terms of text: 400 at scale 1 needs
  // no caption, but at 1.25 it counts as 320, below the 380 needed, so the example is repeated
  // under the field.
  const { width, fontScale } = useWindowDimensions();
  return (
    <Section title="REGISTER A RIVAL">
      {/* Side by side, the field would be too narrow for its example. */}
      <SearchField
        value={text}
        onChangeText={setText}
        onSubmitEditing={search.search}
        autoCapitalize="characters"
        clearLabel="Clear game ID"
        placeholder="Game ID — DANCER, or DANCER #1234"
      />
      {width / fontScale < widthOfExample && (
        <Txt kind="caption" color="textDim">
          Such as DANCER, or DANCER #1234
        </Txt>
      )}
      <Button label="Search" busy={search.isSearching} onPress={search.search} />
      {results?.length === 0 && <Txt color="textMuted">No player matches “{text.trim()}”.</Txt>}
      {results?.map((player, place) => (
        <QuietBoundary key={String(player.no ?? place)}>
          <PlayerCard
            player={{ ...player, name: player.game_id }}
            disabled={disabled}
            onPress={() => onChoose(player)}
            right={
              <Txt kind="label" color="accent">
                Set rival
              </Txt>
            }
          />
        </QuietBoundary>
      ))}
    </Section>
  );
}

/** Of the screen. On a narrower one, or with larger text, the field cuts its example off. */
const widthOfExample = 380;
