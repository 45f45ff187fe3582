/*
 * Shows one phase as a card: a head that opens, moves and removes it, and below it the settings
 * while it is open. The card holds no state. Whether it is open and where it stands come from
 * PhaseList, and each press or edit goes back there through a callback.
 */
import { StyleSheet, View } from "react-native";
import { FormatGlyph } from "@/kit/cards/FormatGlyph";
import { phaseLabel } from "@/kit/tournament/formats";
import { Card } from "@/ui/Card";
import { colorOf } from "@/ui/colors";
import { IconButton } from "@/ui/IconButton";
import { Press } from "@/ui/Press";
import { Column, Row } from "@/ui/Row";
import { space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { PhaseConfigBlock } from "./PhaseConfigBlock";
import type { PhaseDraft } from "./phaseDraft";

type PhaseCardProps = {
  /**
   * The draft is read and not changed. Edits leave through onChange.
   */
  phase: PhaseDraft;
  /** Counted from 1. */
  position: number;
  open: boolean;
  /**
   * Receives the state wanted, not a mere signal: pressing a closed card passes true.
   */
  onToggle: (open: boolean) => void;
  /** None for the first phase. */
  onMoveUp?: () => void;
  /** None for the last phase. */
  onMoveDown?: () => void;
  onRemove: () => void;
  /**
   * Takes only the fields that change. The list merges them into the draft, so a nested object
   * such as config must be passed whole.
   */
  onChange: (part: Partial<PhaseDraft>) => void;
};

export function PhaseCard(props: PhaseCardProps) {
  const { phase, position, open, onToggle, onMoveUp, onMoveDown } = props;
  const { theme } = useTheme();
  // The border style needs an actual colour, whereas Txt and IconButton are given colour names.
  const accent = colorOf(theme, "accent");
  const title = phaseLabel(phase);
  // A missing move handler disables its arrow but leaves it in place, so the buttons stand alike
  // on all cards: of three phases, the first has only "up" disabled and the last only "down". The
  // settings are mounted only while the card is open, so anything they held in state of their own
  // would be lost on closing. The card has no padding, which lets the pressable title reach its
  // edge.
  return (
    <Card padded={false} style={open && { borderColor: accent }}>
      <Row style={styles.head}>
        <Press
          label={`Phase ${position}: ${title}`}
          expanded={open}
          onPress={() => onToggle(!open)}
          style={styles.title}
        >
          <FormatGlyph format={phase.format} size={16} color={accent} />
          <Column fill>
            <Txt kind="eyebrow" color="textMuted">
              PHASE {position}
            </Txt>
            <Txt kind="label" numberOfLines={1}>
              {title}
            </Txt>
          </Column>
        </Press>
        <IconButton
          icon="arrow.up"
          label={`Move phase ${position} up`}
          size={18}
          box={36}
          disabled={!onMoveUp}
          onPress={onMoveUp}
        />
        <IconButton
          icon="arrow.down"
          label={`Move phase ${position} down`}
          size={18}
          box={36}
          disabled={!onMoveDown}
          onPress={onMoveDown}
        />
        <IconButton
          icon="xmark"
          label={`Remove phase ${position}`}
          size={18}
          box={36}
          color="danger"
          onPress={props.onRemove}
        />
      </Row>
      {open && (
        <View style={styles.content}>
          <PhaseConfigBlock phase={phase} onChange={props.onChange} />
        </View>
      )}
    </Card>
  );
}

/**
 * The title brings its own padding below, so the content adds none at its top.
 */
const styles = StyleSheet.create({
  head: { paddingRight: space.s },
  title: {
    flex: 1,
    flexDirection: "row",
    alignItems: "center",
    gap: space.s,
    minHeight: touchSize,
    padding: space.m,
  },
  content: { padding: space.m, paddingTop: 0, gap: space.m },
});
