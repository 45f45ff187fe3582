import type { PlanBand } from "@/api/records/trainingPlans";
import { BAND_META, BAND_ORDER } from "@/kit/plan/vocabulary";
import { Dot } from "@/ui/Dot";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";

/** The bands of a plan, each with its levels. */
export const BandList = ({ levelsOf }: { levelsOf: (band: PlanBand) => string }) => (
  <Column gap="s">
    {BAND_ORDER.map((band) => (
      <Row key={band} gap="s">
        <Dot color={BAND_META[band].color} />
        <Txt kind="small" style={{ flex: 1 }}>
          {BAND_META[band].label}
        </Txt>
        <Txt kind="small" weight="700" tabular>
          {levelsOf(band)}
        </Txt>
      </Row>
    ))}
  </Column>
);
