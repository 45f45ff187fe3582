/*
 * Draws an entry of an admin list: a picture, up to three texts and buttons. The texts become one
 * pressable area if there is a handler, and the buttons stand beside or below it. Missing texts
 * take no room.
 */
import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { Press } from "@/ui/Press";
import { Column, Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

/**
 * Only the title is required. The detail is cut after three lines and the meta text after two,
 * unless the caller sets other limits.
 */
type AdminDataRowProps = {
  /** A picture or a badge. */
  leading?: ReactNode;
  title: string;
  detail?: string | null;
  detailLines?: number;
  meta?: string | null;
  /** 0 for all of them. */
  metaLines?: number;
  /** Buttons. Several stand below the text, where they find room on every phone. */
  actions?: ReactNode;
  stackActions?: boolean;
  selected?: boolean;
  onPress?: () => void;
  /** Heads a card of its own, which gives it its distances. */
  alone?: boolean;
};

/** One entry of a panel's list, which stands in a `Column`. */
export function AdminDataRow(props: AdminDataRowProps) {
  const { leading, title, detail, meta, actions, stackActions, selected, onPress } = props;
  // The defaults replace only undefined, so a 0 gets through and lifts the limit.
  const { detailLines = 3, metaLines = 2 } = props;
  const styles = useThemedStyles(makeStyles);
  const words = (
    <Row gap="m" style={styles.words}>
      {leading}
      <Column fill gap="xxs">
        <Txt kind="label" numberOfLines={2}>
          {title}
        </Txt>
        {!!detail && (
          <Txt kind="small" color="textMuted" numberOfLines={detailLines}>
            {detail}
          </Txt>
        )}
        {!!meta && (
          <Txt kind="caption" color={selected ? "textMuted" : "textDim"} numberOfLines={metaLines}>
            {meta}
          </Txt>
        )}
      </Column>
    </Row>
  );
  // Both take the same props, so stacking changes only the direction.
  const Frame = stackActions ? Column : Row;
  // The buttons stay outside the pressable area, so that pressing one doesn't also set off
  // `onPress`. The selected style comes after the row's, as its transparent border has to win over
  // the visible one.
  return (
    <Frame gap="s" style={[!props.alone && styles.row, selected && styles.selected]}>
      {onPress ? (
        <Press selected={selected} onPress={onPress} style={styles.press}>
          {words}
        </Press>
      ) : (
        words
      )}
      {actions && (
        <Row wrap gap="s" justify="flex-end">
          {actions}
        </Row>
      )}
    </Frame>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    row: {
      minHeight: 62,
      paddingVertical: space.s,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: theme.border,
    },
    selected: {
      paddingHorizontal: space.s,
      borderRadius: radius.s,
      borderTopColor: "transparent",
      backgroundColor: theme.accentTint,
    },
    press: { flexGrow: 1, flexShrink: 1 },
    words: { flexGrow: 1, flexShrink: 1 },
  });
