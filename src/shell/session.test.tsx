/*
 * Checks how the session follows the service: rights granted or taken by the staff, answers that
 * change nothing, and edits saved while a read is under way. The first test opens the whole app;
 * the others mount only the provider with a component that exposes its value.
 */
import { act, render, screen, waitFor } from "@testing-library/react-native";
import { AppState } from "react-native";
import { authApi } from "@/api/registry";
import { createAsk } from "../../demo/ask";
import { account, openApp, press, service, signInAs } from "../../test/openApp";
import { type AuthContextValue, AuthProvider, useAuth } from "./session";

afterEach(() => jest.restoreAllMocks());

test("the menu offers what the staff have granted meanwhile, and not what they have taken", async () => {
  // Set before the app opens, so that it records the listeners registered from the start. The real
  // method still runs.
  const listen = jest.spyOn(AppState, "addEventListener");
  const user_id = account("newcomer").id;
  const ask = createAsk(service);
  const holders = "/api/auth/admin/features/checkin/users";
  await openApp("/", "newcomer");
  await ask(holders, "admin", "POST", { user_id });
  await press("Open menu");
  expect(await screen.findByRole("button", { name: "Dojo" })).toBeOnTheScreen();

  await ask(`${holders}/${user_id}`, "admin", "DELETE");
  await act(async () => {
    // Plays the app's return to the foreground by telling each recorded listener, which is what
    // has to bring the withdrawn right to light.
    for (const [, tell] of listen.mock.calls) (tell as (state: string) => void)("active");
  });
  expect(screen.queryByRole("button", { name: "Dojo" })).toBeNull();
});

let auth: AuthContextValue;
function Reader() {
  // Overwritten at each render, so the tests see the latest value, and the same object as before
  // means that no new value has come.
  auth = useAuth();
  return null;
}

/** A change of language remounts the provider. */
const inLanguage = (language: string) => (
  <AuthProvider key={language}>
    <Reader />
  </AuthProvider>
);

async function readUser() {
  // A page of the whole app replaces them.
  jest.useRealTimers();
  await signInAs("mina");
  const { rerender } = await render(inLanguage("en"));
  await waitFor(() => expect(auth.user?.username).toBe("mina"));
  return { refresh: () => auth.refreshUser(), translate: () => rerender(inLanguage("ko")) };
}

test("an equal answer redraws nothing", async () => {
  const { refresh } = await readUser();
  // Objects that `fetch` makes here are of another kind than the file's own, and never count as equal.
  const copy = async () => JSON.parse(JSON.stringify(account("mina")));
  jest.spyOn(authApi, "me").mockImplementation(copy);
  // Puts a user made in this file into the session. Only the second refresh compares two objects
  // of the same kind.
  await act(refresh);
  const before = auth;
  await act(refresh);
  expect(auth).toBe(before);
});

test.each(["refresh", "translate"] as const)(
  "what is saved during a slow read stays (%s)",
  async (read) => {
    const start = await readUser();
    const answer = service.hold("/api/auth/me");
    // Not awaited, because the read can't end before `answer` is called further down.
    await act(async () => void start[read]());
    await act(async () => auth.changeUser({ description: "Just saved" }));
    answer();
    // Gives the late answer time to arrive. Without this the check would pass before the older
    // data had a chance to replace the edit.
    await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
    expect(auth.user?.description).toBe("Just saved");
  },
);
