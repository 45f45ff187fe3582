/*
 * Walks through the frame around the pages as a user would: sign-in, menu, notification tray,
 * links, the way back and language. Each test starts the app with `openApp`, given a path and, for
 * a session, a username. Answers that the demo service should give instead of its own are queued
 * beforehand through `service.next`, one per request. Moves made with `openPath` and `goBack` run
 * inside `act`, and are judged by the pathname or by text on the screen.
 */
import { act, userEvent, within } from "@testing-library/react-native";
import { screen } from "expo-router/testing-library";
import { getToken } from "@/api/tokenStore";
import { links } from "@/shell/links";
import { goBack, openPath } from "@/shell/openPath";
import { resetLinksOf } from "../demo/world/resetLinks";
import { openApp, press, sent, service } from "./openApp";
import { planError } from "./planned";

test("signing in leads home, logging out back to the sign-in", async () => {
  await openApp("/");
  await userEvent.press(await screen.findByRole("button", { name: "Log in" }));
  expect(screen.getByText("Enter your username and password.")).toBeOnTheScreen();
  // The spaces around the name must do no harm: the second attempt succeeds with this very entry,
  // as only the password is retyped.
  await userEvent.type(screen.getByLabelText("Username"), " mina ");
  await userEvent.type(screen.getByLabelText("Password"), "wrong");
  await userEvent.press(screen.getByRole("button", { name: "Log in" }));
  expect(await screen.findByText("That username and password don't match")).toBeOnTheScreen();
  await userEvent.clear(screen.getByLabelText("Password"));
  await userEvent.type(screen.getByLabelText("Password"), "tavoro");
  await userEvent.press(screen.getByRole("button", { name: "Log in" }));
  expect(await screen.findByLabelText(/^Notifications/)).toBeOnTheScreen();
  expect(screen).toHavePathname("/");

  await press("Open menu");
  await press("Log out");
  expect(await screen.findByText("Forgot password?")).toBeOnTheScreen();
  expect(await getToken()).toBeNull();
});

test("the tray shows what is new, marks it as read and opens what it is about", async () => {
  await openApp("/", "santi");
  const bell = await screen.findByLabelText(/^Notifications/);
  expect(await within(bell).findByText("5")).toBeOnTheScreen();
  expect(bell).toHaveAccessibleName("Notifications, 5 new");
  await userEvent.press(bell);
  expect(screen.getByText(/1 pending invitation$/)).toBeOnTheScreen();
  await userEvent.press(screen.getByText("Mark all read"));
  // The count falls from 5 to 1, not to 0: reading does not settle the pending invitation.
  expect(await within(bell).findByText("1")).toBeOnTheScreen();
  await userEvent.press(screen.getByText("The weekly challenge has begun"));
  expect(await screen.findByText("WEEKLY CHALLENGE")).toBeOnTheScreen();
});

test.each([
  ["/conversation/7", "/messages"],
  ["/skill/twist", "/skill"],
  ["/tournament/1", "/tournaments"],
])("back from a link to %s lies %s, and then home", async (page, list) => {
  await openApp(page, "mina");
  // For "/conversation/7" the steps are that page, "/messages" and "/". A page opened by a link
  // thus has its list and home beneath it, though the user visited neither.
  for (const path of [page, list, "/"]) {
    expect(screen).toHavePathname(path);
    await act(async () => goBack());
  }
});

test("pages far below the open one are empty until the way back comes near them", async () => {
  await openApp("/changelog", "mina");
  // Covered pages are hidden, and queries skip those unless told otherwise. A page that has been
  // emptied isn't found even so.
  const isKept = () => !!screen.queryByText(/^Feature updates/, { includeHiddenElements: true });
  for (let list = 1; list <= 13; list++) {
    // Runs before each opening, so the last check has 12 lists on top and still finds the page;
    // the 13th empties it.
    expect(isKept()).toBe(true);
    await act(async () => openPath(links.list(list)));
  }
  expect(isKept()).toBe(false);
  // Takes as many steps back as lists were opened. The query after it skips hidden elements, so
  // the page must be both filled again and on top.
  for (let list = 1; list <= 13; list++) await act(async () => goBack());
  expect(screen.getByText(/^Feature updates/)).toBeOnTheScreen();
});

