/*
 * Shows one stage as a card, with its format's glyph on a tinted tile beside the status, the name
 * and a sentence on the rules. Everything comes from the phase passed in and a table of
 * descriptions by format, so the card holds no state.
 */
import { StyleSheet, View } from "react-native";
import type { TournamentPhase } from "@/api/records/tournaments";
import { FormatGlyph } from "@/kit/cards/FormatGlyph";
import { FORMAT_DESCRIPTIONS, phaseLabel } from "@/kit/tournament/formats";
import { Card } from "@/ui/Card";
import { colorOf } from "@/ui/colors";
import { Column, Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";

/** What a stage is called, and how it is played. */
export function PhaseRuleCard({ phase }: { phase: TournamentPhase }) {
  const { theme } = useTheme();
  // A format without an entry in the table gives undefined, and the card then ends with the
  // heading instead of leaving room for an empty line.
  const description = FORMAT_DESCRIPTIONS[phase.format ?? ""];
  return (
    <Card>
      <Row gap="m">
        <View style={[styles.tile, { backgroundColor: theme.accentTint }]}>
          <FormatGlyph format={phase.format} color={colorOf(theme, "accent")} />
        </View>
        <Column fill gap="xxs">
          <Txt kind="eyebrow" color="textDim">
            {`STAGE · ${phase.status ?? ""}`}
          </Txt>
          <Txt kind="heading" role="heading">
            {phaseLabel(phase)}
          </Txt>
          {description && (
            <Txt kind="small" color="textMuted">
              {description}
            </Txt>
          )}
        </Column>
      </Row>
    </Card>
  );
}

const styles = StyleSheet.create({ tile: { padding: space.m, borderRadius: radius.m } });
