/*
 * Lets the player set rules and deals charts from the deck they describe, one for each press. The
 * deck object in state holds both the rules and the charts drawn so far, and the whole of it goes
 * along with each draw. Changing the rules and resetting both go through startDeck, while a dealt
 * chart is added to the front of the drawn list. The newest chart is therefore the one on the
 * table.
 */
import { useState } from "react";
import { StyleSheet } from "react-native";
import { Felt } from "@/kit/cards/Felt";
import { SectionRule } from "@/kit/cards/SectionRule";
import { errorText } from "@/lib/errors";
import { Screen } from "@/shell/Screen";
import { Button } from "@/ui/Button";
import { SectionHeading } from "@/ui/Card";
import { space } from "@/ui/scale";
import { Notice } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { DealStage } from "./deal/DealStage";
import { tryOtherRules, useDrawChart } from "./queries";
import { DealtChart } from "./randomizer/DealtChart";
import { DeckList } from "./randomizer/DeckList";
import { DeckRules } from "./randomizer/DeckRules";
import { type Deck, firstDeck, levelText } from "./randomizer/deck";

/** Deals one chart at a time from a deck that the player describes. */
export function ChartRandomizerScreen() {
  const [deck, setDeck] = useState(firstDeck);
  const { write, isPending: isDealing, error, forgetError } = useDrawChart();
  // Undefined until the first card is dealt. The button's label, the table and the list below all
  // turn on this.
  const [chart] = deck.drawn;

  // The deck is compared by identity, not by content: even a reset with the same rules makes a new
  // object, and a card still on its way to the old one is dropped. Otherwise the card goes in
  // front, so C dealt onto [B, A] gives [C, B, A].
  const draw = () =>
    write(deck, (dealt) =>
      // A card for a deck that was put away meanwhile goes with it.
      setDeck((now) => (now === deck ? { ...now, drawn: [dealt, ...now.drawn] } : now)),
    );

  function startDeck(next: Deck) {
    // The message was about the deck before, and may not hold for the next one.
    forgetError();
    setDeck(next);
  }
  // Keeps the rules and empties only the drawn cards, so every chart that fits can come up again.
  const reset = () => startDeck({ ...deck, drawn: [] });

  return (
    <Screen top="scrolls">
      <SectionHeading
        page
        title="Chart randomizer"
        description="Set the deck, then deal without repeats."
      />
      <DeckRules deck={deck} onChange={startDeck} disabled={isDealing} />
      <Button
        large
        icon="arrow.triangle.2.circlepath"
        label={chart ? "Draw again" : "Draw a chart"}
        busy={isDealing}
        onPress={draw}
      />
      {error && (
        <Notice
          title="Could not draw a chart"
          text={errorText(error, tryOtherRules)}
          action={
            chart && <Button small variant="danger" label="Reset this deck" onPress={reset} />
          }
        />
      )}
      <Felt style={styles.table}>
        <SectionRule
          label={isDealing ? "DEALING" : chart ? "DEALT" : "READY TO DEAL"}
          right={levelText(deck).toUpperCase()}
        />
        <DealStage song={chart} width={196} pending={isDealing} ceremony={deck.drawn.length <= 1} />
        {chart ? (
          <DealtChart chart={chart} deck={deck} />
        ) : (
          <Txt color="textMuted" align="center">
            One server-verified chart from the live Phoenix 2 catalog.
          </Txt>
        )}
      </Felt>
      {chart && <DeckList deck={deck} onReset={reset} disabled={isDealing} />}
    </Screen>
  );
}

/**
 * The negative margin widens the table by space.l on each side. The padding takes that back and
 * adds space.xs, so the content sits slightly further in.
 */
const styles = StyleSheet.create({
  table: {
    marginHorizontal: -space.l,
    paddingHorizontal: space.l + space.xs,
    paddingVertical: space.xl,
    gap: space.xl,
  },
});
