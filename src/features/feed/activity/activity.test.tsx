import "@shopify/flash-list/jestSetup";
import { fireEvent, userEvent } from "@testing-library/react-native";
import { screen } from "expo-router/testing-library";
import { queryClient } from "@/api/queryClient";
import type { ActivityEntry } from "@/api/records/social";
import { openApp, service } from "../../../../test/openApp";
import { renderFor } from "../../../../test/renderFor";
import { ActivityRow } from "./ActivityRow";

const asked = () =>
  service.requests
    .filter(({ path }) => path.startsWith("/api/social/activity"))
    .map(({ path }) => path.replace(/=.*/, ""));

test("a page that fails leaves the others, and can be asked for again", async () => {
  queryClient.setDefaultOptions({ queries: { retry: false } });
  await openApp("/activity", "mina");
  const [row] = await screen.findAllByText(/ wrote a post$/);
  service.next("/api/social/activity", { status: 503, body: { error: "Back soon" } });
  const [list] = screen.container.queryAll(({ type }) => type === "RCTScrollView");
  if (list) await fireEvent.scroll(list, { nativeEvent: { contentOffset: { x: 0, y: 2000 } } });
  expect(await screen.findByText("Back soon")).toBeOnTheScreen();
  expect(row).toBeOnTheScreen();
  await userEvent.press(screen.getByRole("button", { name: "Try again" }));
  await userEvent.press(screen.getByRole("tab", { name: "Players" }));
  expect(await screen.findAllByText(/ joined$/)).not.toHaveLength(0);
  const pages = ["", "?before", "?before", "?group"];
  expect(asked()).toEqual(pages.map((query) => `/api/social/activity${query}`));
});

const entry = { type: "new_post", message: "Something new", created_at: "2026-05-01 10:00:00" };

test.each<[Partial<ActivityEntry>, boolean]>([
  [{ link: "/duel/42", username: "__tavoro__" }, true],
  [{ link: "/battle/42", username: "dancer" }, true],
  [{ link: "/battle/42", username: "__tavoro__" }, false],
  [{ type: "constructor" }, false],
])("%j leads somewhere: %s", async (facts, leads) => {
  await renderFor("mina", <ActivityRow a={{ ...entry, ...facts }} />);
  expect(screen.getByText("Something new")).toBeOnTheScreen();
  expect(!!screen.queryByRole("link")).toBe(leads);
});
