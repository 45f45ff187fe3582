import { type Href, router, Stack, useSegments } from "expo-router";
import { useEffect } from "react";
import { ActivityIndicator, View } from "react-native";
import { useLocaleKnown } from "@/i18n/LocaleProvider";
import { warmRoutes } from "@/platform/warmRoutes";
import { openPath } from "@/shell/openPath";
import { useAuth } from "@/shell/session";
import { useTheme } from "@/ui/theme";
import { CheckinKeeper } from "./CheckinKeeper";
import { rootScreens } from "./rootScreens";
import { routeDecision } from "./routeDecision";

/** Waits until it is known who is signed in, then shows the pages and keeps everybody to those they may see. */
export function AuthGate() {
  const { loading } = useAuth();
  const { theme } = useTheme();
  const localeKnown = useLocaleKnown();
  return (
    <>
      <CheckinKeeper />
      {loading || !localeKnown ? (
        <View style={{ flex: 1, justifyContent: "center", backgroundColor: theme.bg }}>
          <ActivityIndicator size="large" color={theme.spinner} />
        </View>
      ) : (
        <RootStack />
      )}
    </>
  );
}

function RootStack() {
  const { theme } = useTheme();
  useRouteGuard();
  useEffect(warmRoutes, []);
  return (
    <Stack
      screenOptions={{
        // Without any, a page shows its file's name until it knows a better one.
        title: "",
        headerStyle: { backgroundColor: theme.surface },
        headerTintColor: theme.text,
        headerTitleStyle: { color: theme.text },
        headerBackTitle: "Back",
        headerShadowVisible: false,
        contentStyle: { backgroundColor: theme.bg },
      }}
    >
      {rootScreens.map(({ name, ...options }) => (
        <Stack.Screen key={name} name={name} options={options} />
      ))}
    </Stack>
  );
}

function useRouteGuard() {
  const { user } = useAuth();
  const segments = useSegments();
  const signedIn = !!user;
  useEffect(() => {
    const decision = routeDecision({ segments, signedIn });
    if (decision === "login") router.replace("/(auth)/login" as Href);
    if (decision === "home") openPath("/");
  }, [segments, signedIn]);
}
