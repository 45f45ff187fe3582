/*
 * Edits the rules of a deck that it does not hold: each control builds a whole new deck with a
 * helper from ./deck and hands it to onChange. Those helpers go through changeRules, which empties
 * the drawn charts, so a change made here starts the deck anew. The last row sums the rules up in
 * words.
 */
import { StepPanel } from "@/kit/cards/StepPanel";
import { Chip } from "@/ui/Chip";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { LevelStepper } from "../LevelStepper";
import { PlayModeChoice } from "../PlayModeChoice";
import { playModes } from "../playModes";
import { changeRules, type Deck, levelText, setLow, toggleRange } from "./deck";

type DeckRulesProps = { deck: Deck; onChange: (deck: Deck) => void; disabled: boolean };

export function DeckRules({ deck, onChange, disabled }: DeckRulesProps) {
  const { theme } = useTheme();
  // While the range is off, high still has a value but no stepper. With a range, each stepper gets
  // the other's level as its limit: for 18–22, LOW is given the maximum 22 and HIGH the minimum
  // 18. An exact level has no such maximum, since setLow takes high along with it.
  const { mode, low, high, isRange } = deck;
  return (
    <Column gap="m">
      <Txt kind="heading" role="heading">
        Deck rules
      </Txt>
      <PlayModeChoice
        value={mode}
        onChange={(chosen) => onChange(changeRules(deck, { mode: chosen }))}
        disabled={disabled}
      />
      <Row justify="space-between">
        <Txt kind="eyebrow" color="textDim">
          LEVEL
        </Txt>
        <Chip
          label={isRange ? "Range on" : "Exact level"}
          active={isRange}
          disabled={disabled}
          onPress={() => onChange(toggleRange(deck))}
        />
      </Row>
      <Row gap="m">
        <LevelStepper
          // Otherwise the line above is its label.
          label={isRange ? "LOW" : undefined}
          value={low}
          max={isRange ? high : undefined}
          onChange={(level) => onChange(setLow(deck, level))}
          disabled={disabled}
        />
        {isRange && (
          <LevelStepper
            label="HIGH"
            value={high}
            min={low}
            onChange={(level) => onChange(changeRules(deck, { high: level }))}
            disabled={disabled}
          />
        )}
      </Row>
      <Row gap="s">
        <StepPanel mode={mode} color={theme.accent} size={16} />
        <Txt kind="small" color="textMuted" style={{ flex: 1 }}>
          {`${playModes[mode].summary} · ${levelText(deck)} · no repeat songs`}
        </Txt>
      </Row>
    </Column>
  );
}
