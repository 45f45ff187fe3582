import type { ReactNode } from "react";
import { StyleSheet, View, type ViewStyle } from "react-native";
import { Outcome } from "./Outcome";
import { radius, space, touchSize } from "./scale";
import { Txt } from "./Txt";
import type { Theme } from "./themes";

export type FieldFrameProps = {
  label?: string;
  hint?: string;
  /** In place of the hint. */
  error?: string;
};

/** What fields and selects have around them: the label above, the hint or error below. */
export function FieldFrame(props: FieldFrameProps & { children: ReactNode }) {
  const { label, hint, error } = props;
  return (
    <View style={styles.frame}>
      {label && (
        <Txt kind="small" weight="600" color="textMuted">
          {label}
        </Txt>
      )}
      {props.children}
      {error ? (
        <Outcome isError spoken={error}>
          <Txt kind="caption" color="danger">
            {error}
          </Txt>
        </Outcome>
      ) : (
        hint && (
          <Txt kind="caption" color="textDim">
            {hint}
          </Txt>
        )
      )}
    </View>
  );
}

/** The box that holds a field's text. */
export const fieldBox = (theme: Theme): ViewStyle => ({
  minHeight: touchSize,
  paddingHorizontal: space.m,
  paddingVertical: space.s,
  backgroundColor: theme.surfaceMuted,
  borderRadius: radius.m,
  borderWidth: 1,
  borderColor: theme.border,
});

const styles = StyleSheet.create({ frame: { gap: space.xs, alignSelf: "stretch" } });
