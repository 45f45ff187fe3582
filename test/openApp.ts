import { act, configure, screen, userEvent } from "@testing-library/react-native";
import { renderRouter } from "expo-router/testing-library";
import { queryClient } from "@/api/queryClient";
import { changeSession, currentSession } from "@/api/session";
import { clearToken, setToken } from "@/api/tokenStore";
import { createService } from "../demo/service";

// One second, the default, is too short on a busy machine. In more than five, the next poll would do what a test expects of
// a press.
configure({ asyncUtilTimeout: 5_000 });

/** The stand-in service that answers the app's requests. */
export const service = createService();

/** The requests so far whose line ("POST /api/posts") matches, each with its JSON body. */
export const sent = (form: RegExp) =>
  service.requests
    .map(({ method, path, body }) => [`${method} ${path}`, body && JSON.parse(body)] as const)
    .filter(([line]) => form.test(line));

/** Waits for a button and presses it. */
export const press = async (name: string | RegExp, role: "button" | "link" | "tab" = "button") =>
  userEvent.press(await screen.findByRole(role, { name }));

/** Waits for a field, known by its placeholder, and types into it. */
export const type = async (field: string | RegExp, text: string) =>
  userEvent.type(await screen.findByPlaceholderText(field), text);

export function account(username: string) {
  const found = service.world.byName(username);
  if (!found) throw new Error(`Nobody is called ${username}`);
  return found;
}

const origin = "https://tavoro.example";

beforeEach(() => {
  service.reset();
  changeSession();
  globalThis.fetch = async (input, init) =>
    service.app.request(String(input).replace(origin, ""), init);
});

// Or the cache's timers keep the test run open for minutes.
afterAll(() => queryClient.clear());

/** Sets the stored token, as if the app had been closed since that account signed in. */
export async function signInAs(username?: string) {
  const account = username && service.world.byName(username);
  if (account) await setToken(`demo-${account.id}`);
  else await clearToken();
  if (!currentSession().hasToken("")) await act(async () => changeSession());
}

/** Opens the whole app at a path, signed in as that account or signed out. */
export async function openApp(initialUrl: string, username?: string) {
  await signInAs(username);
  await renderRouter("src/screens", { initialUrl });
  // Wait until the session is restored.
  await act(async () => {});
}
