import { StyleSheet } from "react-native";
import { radius } from "@/ui/scale";
import { Txt } from "@/ui/Txt";

type ModePillProps = { mode?: string | null; level: number | string; large?: boolean };

/** A chart's mode and level. Chats know only two modes. */
export function ModePill({ mode, level, large }: ModePillProps) {
  const isSingle = /^s/i.test(mode ?? "");
  return (
    <Txt
      kind={large ? "heading" : "caption"}
      weight="800"
      tabular
      numberOfLines={1}
      color="#ffffff"
      style={[styles.pill, isSingle && styles.single]}
    >
      {`${isSingle ? "S" : "D"}${level}`}
    </Txt>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexShrink: 0,
    paddingHorizontal: 6,
    borderRadius: radius.s,
    // Cards may be as green as the pill.
    borderWidth: 1,
    borderColor: "rgba(255,255,255,0.3)",
    backgroundColor: "#0e8059",
    overflow: "hidden",
  },
  single: { backgroundColor: "#cf3a5e" },
});
