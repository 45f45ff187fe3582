/*
 * Gathers the rules of a battle to be set up: chart mode, length and the level of the first draw.
 * It holds no state; values come in and changes go straight out through the setters. The box at
 * the end repeats the choices in words and adds what follows from them, with the wins needed taken
 * from winsNeeded, as in BestOfChoice, so that both name the same number.
 */
import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { StepPanel } from "@/kit/cards/StepPanel";
import { plural } from "@/lib/labels";
import { Column, Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { LevelStepper } from "../LevelStepper";
import { PlayModeChoice, playModeColor } from "../PlayModeChoice";
import type { PlayMode } from "../playModes";
import { BestOfChoice } from "./BestOfChoice";
import { winsNeeded } from "./newBattle";

type BattleRulesProps = {
  mode: PlayMode;
  setMode: (mode: PlayMode) => void;
  bestOf: number;
  setBestOf: (bestOf: number) => void;
  level: number;
  setLevel: (level: number) => void;
};

/**
 * satisfies demands words for each play mode, so a mode added to PlayMode fails to compile until
 * it is described here.
 */
const summaries = {
  both: "Singles + Doubles",
  singles: "Singles only",
  doubles: "Doubles only",
} satisfies Record<PlayMode, string>;

export function BattleRules(props: BattleRulesProps) {
  const { mode, setMode, bestOf, setBestOf, level, setLevel } = props;
  const { theme } = useTheme();
  // The level takes the danger color for singles and the accent for doubles and for both. The
  // summary row is accessible as one element, so a screen reader takes its two lines together.
  return (
    <Column gap="l">
      <Txt kind="title" role="heading">
        Battle rules
      </Txt>
      <Choice label="CHART MODE">
        <PlayModeChoice colored value={mode} onChange={setMode} />
      </Choice>
      <Choice label="BEST OF">
        <BestOfChoice value={bestOf} onChange={setBestOf} />
      </Choice>
      <LevelStepper
        label="FIRST DRAW LEVEL"
        unit="LV"
        value={level}
        onChange={setLevel}
        color={mode === "singles" ? "danger" : "accent"}
      />
      <Row gap="m" accessible style={[styles.summary, { backgroundColor: theme.surfaceMuted }]}>
        <StepPanel size={24} mode={mode} color={playModeColor(theme, mode)} />
        <Column fill>
          <Txt kind="label" weight="700">
            {`${summaries[mode]} · Best of ${bestOf}`}
          </Txt>
          <Txt kind="small" color="textMuted">
            {`No repeat songs. Ties add a fresh chart; first to ${plural(winsNeeded(bestOf), "chart win")} takes it.`}
          </Txt>
        </Column>
      </Row>
    </Column>
  );
}

/**
 * Gives a control that is passed in without a label the same small heading as its neighbours.
 */
const Choice = ({ label, children }: { label: string; children: ReactNode }) => (
  <Column gap="xs">
    <Txt kind="eyebrow" color="textDim">
      {label}
    </Txt>
    {children}
  </Column>
);

const styles = StyleSheet.create({ summary: { padding: space.m, borderRadius: radius.m } });
