/*
 * Draws four cards from one stats report: plays by mode, levels within each mode, judgements and
 * grades. Only the levels are regrouped first, through levelsByMode; the other cards map what the
 * report holds in a fixed or given order. The page fetches nothing and keeps no state, so whatever
 * report it is handed decides the whole picture.
 */
import type { PlatformStatsReport } from "@/api/records/platformStats";
import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import { AdminSubsection } from "@/kit/admin/AdminSubsection";
import { formatNumber } from "@/lib/figures";
import { Card } from "@/ui/Card";
import type { Color } from "@/ui/colors";
import { Bars } from "../Bars";
import { compactTotal, modeInWords } from "../labels";
import { StackedBar } from "../StackedBar";
import { levelsByMode } from "./levelsByMode";

/**
 * Keyed by the words modeInWords gives, not by the raw mode, so a new wording there needs the same
 * change here. A label without an entry, such as "Co-Op" or "UCS", takes "gold".
 */
const tints = new Map<string, Color>([
  ["Single", "accent"],
  ["Double", "skill"],
]);

/**
 * The order here is the order in which the parts reach the bar. `as const` keeps every key and
 * colour a literal, which lets data.judgements[part.key] type-check.
 */
const judgements = [
  { key: "perfect", label: "Perfect", colour: "success" },
  { key: "great", label: "Great", colour: "accentMuted" },
  { key: "good", label: "Good", colour: "gold" },
  { key: "bad", label: "Bad", colour: "bronze" },
  { key: "miss", label: "Miss", colour: "danger" },
] as const;

/** How the plays divide by mode, level, judgement and grade. */
export function PlayPage({ data }: { data: PlatformStatsReport }) {
  // An empty by_level gives an empty list here, and the levels card then shows its note in place
  // of subsections.
  const modes = levelsByMode(data.by_level);
  return (
    <>
      <Card
        title="Singles, Doubles and Co-Op"
        description="Machine stages by mode. Co-Op remains its own category rather than being folded into Singles or Doubles."
      >
        <Bars
          data={data.by_mode.map(({ mode, plays, charts, steps }) => ({
            label: modeInWords(mode),
            value: plays,
            caption: `${formatNumber(charts)} charts · ${compactTotal(steps)} steps`,
          }))}
        />
      </Card>
      <Card
        title="Levels by mode"
        description="Difficulty is compared within each mode, never across a blended level axis."
      >
        {modes.map(({ label, levels }) => (
          <AdminSubsection key={label} title={label}>
            <Bars
              tint={tints.get(label) ?? "gold"}
              data={levels.map(([level, plays]) => ({
                label: `Level ${level}`,
                value: plays,
              }))}
            />
          </AdminSubsection>
        ))}
        {!modes.length && <AdminEmpty>No level breakdown in this window.</AdminEmpty>}
      </Card>
      <Card title="Judgements" description="Every captured note, with exact counts and share.">
        <StackedBar
          parts={judgements.map((part) => ({ ...part, value: data.judgements[part.key] }))}
        />
      </Card>
      <Card title="Grades" description="Result grades across the selected play window.">
        <Bars
          tint="skill"
          data={data.by_grade.map(({ grade, plays }) => ({
            label: grade,
            value: plays,
          }))}
        />
      </Card>
    </>
  );
}
