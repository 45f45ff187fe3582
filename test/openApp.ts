import { act } from "@testing-library/react-native";
import { renderRouter } from "expo-router/testing-library";
import { changeSession, currentSession } from "@/api/session";
import { clearToken, setToken } from "@/api/tokenStore";
import { createService } from "../demo/service";

/** The stand-in that answers the app in this test file. */
export const service = createService();

const origin = "https://tavoro.example";

beforeEach(() => {
  service.reset();
  changeSession();
  globalThis.fetch = async (input, init) =>
    service.app.request(String(input).replace(origin, ""), init);
});

/** Leaves the phone as that account's, or as nobody's, had the app been closed since. */
export async function signInAs(username?: string) {
  const account = username && service.world.byName(username);
  if (account) await setToken(`demo-${account.id}`);
  else await clearToken();
  if (!currentSession().hasToken("")) changeSession();
}

/** Opens the whole app at an address, signed in as that account or as nobody. */
export async function openApp(initialUrl: string, username?: string) {
  await signInAs(username);
  await renderRouter("src/screens", { initialUrl });
  // The session is restored before any page is drawn.
  await act(async () => {});
}
