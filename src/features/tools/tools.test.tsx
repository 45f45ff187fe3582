/*
 * Runs the tools section through the whole app, with the service's answers set by each test. A
 * test may queue an answer with service.next or keep one back with service.hold, then opens a path
 * as a certain user and presses what that user would press. Queued and held answers must be set up
 * before the press or the visit that asks for them. The cases cover moving between tools,
 * refreshing and importing scores, and what remains of a message after leaving the page.
 */
import { act, screen, userEvent, waitFor } from "@testing-library/react-native";
import { router } from "expo-router";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { pace } from "../../../demo/world/pace";
import { openApp, press, sent, service } from "../../../test/openApp";

beforeEach(() => {
  pace.factor = 0;
});

/**
 * The bare path gives the report. With /refresh or /import added it names the two writes.
 */
const report = "/api/tools/hypothetical-titles";

test("pills and cards lead from tool to tool, and back the same way", async () => {
  await openApp("/tools", "mina");
  await press(/^Hypothetical Titles\./, "link");
  expect(await screen.findByText("HYPOTHETICAL TITLES")).toBeOnTheScreen();
  await press("PUMBILITY Explained", "tab");
  expect(await screen.findByText("The formula")).toBeOnTheScreen();
  expect(
    screen.getByRole("tab", { name: "PUMBILITY Explained", selected: true }),
  ).toBeOnTheScreen();
  // The first press returns to the tool shown before, not to the list. The second one reaches the
  // list.
  await press("Leave the tools section");
  expect(await screen.findByText("HYPOTHETICAL TITLES")).toBeOnTheScreen();
  await press("Leave the tools section");
  await waitFor(() => expect(screen).toHavePathname("/tools"));
});

test("a tool opened by a link leads home, and a list that failed can be tried again", async () => {
  // The failures are queued before the app opens, and must be used up by the time "Try again" is
  // pressed, since that press has to succeed.
  service.next("/api/tools", { status: 500, body: { error: "No tools today" } });
  service.next("/api/tools", { status: 500, body: { error: "No tools today" } });
  service.next("/api/tools", { status: 500, body: { error: "No tools today" } });
  await openApp("/tools", "mina");
  // This wait may last ten seconds, which is why the test as a whole is allowed twenty.
  await screen.findByText("No tools today", {}, { timeout: 10_000 });
  await press("Try again");
  expect(await screen.findByRole("tab", { name: "Hypothetical Titles" })).toBeOnTheScreen();
  // Opened directly, the section has no page of its own to go back to, so leaving it ends at the
  // root.
  await press("Leave the tools section");
  await waitFor(() => expect(screen).toHavePathname("/"));
}, 20_000);

test("the counted charts open in pages, and a refresh tells what it brought", async () => {
  await openApp("/tools/hypothetical-titles", "mina");
  await press(/^DOUBLES TOP CHARTS/);
  // More than one list may have such a button, and the first is taken. getAllByRole throws when it
  // finds none, so the cast hides no undefined.
  const [pages] = screen.getAllByRole("button", { name: "Next page" });
  await userEvent.press(pages as never);
  // Ten charts make a page, so the second one runs from 11 to 20.
  expect(screen.getByText("Page 2 of 5 · charts 11–20")).toBeOnTheScreen();
  await press("Refresh Phoenix 1 archive");
  expect(await screen.findByText("Pulled 1 new chart and 0 improved scores.")).toBeOnTheScreen();
  expect(await screen.findByText(/5 of 5 counted/)).toBeOnTheScreen();
  // The note stands above the button, which would jump if it went.
  const answer = service.hold(`POST ${report}/refresh`);
  await press("Refresh Phoenix 1 archive");
  // The second answer is still held, and the note of the first refresh has to stay until it
  // arrives.
  expect(screen.getByText(/^Pulled 1 new chart/)).toBeOnTheScreen();
  await act(async () => answer());
  expect(await screen.findByText(/^Your Phoenix 1 archive holds/)).toBeOnTheScreen();
});

/**
 * Goes to the tool by its path, as a link from elsewhere in the app would.
 */
const reopen = () => act(async () => openPath(links.hypotheticalTitles()));

test("an import goes on while its page is away, and never starts twice", async () => {
  // Holding the answer keeps the import running while the page is left and opened again.
  const finish = service.hold(`POST ${report}/import`);
  await openApp("/tools", "newcomer");
  await press(/^Hypothetical Titles\./, "link");
  await press("Import my Phoenix 1 scores");
  await press("Leave the tools section");
  await reopen();
  // The reopened page must know of the running import. Pressing its button sends nothing, so the
  // count below stays at one.
  await press("Importing from PIUGAME…");
  expect(sent(/POST .*import/)).toHaveLength(1);
  // The page is away when the answer comes, so the result has to be told outside it.
  await act(async () => router.back());
  await act(async () => finish());
  expect(await screen.findByText("Brought in 812 Phoenix 1 charts.")).toBeOnTheScreen();
  await press("OK");
  await reopen();
  expect(await screen.findByText("from 812 archived Phoenix 1 charts")).toBeOnTheScreen();
});

test("a player without scores hears only of a check that failed", async () => {
  service.next(`POST ${report}/refresh`, { status: 502, body: { error: "The archive is closed" } });
  await openApp("/tools/hypothetical-titles", "admin");
  await press("Check my Phoenix 1 archive for scores");
  expect(await screen.findByText("The archive is closed")).toBeOnTheScreen();
  // Only one failure was queued, so this check succeeds. The error goes, and no note on the
  // archive takes its place.
  await press("Check my Phoenix 1 archive for scores");
  await waitFor(() => expect(screen.queryByText("The archive is closed")).toBeNull());
  expect(screen.queryByText(/archive holds/)).toBeNull();
});

test("a failure is told once, and not again on the next visit", async () => {
  service.next(`POST ${report}/refresh`, { status: 502, body: { error: "The archive is closed" } });
  await openApp("/tools", "mina");
  await reopen();
  await press("Refresh Phoenix 1 archive");
  await screen.findByText("The archive is closed");
  await act(async () => router.back());
  await reopen();
  // Waits for the report first, as the error would also be absent from a page that is still
  // loading.
  await screen.findByText("DOUBLES");
  expect(screen.queryByText("The archive is closed")).toBeNull();
});

test("flags may come as numbers", async () => {
  // Here 0 stands for false in both flags, and the page must treat it so.
  service.next(report, { body: { has_scores: 0, can_import: 0 } });
  await openApp("/tools/hypothetical-titles", "admin");
  expect(await screen.findByText("Nothing to score yet")).toBeOnTheScreen();
});

test("whoever comes back from another page of the menu finds the tool still open", async () => {
  await openApp("/tools", "admin");
  await reopen();
  await act(async () => openPath(links.blockedUsers()));
  expect(screen).toHavePathname("/blocked-users");
  // Going back passes through the tool before the list, so the other page was put on top of it and
  // did not replace it.
  await act(async () => router.back());
  expect(screen).toHavePathname("/tools/hypothetical-titles");
  await act(async () => router.back());
  expect(screen).toHavePathname("/tools");
});
