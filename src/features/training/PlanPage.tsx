import { Stack } from "expo-router";
import type { ComponentProps, ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { links } from "@/shell/links";
import { goBack } from "@/shell/openPath";
import { Screen } from "@/shell/Screen";
import { IconButton } from "@/ui/IconButton";
import { Press } from "@/ui/Press";
import { Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";

const backToPlan = () => goBack(links.training({ tab: "plan" }));

type PlanPageProps = Pick<ComponentProps<typeof Screen>, "refresh" | "scroll"> & {
  title: string;
  sub?: string;
  /** For a page that is one of many: the arrows lead to its neighbours, and the title back to the plan. */
  onPrev?: () => void;
  onNext?: () => void;
  children: ReactNode;
};

/** The frame of the plan's own pages. */
export function PlanPage({ title, sub, onPrev, onNext, children, ...frame }: PlanPageProps) {
  const { top } = useSafeAreaInsets();
  const head = (
    <Row gap="xs" style={{ paddingTop: top }}>
      <IconButton
        icon="chevron.left"
        size={18}
        label={onPrev ? "Previous day" : "Back"}
        onPress={onPrev ?? backToPlan}
      />
      <Press name="Back to the plan" onPress={backToPlan} style={styles.title}>
        <Txt kind="heading" weight="800" role="heading" aria-live="polite" numberOfLines={1}>
          {title}
        </Txt>
        {!!sub && (
          <Txt kind="caption" color="textMuted" align="center" numberOfLines={2}>
            {sub}
          </Txt>
        )}
      </Press>
      {onNext ? (
        <IconButton icon="chevron.right" size={18} label="Next day" onPress={onNext} />
      ) : (
        <View style={styles.end} />
      )}
    </Row>
  );
  return (
    <Screen top="none" head={head} {...frame}>
      <Stack.Screen options={{ title, headerShown: false }} />
      {children}
    </Screen>
  );
}

const styles = StyleSheet.create({
  title: { flex: 1, minWidth: 0, alignItems: "center" },
  // As wide as a button, so that the title stays in the middle.
  end: { width: 44 },
});
