/*
 * Checks who is still signed in when the provider is mounted anew and the read of the user fails,
 * hangs or is refused. Only the refusal may sign the user out.
 */
import { act, render, screen } from "@testing-library/react-native";
import { Txt } from "@/ui/Txt";
import { ThemeProvider } from "@/ui/theme";
import { service, signInAs } from "../../test/openApp";
import { AuthProvider, useAuth } from "./session";

function Name() {
  const { user, loading } = useAuth();
  return <Txt>{loading ? "…" : (user?.username ?? "nobody")}</Txt>;
}

/** A change of language remounts the provider, like everything else. */
const inLanguage = (language: string) => (
  <ThemeProvider>
    <AuthProvider key={language}>
      <Name />
    </AuthProvider>
  </ThemeProvider>
);

test.each([
  ["a failure", "mina", { status: 502 }],
  ["no answer", "mina", { until: new Promise<void>(() => {}) }],
  ["a refusal", "nobody", { status: 401 }],
])("after a change of language, %s leaves %s signed in", async (_, name, weather) => {
  jest.useFakeTimers();
  await signInAs("mina");
  const { rerender } = await render(inLanguage("en"));
  expect(await screen.findByText("mina")).toBeOnTheScreen();
  service.next("/api/auth/me", weather);
  await rerender(inLanguage("ko"));
  // Longer than the pauses between three attempts, 700 and 1,400 ms, but shorter than the 9
  // seconds one attempt may take. Without an answer, the name therefore has to show while the read
  // is still pending.
  await act(() => jest.advanceTimersByTimeAsync(4_000));
  expect(screen.getByText(name)).toBeOnTheScreen();
  jest.useRealTimers();
});
