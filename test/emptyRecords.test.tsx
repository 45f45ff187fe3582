/*
 * Answers reads with an empty object and expects a page to offer another try instead of drawing a
 * record of fallback texts. Writes and the session keep their real answers.
 */
import { screen } from "@testing-library/react-native";
import { queryClient } from "@/api/queryClient";
import { openApp } from "./openApp";

const { queries } = queryClient.getDefaultOptions();

beforeEach(() => {
  // The other defaults stay. Without repeated attempts, a failed read shows its error at once.
  queryClient.setDefaultOptions({ queries: { ...queries, retry: false } });
  const { fetch } = globalThis;
  globalThis.fetch = async (input, init) => {
    const response = await fetch(input, init);
    if (init?.method || String(input).endsWith("/auth/me")) return response;
    return Response.json({});
  };
});

test.each([
  "/battle/1",
  "/clear/1",
  "/events/1",
  "/match/1",
  "/play/1",
  "/post/1",
  "/profile/@juno",
  "/song/1",
  "/song-of-the-week/1",
  "/tournament/1",
])("%s offers to try again, instead of a page made up of defaults", async (page) => {
  await openApp(page, "mina");
  expect(await screen.findByRole("button", { name: "Try again" })).toBeOnTheScreen();
  // Looked for only after the button has appeared, so a page that is still loading can't pass.
  expect(screen.queryByText(/anonymous|TBD|Untitled|Player 1|STAGE BREAK/)).toBeNull();
});
