import { StyleSheet, View } from "react-native";
import type { PumpState } from "@/api/records/social";
import { StompPumpIcon } from "@/kit/comments/StompPumpIcon";
import { plural } from "@/lib/labels";
import { space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useColor } from "@/ui/theme";
import { SpringPress } from "../cards/SpringPress";
import type { ItemRef } from "./feedItem";

type PumpButtonsProps = {
  item: ItemRef & PumpState;
  /** How the buttons' labels refer to the item. */
  noun?: "this" | "this post";
  locked?: boolean;
  onPump: () => void;
  onPumpList: () => void;
};

/** The pump button and the number of pumps, which opens the list of who pumped. While nobody has, they are one button. */
export function PumpButtons(props: PumpButtonsProps) {
  const { item, noun = "this", locked, onPump, onPumpList } = props;
  const ink = useColor();
  const pumped = !!item.user_pumped;
  const count = item.pump_count ?? 0;
  const color = ink(pumped ? "accent" : "textMuted");
  const number = (
    <Txt kind="small" weight="700" color={color} tabular>
      {count}
    </Txt>
  );
  return (
    <View style={styles.group}>
      <SpringPress
        accessibilityLabel={pumped ? "Remove your pump" : `Zevo ${noun}`}
        selected={pumped}
        disabled={locked}
        hitSlop={6}
        pop={pumped}
        onPress={onPump}
        style={styles.glyph}
        contentStyle={styles.glyphWithNumber}
      >
        <StompPumpIcon size={21} filled={pumped} color={color} />
        {count === 0 && number}
      </SpringPress>
      {count > 0 && (
        <SpringPress
          accessibilityLabel={`See who pumped ${noun}, ${plural(count, "pump")}`}
          disabled={locked}
          // Not over the pump on its left: Android gives a touch on both to the later one.
          hitSlop={{ right: space.s }}
          onPress={onPumpList}
          style={styles.count}
        >
          {number}
        </SpringPress>
      )}
    </View>
  );
}

const centred = { alignItems: "center", justifyContent: "center", minHeight: touchSize } as const;

const styles = StyleSheet.create({
  group: { flexDirection: "row", minWidth: touchSize },
  glyph: { ...centred, paddingRight: space.xs },
  glyphWithNumber: { gap: space.s },
  count: { ...centred, paddingHorizontal: space.xs },
});
