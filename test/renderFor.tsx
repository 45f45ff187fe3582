// First, because it mocks native modules.
import "expo-router/testing-library";
import { QueryClientProvider } from "@tanstack/react-query";
import { act, render } from "@testing-library/react-native";
import type { ReactNode } from "react";
import { SafeAreaProvider } from "react-native-safe-area-context";
import { queryClient } from "@/api/queryClient";
import { ContentActionSheet } from "@/kit/moderation/ContentActionSheet";
import { GuidelinesSheet } from "@/kit/moderation/GuidelinesSheet";
import { ModerationProvider } from "@/kit/moderation/ModerationProvider";
import { ReportSheet } from "@/kit/moderation/ReportSheet";
import { AuthProvider } from "@/shell/session";
import { DialogHost } from "@/ui/DialogHost";
import { ThemeProvider } from "@/ui/theme";
import { signInAs } from "./openApp";

/**
 * Given up front, as SafeAreaProvider shows its children only once it knows the insets, and no
 * native side measures them in a test.
 */
const metrics = {
  frame: { x: 0, y: 0, width: 412, height: 915 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
};

/** Renders a component for that account, inside the app's providers. */
export async function renderFor(username: string | undefined, part: ReactNode) {
  // Before rendering, so that the providers mount with this account's token already stored.
  await signInAs(username);
  // Used for the first render and for `show`. With the same tree around the content, React keeps
  // the providers mounted, and also the component's state if its type and key stay the same.
  const surrounded = (content: ReactNode) => (
    <SafeAreaProvider initialMetrics={metrics}>
      <QueryClientProvider client={queryClient}>
        <ThemeProvider>
          <AuthProvider>
            <ModerationProvider>
              {content}
              <ContentActionSheet />
              <ReportSheet />
              <GuidelinesSheet />
              <DialogHost />
            </ModerationProvider>
          </AuthProvider>
        </ThemeProvider>
      </QueryClientProvider>
    </SafeAreaProvider>
  );
  const { rerender } = await render(surrounded(part));
  // Lets promises started on mounting resolve inside act, as openApp does after its render.
  await act(async () => {});
  // Swaps the content without signing in again.
  return { show: (other: ReactNode) => rerender(surrounded(other)) };
}
