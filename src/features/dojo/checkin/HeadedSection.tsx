import { type ReactNode, useState } from "react";
import { View } from "react-native";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Settled } from "@/ui/Settled";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";

/** A `Section` that may have nothing to show. Then it leaves neither its heading nor a gap. */
export function HeadedSection({ title, children }: { title: string; children: ReactNode }) {
  const [isEmpty, setEmpty] = useState(false);
  return (
    <Settled gap="s" style={isEmpty && { marginTop: -space.l }}>
      {!isEmpty && (
        <Txt kind="eyebrow" color="accent" role="heading">
          {title}
        </Txt>
      )}
      <View onLayout={({ nativeEvent }) => setEmpty(!nativeEvent.layout.height)}>
        <QuietBoundary>{children}</QuietBoundary>
      </View>
    </Settled>
  );
}
