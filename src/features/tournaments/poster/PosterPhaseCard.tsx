/*
 * Draws the card of a single phase in the colours of its format. Under a heading with glyph, place
 * and name come the description, a diagram filled with the players, the rules as tags and the
 * advancement. Description, rules and advancement are left out when there is nothing to tell,
 * while the diagram decides for itself what a format looks like.
 */
import { StyleSheet, View } from "react-native";
import { FormatGlyph } from "@/kit/cards/FormatGlyph";
import { FORMAT_DESCRIPTIONS } from "@/kit/tournament/formats";
import { thin } from "@/ui/colors";
import { Column, Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { FormatDiagram } from "./diagrams/FormatDiagram";
import type { DiagramPlayer } from "./diagrams/PlayerNode";
import { type DisplayPhase, getAdvancementLabel, getPhaseRules } from "./displayPhases";
import { useFormatColor } from "./formatColors";
import { PosterTag } from "./PosterTag";

type PosterPhaseCardProps = {
  phase: DisplayPhase;
  /** Counted from 1. */
  place: number;
  /**
   * Only for the line above the name, as in "PHASE 2 OF 3".
   */
  total: number;
  /**
   * May be empty: the diagrams then put placeholders where the players would stand.
   */
  players: readonly DiagramPlayer[];
};

/** One phase: what it looks like, how it is played, and who goes on. */
export function PosterPhaseCard({ phase, place, total, players }: PosterPhaseCardProps) {
  const styles = useThemedStyles(makeStyles);
  const { format, name, config } = phase;
  const { accent, tint } = useFormatColor(format);
  // A format without an entry gives undefined, and the paragraph is left out.
  const description = FORMAT_DESCRIPTIONS[format];
  // The texts double as React keys below, so within a phase they have to differ from each other.
  const rules = getPhaseRules(phase);
  const advancement = getAdvancementLabel(phase);
  // The big numeral comes first and is positioned absolutely, so it takes no room and the rest is
  // painted over it. It is hidden from screen readers, which get the place from the "PHASE" line.
  // A name of more than 20 characters is set in the "title" kind instead of "display".
  return (
    <Column gap="l" style={[styles.card, { borderColor: accent, backgroundColor: tint }]}>
      <Txt aria-hidden allowFontScaling={false} color={thin(accent, 0.1)} style={styles.numeral}>
        {place}
      </Txt>
      <Row gap="m" align="flex-start">
        <View style={[styles.tile, { borderColor: accent }]}>
          <FormatGlyph format={format} size={20} color={accent} />
        </View>
        <Column fill>
          <Txt kind="eyebrow" color={accent}>
            {`PHASE ${place} OF ${total}`}
          </Txt>
          <Txt
            kind={name.length > 20 ? "title" : "display"}
            color={accent}
            role="heading"
            numberOfLines={3}
          >
            {name}
          </Txt>
        </Column>
      </Row>
      {description && <Txt color="textMuted">{description}</Txt>}
      <FormatDiagram format={format} players={players} config={config} />
      {rules.length > 0 && (
        <Row wrap gap="s" justify="center">
          {rules.map((rule) => (
            <PosterTag key={rule}>{rule}</PosterTag>
          ))}
        </Row>
      )}
      {advancement && (
        <Row justify="center">
          <PosterTag color="emerald">{`→ ${advancement}`}</PosterTag>
        </Row>
      )}
    </Column>
  );
}

/**
 * The numeral begins 8 above the card's top edge, and `overflow` cuts off what sticks out. The
 * tile has the page's background, so the card's tint does not show behind the glyph.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    card: {
      padding: space.l,
      borderRadius: radius.l,
      borderWidth: 1,
      overflow: "hidden",
    },
    numeral: {
      position: "absolute",
      top: -8,
      right: space.s,
      fontSize: 150,
      lineHeight: 160,
      fontWeight: "900",
    },
    tile: {
      width: 44,
      height: 44,
      alignItems: "center",
      justifyContent: "center",
      borderRadius: radius.m,
      borderWidth: 1,
      backgroundColor: theme.bg,
    },
  });
