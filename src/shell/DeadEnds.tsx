import { type Href, Stack, useLocalSearchParams, useRouter } from "expo-router";
import { type ReactNode, useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { Press } from "@/ui/Press";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { links } from "./links";
import { goBack, openPath } from "./openPath";

function DeadEnd({ children }: { children: ReactNode }) {
  const { theme } = useTheme();
  return (
    <View style={[styles.middle, { backgroundColor: theme.bg }]}>
      <Stack.Screen options={{ title: "Not found" }} />
      {children}
    </View>
  );
}

export function NotFoundScreen() {
  return (
    <DeadEnd>
      <Txt kind="title" align="center">
        This page doesn’t exist
      </Txt>
      <Txt kind="label" weight="400" color="textMuted" align="center">
        The link may be old, or the content may have been removed.
      </Txt>
      <Press role="link" onPress={() => openPath(links.home())} style={styles.link}>
        <Txt weight="800" color="accent">
          Go to Home
        </Txt>
      </Press>
    </DeadEnd>
  );
}

/** For paths of one segment: "/@name" is a player's profile, anything else is unknown. */
export function HandleRoute() {
  const { handle } = useLocalSearchParams<{ handle: string | string[] }>();
  const text = String((Array.isArray(handle) ? handle[0] : handle) ?? "");
  const isPlayer = text.startsWith("@") && text.length > 1;
  const router = useRouter();
  const { theme } = useTheme();

  useEffect(() => {
    if (isPlayer) router.replace(links.profile({ name: text.slice(1) }) as Href);
  }, [isPlayer, text, router]);

  if (isPlayer) return <View style={{ flex: 1, backgroundColor: theme.bg }} />;
  return (
    <DeadEnd>
      <Txt weight="800" align="center" style={{ fontSize: 18, lineHeight: 24 }}>
        That link goes nowhere
      </Txt>
      <Txt kind="label" weight="400" color="textMuted" align="center">
        {text ? `We could not open “${text}”.` : "We could not open that link."}
      </Txt>
      <Press onPress={() => goBack()} style={[styles.button, { backgroundColor: theme.accent }]}>
        <Txt kind="label" weight="800" color="bg">
          Go back
        </Txt>
      </Press>
    </DeadEnd>
  );
}

const styles = StyleSheet.create({
  middle: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    padding: space.xxl,
    gap: space.m,
  },
  link: { padding: space.m },
  button: { paddingHorizontal: space.xl, paddingVertical: space.m, borderRadius: 10 },
});
