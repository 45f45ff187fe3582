import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import type { Color } from "./colors";
import { IconSymbol } from "./IconSymbol";
import { Press } from "./Press";
import { Column } from "./Row";
import { space } from "./scale";
import { Txt } from "./Txt";

type SettingsRowProps = {
  /** Before the label. */
  picture?: ReactNode;
  label: string;
  color?: Color;
  hint?: string;
  onPress?: () => void;
  /** Leads out of the app: to a web page or an email. */
  external?: boolean;
};

/** Opens a page, a sheet or a question. Stands in a `SettingsCard`. */
export function SettingsRow(props: SettingsRowProps) {
  const { picture, label, color, hint, onPress, external } = props;
  return (
    <Press role={external ? "link" : "button"} onPress={onPress} style={styles.row}>
      {picture}
      <Column fill gap="xxs">
        <Txt kind="label" weight="700" color={color}>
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
        color="textDim"
      />
    </Press>
  );
}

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
