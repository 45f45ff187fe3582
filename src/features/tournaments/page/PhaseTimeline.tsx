/*
 * Sums up the stages of a tournament in a count, a progress bar and a row of pills, one for each
 * stage in the order given. The count and the bar share one number, while each pill takes its
 * colours from the status of its own stage.
 */
import { StyleSheet } from "react-native";
import type { TournamentPhase } from "@/api/records/tournaments";
import { FormatGlyph } from "@/kit/cards/FormatGlyph";
import { phaseLabel } from "@/kit/tournament/formats";
import { colorOf, inks, thin } from "@/ui/colors";
import { ProgressBar } from "@/ui/ProgressBar";
import { Column, Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { countOver } from "./stages";

/** How many of the tournament's stages are over, and which one goes on. */
export function PhaseTimeline({ phases }: { phases: readonly TournamentPhase[] }) {
  // Serves as both the text and the bar's value, so the two can't disagree: 2 of 5 stages gives
  // "2/5" and a bar at 2 with a maximum of 5. StagesPage leaves the timeline out when there are no
  // stages, which keeps that maximum above 0.
  const over = countOver(phases);
  return (
    <Column gap="s">
      <Row justify="space-between">
        <Txt kind="eyebrow" color="textDim">
          STAGES
        </Txt>
        <Txt kind="caption" weight="700" color="textMuted" tabular>
          {`${over}/${phases.length}`}
        </Txt>
      </Row>
      <ProgressBar value={over} max={phases.length} height={4} label="Stages complete" />
      <Row gap="xs" wrap>
        {phases.map((phase) => (
          <PhasePill key={phase.id} phase={phase} />
        ))}
      </Row>
    </Column>
  );
}

/**
 * Colours by status. Whatever is neither ACTIVE nor COMPLETED, a missing status included, falls
 * through to the muted look at the end.
 */
function lookOf(theme: Theme, status: TournamentPhase["status"]) {
  const accent = colorOf(theme, "accent");
  if (status === "ACTIVE") {
    return { glyph: accent, ink: accent, border: accent, fill: theme.accentTint };
  }
  // The glyph keeps the accent of a running stage; the emerald text, border and fill set a
  // finished one apart.
  if (status === "COMPLETED") {
    return {
      glyph: accent,
      ink: colorOf(theme, "emerald"),
      border: thin(inks.emerald, 0.45),
      fill: thin(inks.emerald, 0.1),
    };
  }
  return {
    glyph: theme.textDim,
    ink: theme.textMuted,
    border: theme.border,
    fill: theme.surfaceMuted,
  };
}

function PhasePill({ phase }: { phase: TournamentPhase }) {
  const { theme } = useTheme();
  const { glyph, ink, border, fill } = lookOf(theme, phase.status);
  return (
    <Row gap="xs" style={[styles.pill, { borderColor: border, backgroundColor: fill }]}>
      <FormatGlyph format={phase.format} size={11} color={glyph} />
      <Txt
        kind="caption"
        weight={phase.status === "ACTIVE" ? "800" : "600"}
        color={ink}
        numberOfLines={1}
        style={styles.label}
      >
        {phaseLabel(phase)}
      </Txt>
    </Row>
  );
}

/**
 * The pill may be as wide as the row at most, and the label shrinks within it, so a long stage
 * name is cut to its one line instead of running out of the pill.
 */
const styles = StyleSheet.create({
  pill: {
    maxWidth: "100%",
    paddingHorizontal: space.s,
    paddingVertical: space.xxs,
    borderRadius: radius.full,
    borderWidth: 1,
  },
  label: { flexShrink: 1 },
});