test("a tray that can't be loaded says so, and can be asked again", async () => {
  // Three attempts for the badge, and three more when the tray opens.
  for (let i = 0; i < 6; i++) service.next("/api/auth/notifications", { status: 502, body: "" });
  await openApp("/", "mina");
  await screen.findByLabelText(/^Notifications/);
  // Gives the badge time to use up its three failures, so that the remaining three are met by the
  // tray.
  await act(() => jest.advanceTimersByTimeAsync(4000));
  await userEvent.press(screen.getByLabelText(/^Notifications/));
  await userEvent.press(await screen.findByText("Try again", {}, { timeout: 4000 }));
  expect(await screen.findByText("Mark all read")).toBeOnTheScreen();
});

test("a reset link signs its owner in; on somebody else's phone it asks before", async () => {
  const account = service.world.byName("newcomer");
  if (account) resetLinksOf(service.world).set("code", { account, expires: Date.now() + 60_000 });
  await openApp("/reset-password?token=code", "mina");
  await userEvent.type(await screen.findByLabelText("New password"), "four");
  // One letter short on purpose: the mismatch has to be caught before the question about the
  // accounts.
  await userEvent.type(screen.getByLabelText("Confirm new password"), "for");
  await userEvent.press(screen.getByRole("button", { name: "Save password" }));
  expect(screen.getByText("Those passwords do not match.")).toBeOnTheScreen();
  await userEvent.clear(screen.getByLabelText("Confirm new password"));
  await userEvent.type(screen.getByLabelText("Confirm new password"), "four");
  await userEvent.press(screen.getByRole("button", { name: "Save password" }));
  expect(screen.getByText(/signed in as @mina\. This link is for @newcomer/)).toBeOnTheScreen();
  await press("Cancel");
  // No request may leave before the user agrees to switch.
  expect(sent(/reset-password$/)).toEqual([]);
  await press("Save password");
  await press("Save and switch");
  await press("Open menu");
  expect(await screen.findByText("@newcomer")).toBeOnTheScreen();
  expect(screen).toHavePathname("/");
});

test.each([
  ["/reset-password", "Link no longer works"],
  ["/nowhere", "Forgot password?"],
])("a visitor who opens %s sees %j", async (url, text) => {
  await openApp(url);
  expect(await screen.findByText(text)).toBeOnTheScreen();
});

test.each([
  ["/nowhere", "That link goes nowhere"],
  ["/no/such/page", "This page doesn’t exist"],
  ["/login", "UPCOMING EVENTS"],
])("a user who opens %s sees %j", async (url, text) => {
  await openApp(url, "newcomer");
  expect(await screen.findByText(text)).toBeOnTheScreen();
});

test.each([
  [{ username: null, avatar: null }, "@anonymous"],
  [{ skill_title: { name: "Expert" } }, "Log out"],
])("an account with %j can use the menu", async (odd, text) => {
  // React's error about an object rendered as text lists the object's keys in this wording; a
  // `skill_title` that holds just a name can cause it.
  planError("object with keys {name}");
  // The odd fields come last and so replace mina's. The loop below runs over the two characters of
  // "12", which queues this body twice.
  const body = { ...service.world.byName("mina"), ...odd };
  // At the start, and when the menu opens.
  for (const _ of "12") service.next("/api/auth/me", { status: 200, body });
  await openApp("/", "mina");
  await press("Open menu");
  expect(await screen.findByText(text)).toBeOnTheScreen();
});

test("a start without an answer keeps the sign-in for the next one", async () => {
  for (let i = 0; i < 3; i++) service.next("/api/auth/me", { status: 502, body: "<html>" });
  await openApp("/", "mina");
  expect(await screen.findByText("Forgot password?", {}, { timeout: 4000 })).toBeOnTheScreen();
  // A server error doesn't prove the token invalid, so it has to stay stored even though the
  // sign-in form shows.
  expect(await getToken()).not.toBeNull();
});

test("a change of language leaves the page open, and the way back", async () => {
  await openApp("/lists", "mina");
  await act(async () => openPath(links.account()));
  await press(/Match my device/);
  await press(/Español/);
  expect(await screen.findByText("Idioma")).toBeOnTheScreen();
  expect(screen).toHavePathname("/account");
  // Would fail if the change of language had rebuilt the navigation, as the page beneath would be
  // gone.
  await act(async () => goBack());
  expect(screen).toHavePathname("/lists");
});
