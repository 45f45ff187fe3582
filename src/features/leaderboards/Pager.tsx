/*
 * Shows "Page 2 / 3" between a button back and a button forward. It keeps no page of its own: a
 * press asks the parent for the neighbouring page, and the new number comes back as a prop.
 */
import { StyleSheet } from "react-native";
import { t } from "@/i18n/texts";
import type { IconName } from "@/ui/glyphs";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { Row } from "@/ui/Row";
import { space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";

export type PagerProps = {
  /** From 1. */
  page: number;
  /**
   * With 1 or less the pager draws nothing.
   */
  pageCount: number;
  /** A page is loading: the buttons are locked. */
  busy?: boolean;
  /**
   * Gets the page to go to, not a step: from page 2 of 3 the buttons give 1 and 3.
   */
  onTurn: (page: number) => void;
};

/** Leads through a board page by page. Nothing where there is only one. */
export function Pager({ page, pageCount, busy, onTurn }: PagerProps) {
  // Past this point there are at least two pages. The checks on both ends below keep the request
  // within 1 and pageCount, as long as page itself is within them.
  if (pageCount <= 1) return null;
  return (
    <Row justify="space-between">
      <Turn
        label={t("common.prev")}
        before="chevron.left"
        disabled={busy || page <= 1}
        onPress={() => onTurn(page - 1)}
      />
      <Txt kind="small" color="textMuted" tabular>
        {`Page ${page} / ${pageCount}`}
      </Txt>
      <Turn
        label={t("common.next")}
        after="chevron.right"
        disabled={busy || page >= pageCount}
        onPress={() => onTurn(page + 1)}
      />
    </Row>
  );
}

/**
 * The icon goes before or after the label, so that the arrow points outwards on either side.
 */
type TurnProps = {
  label: string;
  before?: IconName;
  after?: IconName;
  disabled: boolean;
  onPress: () => void;
};

function Turn({ label, before, after, disabled, onPress }: TurnProps) {
  return (
    <Press
      label={label}
      disabled={disabled}
      onPress={onPress}
      style={[styles.turn, disabled && styles.off]}
    >
      {before && <IconSymbol name={before} size={14} color="text" />}
      <Txt kind="label">{label}</Txt>
      {after && <IconSymbol name={after} size={14} color="text" />}
    </Press>
  );
}

const styles = StyleSheet.create({
  turn: {
    flexDirection: "row",
    alignItems: "center",
    gap: space.xs,
    minHeight: touchSize,
    paddingHorizontal: space.m,
  },
  off: { opacity: 0.4 },
});
