/*
 * Lays out the five sliders in three groups: the chart, the mental side and the physical side.
 * Slider positions come from `sliders`, while the level hint and the figures under the groups come
 * from `sim`. A change goes up through `onChange` with the slider's id, and the new values return
 * as props.
 */
import type { ReactNode } from "react";
import { Card } from "@/ui/Card";
import { inkOf } from "@/ui/colors";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { ConceptSlider } from "./ConceptSlider";
import type { LabSimulation, LabSliders } from "./energyModel";
import { difficultyHint, ENERGY_COLORS, familiarityHint, fmtWhole } from "./labTexts";

type PrincipleSlidersProps = {
  /**
   * `sim` has to be computed from these same values, or the figures would not match the positions
   * of the sliders.
   */
  sliders: LabSliders;
  sim: LabSimulation;
  onChange: (id: keyof LabSliders, value: number) => void;
};

export function PrincipleSliders({ sliders, sim, onChange }: PrincipleSlidersProps) {
  // The difficulty hint is worded from the simulated level, not from the slider's 0 to 100,
  // whereas the familiarity hint takes the slider's value directly. The other three sliders have
  // no hint.
  return (
    <Card eyebrow="PRINCIPLE EXPLORER" title="Drag the sliders, watch the energy story change">
      <Column gap="xl">
        <Group title="CHART" color={ENERGY_COLORS.chosen}>
          <ConceptSlider
            id="difficulty"
            value={sliders.difficulty}
            onChange={onChange}
            hint={difficultyHint(sim.level)}
          />
        </Group>
        <Group
          title="MENTAL ECONOMY"
          color={ENERGY_COLORS.tax}
          figures={{
            Economy: `${fmtWhole(sim.economy)}%`,
            "Eff. Time": `${fmtWhole(sim.effectiveTime)}%`,
          }}
        >
          <ConceptSlider
            id="pattern"
            value={sliders.pattern}
            onChange={onChange}
            hint={familiarityHint(sliders.pattern)}
          />
          <ConceptSlider id="movement" value={sliders.movement} onChange={onChange} />
        </Group>
        <Group
          title="PHYSICAL CAPACITY"
          color={ENERGY_COLORS.reserve}
          figures={{ Reserve: fmtWhole(sim.reserve) }}
        >
          <ConceptSlider id="speed" value={sliders.speed} onChange={onChange} />
          <ConceptSlider id="stamina" value={sliders.stamina} onChange={onChange} />
        </Group>
      </Column>
    </Card>
  );
}

type GroupProps = {
  title: string;
  color: `#${string}`;
  /** What the sliders add up to. */
  figures?: Record<string, string>;
  children: ReactNode;
};

/**
 * Shows a heading, the sliders and, if given, a line of figures in the heading's colour. The chart
 * group passes none and so gets no empty row.
 */
function Group({ title, color, figures, children }: GroupProps) {
  const { theme } = useTheme();
  const ink = inkOf(theme, color);
  // The names in `figures` serve both as text and as React keys, which works because an object
  // cannot hold the same name twice. They appear in the order in which the caller wrote them.
  return (
    <Column gap="m">
      <Txt kind="eyebrow" color={ink} role="heading">
        {title}
      </Txt>
      {children}
      {figures && (
        <Row gap="l" wrap>
          {Object.entries(figures).map(([name, figure]) => (
            <Txt key={name} kind="small" color="textMuted" tabular>
              {`${name} `}
              <Txt kind="small" weight="700" color={ink} tabular>
                {figure}
              </Txt>
            </Txt>
          ))}
        </Row>
      )}
    </Column>
  );
}
