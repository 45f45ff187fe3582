import type { Ref } from "react";
import { View, type ViewInstance, type ViewProps, type ViewStyle } from "react-native";
import { Rest } from "./Rest";
import { type Space, space } from "./scale";

type BoxProps = ViewProps & {
  ref?: Ref<ViewInstance>;
  gap?: Space;
  pad?: Space;
  align?: ViewStyle["alignItems"];
  justify?: ViewStyle["justifyContent"];
  wrap?: boolean;
  /** Takes the remaining space. */
  fill?: boolean;
  /** Whether all that is inside is being sent: buttons and fields rest for as long. */
  rests?: boolean;
};

function Box(props: BoxProps, row: boolean) {
  const { gap, pad, align, justify, wrap, fill, rests, style, ...rest } = props;
  const own: ViewStyle = {
    flexDirection: row ? "row" : "column",
    alignItems: align ?? (row ? "center" : undefined),
    justifyContent: justify,
    flexWrap: wrap ? "wrap" : undefined,
    gap: gap && space[gap],
    padding: pad && space[pad],
    ...(fill && { flex: 1, minWidth: 0 }),
  };
  const box = <View {...rest} style={style ? [own, style] : own} />;
  return rests === undefined ? box : <Rest when={rests}>{box}</Rest>;
}

/** Things side by side, centred on one line. */
export const Row = (props: BoxProps) => Box(props, true);

/** Things from top to bottom. */
export const Column = (props: BoxProps) => Box(props, false);

/** A pressable row, as wide as its list: `<Press style={listRow}>`. */
export const listRow: ViewStyle = {
  flexDirection: "row",
  alignItems: "center",
  gap: space.m,
  paddingHorizontal: space.l,
  paddingVertical: space.s,
};
