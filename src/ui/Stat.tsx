import { View } from "react-native";
import { spoken } from "./spoken";
import { Txt, type TxtProps } from "./Txt";

type StatProps = {
  label: string;
  value: string | number;
  sub?: string;
  color?: TxtProps["color"];
  align?: "center" | "flex-start";
};

/** One figure with its label. Several share a `Row` equally. */
export function Stat({ label, value, sub, color, align = "center" }: StatProps) {
  return (
    <View
      {...spoken([label, value, sub].filter((part) => part !== undefined).join(", "))}
      style={{ flex: 1, minWidth: "auto", alignItems: align }}
    >
      <Txt
        kind="heading"
        weight="800"
        color={color}
        tabular
        numberOfLines={1}
        adjustsFontSizeToFit
        minimumFontScale={0.6}
      >
        {value}
      </Txt>
      <Txt
        kind="caption"
        color="textDim"
        align={align === "center" ? "center" : undefined}
        // Phones make a long word smaller, browsers make its box wider. Neither breaks it.
        numberOfLines={label.includes(" ") ? 2 : 1}
        adjustsFontSizeToFit
        minimumFontScale={0.6}
      >
        {label}
      </Txt>
      {sub && (
        <Txt kind="caption" color="textMuted" numberOfLines={1}>
          {sub}
        </Txt>
      )}
    </View>
  );
}
