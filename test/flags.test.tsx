import { act } from "@testing-library/react-native";
import { openApp } from "./openApp";

const asNumber = (_: string, value: unknown) =>
  typeof value === "boolean" ? Number(value) : value;

beforeEach(() => {
  const { fetch } = globalThis;
  globalThis.fetch = async (input, init) => {
    const answer = await fetch(input, init);
    if (init?.method || String(input).endsWith("/auth/me")) return answer;
    return new Response(JSON.stringify(JSON.parse(await answer.text(), asNumber)), answer);
  };
});

// A 0 that is drawn takes down what it is part of.
test.each([
  "/dojo/belts",
  "/dojo/bookings",
  "/live",
  "/messages",
  "/song/412",
  "/tournament/10",
  "/training",
  "/weekly-challenges",
])("%s takes 0 and 1 for flags", async (page) => {
  const failed = jest.spyOn(console, "error").mockReturnValue();
  await openApp(page, "mina");
  for (const _ of "123456") await act(() => jest.advanceTimersByTimeAsync(500));
  expect(failed.mock.calls).toEqual([]);
});
