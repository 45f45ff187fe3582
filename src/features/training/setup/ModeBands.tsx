/*
 * Shows the band limits of one mode and the levels they lead to. The limits are offsets from the
 * competitive level C, and bandRanges turns them into levels for the list. A stepper sends its new
 * offset with mode and band to setBandTop inside change, and the changed form comes back as new
 * bands.
 */
import type { BandOffsets, ChartModeKey, CompetitiveLevel } from "@/api/records/trainingPlans";
import { levelTag, MODE_COLORS } from "@/kit/plan/vocabulary";
import { markOf } from "@/ui/colors";
import { Column, Row } from "@/ui/Row";
import { Stepper } from "@/ui/Stepper";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { BandList } from "../BandList";
import { bandRanges, setBandTop } from "./bands";
import type { ChangeForm } from "./usePlanSetup";

type ModeBandsProps = {
  mode: ChartModeKey;
  name: string;
  bands: BandOffsets;
  competitive: CompetitiveLevel | undefined;
  change: ChangeForm;
};

/** "C-3", "C", "C+1". */
const offsetLabel = (offset: number) => `C${offset > 0 ? "+" : ""}${offset || ""}`;

/**
 * The const assertion keeps each band a literal, so that the key made of band and "_max"
 * type-checks against BandOffsets.
 */
const tops = [
  { band: "easy", label: "Easy up to", min: -8, max: 0, format: (top: number) => `C${top}` },
  { band: "steady", label: "Steady up to", min: -7, max: 1, format: offsetLabel },
  { band: "threshold", label: "Threshold up to", min: -6, max: 3, format: offsetLabel },
] as const;

/** Where the bands of one mode end, and which levels that makes. */
export function ModeBands({ mode, name, bands, competitive, change }: ModeBandsProps) {
  const { theme } = useTheme();
  // Worked out on each render, so the list follows a stepper at once. The level is undefined for a
  // mode without a competitive entry.
  const ranges = bandRanges(bands, competitive?.level);
  // The same three steppers appear once per mode, so the labels of their buttons add the mode's
  // name to tell them apart.
  return (
    <Column gap="s">
      <Row gap="s" justify="space-between" align="baseline" wrap>
        <Txt kind="label" weight="800" color={markOf(theme, MODE_COLORS[mode]).ink}>
          {name}
        </Txt>
        {competitive && (
          <Txt kind="small" color="textMuted">
            Competitive {levelTag(mode, competitive.level)}
            {competitive.source === "default" && " (no history yet)"}
          </Txt>
        )}
      </Row>
      <BandList levelsOf={(band) => levelTag(mode, ranges[band])} />
      {tops.map(({ band, label, ...limits }) => (
        <Stepper
          key={band}
          {...limits}
          label={label}
          lowerLabel={`Decrease ${label}, ${name}`}
          raiseLabel={`Increase ${label}, ${name}`}
          value={bands[`${band}_max`]}
          onChange={(value) => change((form) => setBandTop(form, mode, band, value))}
        />
      ))}
    </Column>
  );
}
