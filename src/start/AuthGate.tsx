import { type Href, router, Stack, useSegments } from "expo-router";
import { type ReactElement, useEffect } from "react";
import { ActivityIndicator, View } from "react-native";
import { useLocaleKnown } from "@/i18n/LocaleProvider";
import { warmRoutes } from "@/platform/warmRoutes";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { useRoutes } from "@/shell/routes";
import { useAuth } from "@/shell/session";
import { useTheme } from "@/ui/theme";
import { CheckinKeeper } from "./CheckinKeeper";
import { isPublicRoute, isSignIn, routeDecision } from "./routeDecision";

/** Waits for the session and the language, then shows the pages that the user has access to. */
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
  // Before the guard: to go home, `openPath` has to know the routes.
  useRoutes();
  useRouteGuard();
  useEffect(warmRoutes, []);
  return (
    <Stack
      screenLayout={OwnPage}
      screenOptions={{
        // Otherwise a page shows its file name until it sets a title.
        title: "",
        headerStyle: { backgroundColor: theme.surface },
        headerTintColor: theme.text,
        headerTitleStyle: { color: theme.text },
        headerBackTitle: "Back",
        headerShadowVisible: false,
        contentStyle: { backgroundColor: theme.bg },
        ...browserHeader,
      }}
    >
      <Stack.Screen name="(drawer)" options={{ headerShown: false }} />
      <Stack.Screen name="(auth)" options={{ headerShown: false }} />
    </Stack>
  );
}

/** Browsers give the title all the width but for one button. With these, it makes room for as many as there are. */
const browserHeader = {
  headerTitleContainerStyle: { flexShrink: 1, minWidth: 0 },
  headerRightContainerStyle: { flexBasis: "auto" },
};

type OwnPageProps = { route: { name: string }; children: ReactElement };

/** Without a user, only public pages render, not even for the moment until the redirect to the login. */
function OwnPage({ route, children }: OwnPageProps) {
  const { user } = useAuth();
  const segments = route.name.split("/");
  return user || isSignIn(segments) || isPublicRoute(segments) ? children : <View />;
}

function useRouteGuard() {
  const { user } = useAuth();
  const segments = useSegments();
  const signedIn = !!user;
  useEffect(() => {
    const decision = routeDecision({ segments, signedIn });
    if (decision === "login") router.replace(links.login() as Href);
    if (decision === "home") openPath(links.home());
  }, [segments, signedIn]);
}
