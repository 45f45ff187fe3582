/*
 * Tests the activity screen against a fake service, from paging and failed answers to the links of
 * single rows and the keys of the ledger. The screen tests queue a response with service.next,
 * open the app as a player and then look at what is shown or which requests were sent. Retries are
 * switched off where a failure is expected, so that the error shows after the first attempt.
 */
import { fireEvent, userEvent } from "@testing-library/react-native";
import { screen } from "expo-router/testing-library";
import { queryClient } from "@/api/queryClient";
import type { ActivityEntry } from "@/api/records/social";
import { ActivityRow } from "@/kit/activity/ActivityRow";
import { openApp, sent, service } from "../../../../test/openApp";
import { renderFor } from "../../../../test/renderFor";
import { ledgerRows } from "./queries";

/**
 * Cuts each request line at its first "=", so "?before=abc" becomes "?before" and the test need
 * not know the cursor.
 */
const asked = () => sent(/^GET .*activity/).map(([line]) => line.replace(/=.*/, ""));

test("a page that fails leaves the others, and can be asked for again", async () => {
  const { queries } = queryClient.getDefaultOptions();
  queryClient.setDefaultOptions({ queries: { ...queries, retry: false } });
  await openApp("/activity", "mina");
  const [row] = await screen.findAllByText(/ wrote a post$/);
  // Queued after the first page has arrived, so the failure hits the second one.
  service.next("/api/social/activity", { status: 503, body: { error: "Back soon" } });
  // The scroll event has to reach the list itself, so this climbs from a row to the native scroll
  // view around it.
  let list = row?.parent;
  while (list && list.type !== "RCTScrollView") list = list.parent;
  if (list) await fireEvent.scroll(list, { nativeEvent: { contentOffset: { x: 0, y: 2000 } } });
  expect(await screen.findByText("Back soon")).toBeOnTheScreen();
  expect(row).toBeOnTheScreen();
  await userEvent.press(screen.getByRole("button", { name: "Try again" }));
  await userEvent.press(screen.getByRole("tab", { name: "Players" }));
  expect(await screen.findAllByText(/ joined$/)).not.toHaveLength(0);
  // In order: the first page, the second one that fails, the same page again after "Try again",
  // and the first page of the "Players" group.
  const pages = ["", "?before", "?before", "?group"];
  expect(asked()).toEqual(pages.map((query) => `GET /api/social/activity${query}`));
});

const entry = { type: "new_post", message: "Something new", created_at: "2026-05-01 10:00:00" };

// The same system name leads somewhere under /duel/ but not under /battle/. "constructor" is a
// property that plain objects inherit, so a careless lookup by type would find something there.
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

// The two equal entries are told apart by their number. Putting a newer entry in front must not
// change the three keys behind it, which slice(1) compares.
test("new entries leave the keys of the others as they are, and equal ones have keys of their own", () => {
  const keys = (...items: ActivityEntry[]) =>
    ledgerRows({ pages: [{ items }] }).map(({ key }) => key);
  const other = { ...entry, message: "Something else" };
  const before = keys(entry, other, entry);
  expect(new Set(before).size).toBe(3);
  expect(
    keys({ ...entry, created_at: "2026-05-02 10:00:00" }, entry, other, entry).slice(1),
  ).toEqual(before);
});

// Both bodies come with status 200, so the failure has to arise from reading them, not from the
// request.
test.each([null, {}])("a response of %j is a failure, not an endless wait", async (body) => {
  const { queries } = queryClient.getDefaultOptions();
  queryClient.setDefaultOptions({ queries: { ...queries, retry: false } });
  service.next("/api/social/activity", { status: 200, body });
  await openApp("/activity", "mina");
  expect(await screen.findByText("Failed to load activity")).toBeOnTheScreen();
});
