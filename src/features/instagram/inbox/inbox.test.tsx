/*
 * Drives the inbox through the whole app against the demo service: each test opens the messages as
 * an administrator, presses what a person would press and reads the screen. Answers of the service
 * can be held back or replaced, which makes moments visible that would otherwise pass too quickly.
 * The login page is the one step outside the app, and a mock of consent.ask plays it.
 */
import { act, screen, userEvent, waitFor } from "@testing-library/react-native";
import { consent } from "@/platform/consent";
import { goBack } from "@/shell/openPath";
import { createAsk } from "../../../../demo/ask";
import { instagramOf } from "../../../../demo/world/instagram";
import { pace } from "../../../../demo/world/pace";
import { openApp, press, sent, service, type } from "../../../../test/openApp";

const open = () => openApp("/messages?channel=instagram", "admin");
const row = (name: RegExp | string) => screen.findByRole("button", { name: new RegExp(name) });
/**
 * Takes the number from the tab's label: "Instagram, 5 new" gives 5. Without new messages the
 * label has no number and the search for the tab fails, so this can't be used to check for zero.
 */
const unread = async () => {
  const tab = await screen.findByRole("tab", { name: /^Instagram, \d+ new$/ });
  return Number(/\d+/.exec(tab.props.accessibilityLabel)?.[0]);
};

// The fixed link lets the login return to the app in the same way wherever the tests run.
beforeEach(() => {
  pace.factor = 0;
  jest.spyOn(consent, "linkTo").mockImplementation((page) => `tavoro://${page}`);
});

/** Allows an account on the login page as an administrator would, or refuses without one. */
const answer = (account = "") =>
  jest.spyOn(consent, "ask").mockImplementation(async (url) => {
    // Sends the form to the path that the app asked to open, with the state from its address, so
    // that the answer belongs to this login. The redirect's location is what a browser would bring
    // back; without one the result is undefined, the same as a closed window.
    const { pathname, searchParams } = new URL(url);
    const form = new FormData();
    form.set("state", searchParams.get("state") ?? "");
    form.set("account", account);
    const back = await service.app.request(pathname, { method: "POST", body: form });
    return back.headers.get("location") ?? undefined;
  });

test("what somebody opens counts as read at once, and once", async () => {
  await open();
  const before = await unread();
  // The service can't deliver a new list while it is held, so the first drop by 2 has to come from
  // the app itself. After the release the count must still be 2 lower, not 4.
  const release = service.hold("/api/instagram/threads");
  await userEvent.press(await row("@harbour.steps .*2 unread"));
  await waitFor(() => expect(screen).toHavePathname(expect.stringMatching(/^\/instagram\/./)));
  await act(async () => goBack());
  expect(await unread()).toBe(before - 2);
  await act(async () => release());
  await row("@harbour.steps");
  expect(await unread()).toBe(before - 2);
  expect(screen.queryByRole("button", { name: /@harbour.steps .*unread/ })).toBeNull();
});

test("queues and the search", async () => {
  await open();
  await row("@harbour.steps .*UNASSIGNED");
  await press("Mine");
  // Waits for a row of the new queue first. Only then does the absence of the other row prove
  // anything, since the query after it doesn't wait.
  await row("@mina.on.pads .*@admin");
  expect(screen.queryByRole("button", { name: /@harbour.steps/ })).toBeNull();
  await type("Search conversations", "nobody at all");
  await screen.findByText("Try a different search or queue.");
  await press("Clear search");
  await row("@mina.on.pads");
});

test("an account is disconnected, and another one connected", async () => {
  await open();
  await row("@harbour.steps");
  await press("Disconnect Instagram");
  await press("Disconnect");
  await screen.findByText("Instagram disconnected and its stored inbox data was removed.");
  // The plain name shows that the tab has lost its number along with the inbox.
  await screen.findByRole("tab", { name: "Instagram" });
  expect(screen.queryByText("@harbour.steps")).toBeNull();

  // Keeps the login window open until close is called, so the busy button can be seen. Closing it
  // with undefined leaves the connect button ready for the next try.
  const { promise, resolve: close } = Promise.withResolvers<undefined>();
  jest.spyOn(consent, "ask").mockReturnValue(promise);
  await press("Connect Instagram");
  await screen.findByRole("button", { name: "Opening Instagram…" });
  await act(async () => close(undefined));
  answer();
  await press("Connect Instagram");
  await screen.findByText("You didn’t allow Tavoro to use an Instagram account.");
  answer("corvane.juniors");
  await press("Connect Instagram");
  await screen.findByText("Instagram is connected as @corvane.juniors.");
});

test("a sync shows what it has brought, also while the inbox is still being read", async () => {
  // The first read is held and will answer with an empty body. When it is released after the sync,
  // that late answer must not wipe out the conversations the sync has brought.
  const release = service.hold("GET /api/instagram/threads", { status: 200, body: {} });
  await open();
  await press("Sync inbox");
  await screen.findByText(/^Synced 2 conversations · /);
  await row("@harbour.steps");
  await act(async () => release());
  await row("@harbour.steps");
});

test("what another administrator disconnects is gone here, too", async () => {
  await open();
  await row("@harbour.steps");
  await press("Sync inbox");
  await screen.findByText(/^Synced /);
  // Goes to the service directly as another administrator, so the app knows nothing of it until
  // its next sync. The notice of the earlier sync has to go too, as it spoke of the lost account.
  await createAsk(service)("/api/instagram/connection", "frontdesk", "DELETE");
  await press("Sync inbox");
  await screen.findByText("Bring Instagram into Tavoro");
  expect(screen.queryByText(/@harbour.steps|^Synced /)).toBeNull();
});

test("a webhook is repaired, and failures are told", async () => {
  // Changed before the app opens, so that the first status it reads already lacks the
  // subscription.
  const { connection } = instagramOf(service.world);
  if (connection) connection.isSubscribed = false;
  await open();
  await screen.findByText("Meta has not confirmed the webhook subscription.");
  // Replaces one answer only: the first press fails with this error and the second reaches the
  // service. Both have to show up among the requests sent.
  service.next("POST /api/instagram/webhook", { status: 500, body: { error: "Not now" } });
  await press("Repair");
  await screen.findByText("Not now");
  await press("Repair");
  await screen.findByText("Instagram webhook subscription repaired.");
  expect(sent(/webhook\/subscribe/)).toHaveLength(2);
});
