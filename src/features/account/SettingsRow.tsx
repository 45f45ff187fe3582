/*
 * Draws entries of a settings page as pressable rows, and cards that hold such rows. `external`
 * picks both the role and the icon, so a row that leaves the app is announced as a link and looks
 * like one. The card puts a line before each child but the first, so three rows get two lines. A
 * fragment counts as one child, so rows must be passed directly or as an array.
 */
import { Children, Fragment, type ReactNode } from "react";
import { StyleSheet } from "react-native";
import { Card } from "@/ui/Card";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { Column } from "@/ui/Row";
import { Rule } from "@/ui/Rule";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";

type SettingsRowProps = {
  label: string;
  /**
   * Given to `Press` and also drawn below the label. An empty one is left out like a missing one.
   */
  hint?: string;
  onPress: () => void;
  /** Leads out of the app: to a web page or an email. */
  external?: boolean;
};

export function SettingsRow({ label, hint, onPress, external }: SettingsRowProps) {
  const { theme } = useTheme();
  return (
    <Press
      role={external ? "link" : "button"}
      label={label}
      hint={hint}
      onPress={onPress}
      style={styles.row}
    >
      <Column fill gap="xxs">
        <Txt kind="label" weight="700">
          {label}
        </Txt>
        {!!hint && (
          <Txt kind="small" color="textMuted">
            {hint}
          </Txt>
        )}
      </Column>
      <IconSymbol
        name={external ? "arrow.up.right.square" : "chevron.right"}
        size={16}
        color={theme.textDim}
      />
    </Press>
  );
}

/** A card of rows, with lines between them. */
export const SettingsCard = ({ children }: { children: ReactNode }) => (
  <Card padded={false}>
    {Children.map(children, (row, index) => (
      <Fragment>
        {index > 0 && <Rule />}
        {row}
      </Fragment>
    ))}
  </Card>
);

/**
 * The height is a minimum, so that a row with a hint can grow.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: space.m,
    minHeight: 48,
    paddingHorizontal: space.l,
    paddingVertical: space.m,
  },
});
