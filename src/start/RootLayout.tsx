/*
 * Builds the frame around all pages: the providers, the gate that shows the pages, and the sheets
 * and banners beside it. The order of the providers matters, as each can only use what stands
 * above it. `AuthGate` reads the query client, theme, language and session, so it sits below all
 * four. The sheets are its siblings, so they stay mounted while it changes between the spinner and
 * the pages.
 */
import { QueryClientProvider } from "@tanstack/react-query";
import { ThemeProvider as NavigatorTheme, type Theme as NavigatorThemeValue } from "expo-router";
import { StatusBar } from "expo-status-bar";
import { type ReactNode, useMemo } from "react";
import { SafeAreaProvider } from "react-native-safe-area-context";
import { queryClient } from "@/api/queryClient";
import { LocaleProvider } from "@/i18n/LocaleProvider";
import { ContentActionSheet } from "@/kit/moderation/ContentActionSheet";
import { GuidelinesSheet } from "@/kit/moderation/GuidelinesSheet";
import { ModerationProvider } from "@/kit/moderation/ModerationProvider";
import { ReportSheet } from "@/kit/moderation/ReportSheet";
import { PlayViewer } from "@/kit/score/PlayViewer";
import { browser } from "@/platform/browser";
import { OfflineBanner } from "@/shell/OfflineBanner";
import { AuthProvider } from "@/shell/session";
import { useOtaUpdates } from "@/shell/updates/useOtaUpdates";
import { watchTimeZone } from "@/shell/updates/watchTimeZone";
import { DialogHost } from "@/ui/DialogHost";
import { ThemeProvider, useTheme } from "@/ui/theme";
import { AuthGate } from "./AuthGate";

// Both calls run once, when this module is loaded and before anything renders.
browser.completeLogin();
watchTimeZone();

export function RootLayout() {
  // Called above the providers, so it cannot read the theme, language, session or query client
  // from them.
  useOtaUpdates();
  return (
    <SafeAreaProvider>
      <QueryClientProvider client={queryClient}>
        <ThemeProvider>
          <LocaleProvider>
            <AuthProvider>
              <ModerationProvider>
                <ThemedShell>
                  <AuthGate />
                  <OfflineBanner />
                  <PlayViewer />
                  <ContentActionSheet />
                  <ReportSheet />
                  <GuidelinesSheet />
                  <DialogHost />
                </ThemedShell>
              </ModerationProvider>
            </AuthProvider>
          </LocaleProvider>
        </ThemeProvider>
      </QueryClientProvider>
    </SafeAreaProvider>
  );
}

const font = (fontWeight: "400" | "500" | "700" | "900") => ({ fontFamily: "System", fontWeight });

/**
 * Kept outside the component, so it is the same object at each render and `chrome` need not depend
 * on it.
 */
const fonts: NavigatorThemeValue["fonts"] = {
  regular: font("400"),
  medium: font("500"),
  bold: font("700"),
  heavy: font("900"),
};

/** Applies the theme to the navigator and the phone's status bar. */
export function ThemedShell({ children }: { children: ReactNode }) {
  const { theme, themeKey } = useTheme();
  // Any key but `light` counts as dark, so a further light theme would have to be named here.
  const dark = themeKey !== "light";
  // The navigator hands this on through context. Without the memo, each render would make a new
  // object and render again whatever reads it.
  const chrome = useMemo(
    () => ({
      dark,
      fonts,
      colors: {
        primary: theme.accent,
        background: theme.bg,
        card: theme.surface,
        text: theme.text,
        border: theme.border,
        notification: theme.danger,
      },
    }),
    [dark, theme],
  );
  // The status bar's style names the colour of its text, so a dark theme takes `light`.
  return (
    <NavigatorTheme value={chrome}>
      <StatusBar style={dark ? "light" : "dark"} />
      {children}
    </NavigatorTheme>
  );
}
