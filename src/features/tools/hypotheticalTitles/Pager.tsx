/*
 * Draws a previous and a next arrow around a row of dots, one for each page, with a caption below.
 * The current page belongs to the caller: a press only reports the wanted page through onChange,
 * and nothing moves until a new page comes back as a prop. Pages count from 0, and the dots'
 * labels add 1.
 */
import { StyleSheet, View } from "react-native";
import { IconButton } from "@/ui/IconButton";
import { Press } from "@/ui/Press";
import { Column, Row } from "@/ui/Row";
import { radius } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

type PagerProps = {
  /** From 0. */
  page: number;
  /**
   * How many there are, so the last page is one less. With 0 there are no dots and both arrows are
   * off.
   */
  pages: number;
  label: string;
  onChange: (page: number) => void;
};

export function Pager({ page, pages, label, onChange }: PagerProps) {
  const styles = useThemedStyles(makeStyles);
  const arrow = (icon: "chevron.left" | "chevron.right", name: string, to: number) => {
    // Off when the target lies outside the pages. On page 2 of a count of 3, next leads to 3 and
    // is off, while previous leads to 1 and works.
    const disabled = to < 0 || to >= pages;
    return (
      <View style={disabled && styles.off}>
        <IconButton
          icon={icon}
          label={name}
          disabled={disabled}
          onPress={() => onChange(to)}
          style={styles.arrow}
        />
      </View>
    );
  };
  // Each dot is 8 across in a touch area 24 high, and the hit slop adds 10 above and 10 below,
  // which makes 44. There is none at the sides, where the neighbouring dots are.
  return (
    <Row gap="s">
      {arrow("chevron.left", "Previous page", page - 1)}
      <Column fill align="center">
        <Row wrap justify="center">
          {Array.from({ length: pages }, (_, place) => (
            <Press
              // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its page
              key={place}
              label={`Page ${place + 1}`}
              selected={place === page}
              hitSlop={{ top: 10, bottom: 10 }}
              onPress={() => onChange(place)}
              style={styles.touch}
            >
              <View style={[styles.dot, place === page && styles.current]} />
            </Press>
          ))}
        </Row>
        <Txt kind="caption" color="textMuted" align="center" tabular>
          {label}
        </Txt>
      </Column>
      {arrow("chevron.right", "Next page", page + 1)}
    </Row>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    off: { opacity: 0.35 },
    // The dimming is the one around it.
    arrow: { opacity: 1 },
    touch: { width: 28, height: 24, alignItems: "center", justifyContent: "center" },
    dot: { width: 8, height: 8, borderRadius: radius.full, backgroundColor: theme.borderStrong },
    current: { backgroundColor: theme.accent },
  });
