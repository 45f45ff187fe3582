import { screen } from "@testing-library/react-native";
import { queryClient } from "@/api/queryClient";
import { openApp } from "./openApp";

const { queries } = queryClient.getDefaultOptions();

/** What comes in place of each answer. */
let insteadOf: (answer: unknown) => unknown;

const naming = /^(.*_?name|title|song_?title)$/i;

function withoutNames(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(withoutNames);
  if (!value || typeof value !== "object") return value;
  return Object.fromEntries(
    Object.entries(value).map(([key, each]) => [key, naming.test(key) ? null : withoutNames(each)]),
  );
}

beforeEach(() => {
  queryClient.setDefaultOptions({ queries: { ...queries, retry: false } });
  const { fetch } = globalThis;
  globalThis.fetch = async (input, init) => {
    const response = await fetch(input, init);
    if (init?.method || String(input).endsWith("/auth/me")) return response;
    return Response.json(insteadOf(await response.json()));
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
  insteadOf = () => ({});
  await openApp(page, "mina");
  expect(await screen.findByRole("button", { name: "Try again" })).toBeOnTheScreen();
  expect(screen.queryByText(/anonymous|TBD|Untitled|Player 1|STAGE BREAK/)).toBeNull();
});

test.each([
  ["/lists", "Untitled list"],
  ["/shared-list/174770", "anonymous"],
  ["/song/412", "anonymous"],
  ["/tournament/4", "?"],
  ["/profile/@juno", "jumps"],
])("%s has words of its own for what comes without a name", async (page, words) => {
  insteadOf = withoutNames;
  await openApp(page, "mina");
  expect((await screen.findAllByText(words)).length).toBeGreaterThan(0);
  expect(screen.queryAllByText(/undefined|null/)).toEqual([]);
  expect(screen.queryAllByLabelText(/undefined|null/)).toEqual([]);
});
