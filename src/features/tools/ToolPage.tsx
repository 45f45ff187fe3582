import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Screen } from "@/shell/Screen";
import { Column } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { ToolsBar } from "./ToolsBar";

type ToolPageProps = { eyebrow: string; blurb: string; children: ReactNode };

/** The frame of all tools: a page below the section's bar. */
export function ToolPage({ eyebrow, blurb, children }: ToolPageProps) {
  return (
    <View style={styles.page}>
      <ToolsBar />
      <Screen top="none">
        <Column gap="xs" style={styles.head}>
          <Txt kind="eyebrow" color="accent" role="heading">
            {eyebrow}
          </Txt>
          <Txt color="textMuted">{blurb}</Txt>
        </Column>
        {children}
      </Screen>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, head: { paddingTop: space.l } });
