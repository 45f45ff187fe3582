import { useQueryClient } from "@tanstack/react-query";
import { Stack, useNavigationContainerRef, useRootNavigationState, useSegments } from "expo-router";
import { StackActions, useNavigationState } from "expo-router/react-navigation";
import { type ReactElement, useEffect, useRef } from "react";
import { ActivityIndicator, View } from "react-native";
import { useLocaleKnown } from "@/i18n/LocaleProvider";
import { tellForgotten } from "@/kit/chat/underWay";
import { warmRoutes } from "@/platform/warmRoutes";
import { links } from "@/shell/links";
import { replacePath, returnTo } from "@/shell/openPath";
import { useRoutes } from "@/shell/routes";
import { useAuth } from "@/shell/session";
import { InFront } from "@/ui/InFront";
import { font } from "@/ui/scale";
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
  useRoutes();
  useRouteGuard();
  useForgottenTexts();
  useEffect(warmRoutes, []);
  return (
    <Stack
      // Called as a function, its hooks would read the navigator above.
      screenLayout={(page) => <OwnPage {...page} />}
      screenOptions={({ route }) => ({
        // Pages in groups have a top bar of their own.
        headerShown: !route.name.startsWith("("),
        // Otherwise a page shows its file name until it sets a title.
        title: "",
        headerStyle: { backgroundColor: theme.bg },
        headerTintColor: theme.text,
        headerTitleStyle: { color: theme.text, fontSize: font.title.fontSize, fontWeight: "800" },
        headerBackTitle: "Back",
        headerShadowVisible: false,
        contentStyle: { backgroundColor: theme.bg },
        ...browserHeader,
      })}
    />
  );
}

/** Browsers give the title all the width but for one button. With these, it makes room for as many as there are. */
const browserHeader = {
  headerTitleContainerStyle: { flexShrink: 1, minWidth: 0 },
  headerRightContainerStyle: { flexBasis: "auto" },
};

type OwnPageProps = { route: { key: string; name: string }; children: ReactElement };

/** Browsers need up to 7 MB for each set of tabs that waits below, and about 2 for any other page. */
const keptBelow = (name: string) => (name === "(drawer)/(tabs)" ? 5 : 12);

/**
 * Without a user, only public pages render, not even for the moment until the redirect to the login. For another user
 * they start over. Pages far below the open one are empty until the way back comes near them.
 */
function OwnPage({ route, children }: OwnPageProps) {
  const { user } = useAuth();
  const isNear = useNavigationState(({ routes, index }) => {
    const place = routes.findIndex(({ key }) => key === route.key);
    return place === 0 || place >= index - keptBelow(route.name);
  });
  const segments = route.name.split("/");
  const signsIn = isSignIn(segments);
  if (!isNear || !(user || signsIn || isPublicRoute(segments))) return <View />;
  // A sign-in page stays as it is until it has done its work.
  return <InFront key={signsIn ? "" : user?.id}>{children}</InFront>;
}

function useForgottenTexts() {
  const client = useQueryClient();
  const userId = useAuth().user?.id;
  useEffect(() => {
    if (userId) tellForgotten(client, userId);
  }, [client, userId]);
}

function useRouteGuard() {
  const { user } = useAuth();
  const segments = useSegments();
  const signedIn = !!user;
  const navigation = useNavigationContainerRef();
  // `navigation` itself still tells of the page before.
  const { key, index = 0 } = useRootNavigationState().routes[0]?.state ?? {};
  const wasSignedIn = useRef(signedIn);
  /** Whether anybody was since the pages below were opened. */
  const hadUser = useRef(signedIn);
  useEffect(() => {
    // A reset link signs in on a page that is open to users, too.
    const signsIn = signedIn && !wasSignedIn.current && isSignIn(segments);
    const decision = signsIn ? "home" : routeDecision({ segments, signedIn });
    wasSignedIn.current = signedIn;
    if (signedIn) hadUser.current = true;
    if (!decision) return;
    // Nobody goes back into what the last user had open, nor from home to a sign-in. Visitors go back from the login to what
    // was shared with them, but not to the tabs. It names the stack, as the sign-in pages have one of their own.
    if (hadUser.current ? index > 0 : index === 1) {
      navigation.dispatch({ ...StackActions.popToTop(), target: key });
    }
    hadUser.current = signedIn;
    if (decision === "login") replacePath(links.login());
    else returnTo(links.home());
  }, [segments, signedIn, navigation, key, index]);
}
