/*
 * Runs the account pages in the whole app against a test service, from the press of a button to
 * the request and the text that follows. A test opens the app as a named player, and may queue an
 * answer with `service.next` or delay one with `service.hold` before the step that should meet it.
 * The order matters, as a queued answer goes to the next request that matches. Many cases are
 * about lost or failed answers: what the page then shows, what was sent, and whether the token or
 * password stays behind in the cache.
 */
import { onlineManager } from "@tanstack/react-query";
import { act, screen, userEvent, waitFor } from "@testing-library/react-native";
import { queryClient } from "@/api/queryClient";
import { getToken } from "@/api/tokenStore";
import { consent } from "@/platform/consent";
import { secureStore } from "@/platform/secureStore";
import { goBack, openPath } from "@/shell/openPath";
import { openApp, press, sent, service } from "../../../test/openApp";

/**
 * Waits for the field to appear, then adds to what it already holds.
 */
const type = async (label: string, text: string) =>
  userEvent.type(await screen.findByLabelText(label), text);

/** What the cache still knows of past writes. */
const stored = () =>
  JSON.stringify(
    queryClient
      .getMutationCache()
      .getAll()
      .map(({ state, options }) => [state, Object.keys(options)]),
  );

describe("tokens", () => {
  // The confirming button ignores a press that comes right after the question, so the clock moves
  // on first. The double tap below leaves this wait out.
  const confirmRevoking = async (name: string) => {
    await act(() => jest.advanceTimersByTimeAsync(400));
    await press(`Confirm revoking ${name}`);
  };

  test("a new one is shown once, stands in the texts meanwhile, and is kept nowhere", async () => {
    await openApp("/account", "mina");
    // A name of blanks counts as none, so the request carries "Untitled token".
    await type("Token name", "  ");
    await press("Create token");
    const [token = ""] = (await screen.findAllByText(/^tavoro_[\w-]{20,}$/)).map(({ props }) =>
      String(props.children),
    );
    expect(sent(/^POST .*tokens$/)).toEqual([
      ["POST /api/external/tokens", { name: "Untitled token", scopes: ["steps:read"] }],
    ]);
    const texts = () => screen.getAllByText(new RegExp(token)).length;
    expect(texts()).toBe(3);
    // The token would otherwise outlive the page in the mutation cache, where the answer of a
    // write is normally kept.
    expect(stored()).not.toContain(token);
    await press("I’ve saved it");
    expect(screen.queryAllByText(new RegExp(token))).toHaveLength(0);

    // This time the token isn't acknowledged. Leaving the page has to drop it too.
    await press("Create token");
    await screen.findByText(/^tavoro_[\w-]{20,}$/);
    await act(async () => openPath("/blocked-users"));
    await act(async () => openPath("/account"));
    await screen.findByRole("button", { name: "Create token" });
    expect(screen.queryByText(/^tavoro_[\w-]{20,}$/)).toBeNull();
  });

  test("a new one is listed, also where the list can't be read again", async () => {
    await openApp("/account", "newcomer");
    await screen.findByText(/^No tokens yet/);
    // Queued after the first list has arrived, so that it hits the read that follows the creation.
    // The new token must then come from the answer to the creation itself.
    service.next("GET /api/external", { status: 500 });
    await type("Token name", "Diary");
    await press("Create token");
    await screen.findByRole("button", { name: "Revoke Diary" });
  });

  test("one is revoked after a question, also where the list can't be read again", async () => {
    await openApp("/account", "mina");
    await press("Revoke Health diary");
    // The second question replaces the first: "Revoke Health diary" is back below, and nothing has
    // been sent.
    await press("Revoke Untitled token");
    // A double tap.
    await press("Confirm revoking Untitled token");
    expect(sent(/^POST .*tokens/)).toEqual([]);
    expect(screen.getByRole("button", { name: "Revoke Health diary" })).toBeOnTheScreen();
    service.next("POST /api/external", { status: 500, body: { error: "Not now" } });
    await confirmRevoking("Untitled token");
    await screen.findByText("Not now");
    service.next("GET /api/external", { status: 500 });
    await confirmRevoking("Untitled token");
    // One token is revoked here, yet two are counted: the list of this player starts with a
    // revoked one.
    await waitFor(() => expect(screen.getAllByText(/REVOKED/)).toHaveLength(2));
    expect(screen.queryByText("Not now")).toBeNull();
  });

  test("a revocation that fails is told, although another one has been confirmed since", async () => {
    await openApp("/account", "mina");
    await press("Revoke Health diary");
    // Holds back the failure until `fail` is called, so that the second revocation can finish
    // before the first one is answered.
    const fail = service.hold("POST /api/external", { status: 500, body: { error: "Not now" } });
    await confirmRevoking("Health diary");
    await press("Revoke Untitled token");
    await confirmRevoking("Untitled token");
    await waitFor(() => expect(screen.getAllByText(/REVOKED/)).toHaveLength(2));
    await act(async () => fail());
    expect(await screen.findByText("Could not revoke the token")).toBeOnTheScreen();
    expect(screen.getByText("Not now")).toBeOnTheScreen();
  });

  test("the text of a new one may be lost with its answer, and a revocation isn't", async () => {
    await openApp("/account", "newcomer");
    await screen.findByText(/^No tokens yet/);
    // With `afterwards` the service does the work and then answers 502. The token exists, but its
    // text is lost.
    service.next("POST /api/external", { status: 502, afterwards: true });
    await type("Token name", "Diary");
    await press("Create token");
    await screen.findByText(/^The token was created, but its text didn’t arrive/);
    await press("Revoke Diary");
    service.next("POST /api/external", { status: 502, afterwards: true });
    await confirmRevoking("Diary");
    await waitFor(() => expect(screen.getAllByText(/REVOKED/)).toHaveLength(1));
    // A revocation has no text to lose. Once the token is seen to be revoked, the failed answer no
    // longer matters.
    expect(screen.queryByText(/502/)).toBeNull();
  });

  test("a failed first read isn't told as an empty list", async () => {
    // Queues four failures, so that a repeated read fails as well. The long timeout below leaves
    // time for the repeats.
    for (const _ of "1234")
      service.next("GET /api/external", { status: 400, body: { error: "Down" } });
    await openApp("/account", "mina");
    await screen.findByText("Down", {}, { timeout: 9_000 });
    expect(screen.queryByText(/^No tokens yet/)).toBeNull();
  });
});

describe("the video channel", () => {
  beforeEach(() => {
    jest.spyOn(consent, "linkTo").mockImplementation((page) => `tavoro://${page}`);
  });

  /** Answers the consent page as a player would. */
  const answer = (choice: string) =>
    jest.spyOn(consent, "ask").mockImplementation(async (url) => {
      // Opens the consent page, then posts the choice with the `state` from the address, as its
      // form would. The result is the address the service sends the player back to, or undefined
      // if it names none.
      const { pathname, search, searchParams } = new URL(url);
      await service.app.request(pathname + search);
      const form = new FormData();
      form.set("state", searchParams.get("state") ?? "");
      form.set("answer", choice);
      const back = await service.app.request(pathname, { method: "POST", body: form });
      return back.headers.get("location") ?? undefined;
    });

  test("is refused, linked and disconnected", async () => {
    await openApp("/account", "mina");
    answer("deny");
    await press("Connect YouTube");
    await screen.findByText("You didn’t allow Tavoro to see your channel.");
    // Replaces the refusal above, which must leave the channel unlinked and the button usable.
    answer("allow");
    await press("Connect YouTube");
    await screen.findByText("mina on the pads");
    await screen.findByText("YouTube channel connected.");
    await press("Disconnect YouTube");
    await press("Disconnect");
    await screen.findByText("YouTube channel disconnected.");
    await screen.findByRole("button", { name: "Connect YouTube" });
  });

  test("needs an address to ask at, and a service that links any", async () => {
    await openApp("/account", "mina");
    // If `ask` is already spied on, `spyOn` returns that same spy with its past calls, which would
    // spoil the check below.
    const ask = jest.spyOn(consent, "ask").mockClear();
    service.next("POST /api/youtube", { status: 200, body: {} });
    await press("Connect YouTube");
    await screen.findByText("Server did not return an OAuth URL");
    expect(ask).not.toHaveBeenCalled();
    // `configured` outweighs `linked`: the section goes even though a channel is linked.
    service.next("GET /api/youtube", { status: 200, body: { configured: false, linked: true } });
    await act(() => queryClient.refetchQueries({ queryKey: ["youtube-status"] }));
    await waitFor(() => expect(screen.queryByText("YOUTUBE")).toBeNull());
  });
});

describe("deleting the account", () => {
  // Clears the field first, or a second try would send "guesstavoro". It returns right after the
  // last press, so the caller has to wait for the result.
  async function confirm(password: string) {
    await userEvent.clear(await screen.findByLabelText("Password"));
    await type("Password", password);
    await press("Delete my account");
    await screen.findByText(/^This permanently deletes @mina, /);
    await press("Delete forever");
  }

  test("a wrong password keeps it, the right one ends the session", async () => {
    await openApp("/delete-account", "mina");
    await confirm("guess");
    await screen.findByText("That password is not right.");
    // The password is a variable of the write, and must not stay in the cache after a failure, nor
    // after the success below.
    expect(stored()).not.toContain("guess");
    expect(screen.getByLabelText("Password")).toHaveDisplayValue("guess");
    await confirm("tavoro");
    await screen.findByText("Account deleted");
    await press("OK");
    await screen.findByRole("button", { name: "Log in" });
    expect(await getToken()).toBeFalsy();
    expect(stored()).not.toContain("tavoro");
  });

  test("without a connection nothing happens, then or later", async () => {
    await openApp("/delete-account", "mina");
    await type("Password", "tavoro");
    await press("Delete my account");
    // The connection goes after the question is open, so that the last press is the one that meets
    // it.
    await act(async () => onlineManager.setOnline(false));
    await press("Delete forever");
    await screen.findByText("You’re offline, so nothing was sent.");
    await act(async () => onlineManager.setOnline(true));
    // A write that is merely paused would be sent once the connection is back. The wait gives it
    // the chance.
    await act(() => jest.advanceTimersByTimeAsync(5_000));
    expect(sent(/^DELETE/)).toEqual([]);
    expect(service.world.byName("mina")).toBeDefined();
  });

  test("an account that is gone is left, although the answer is lost", async () => {
    await openApp("/delete-account", "mina");
    // The account is deleted before the 502, so the page has to find out by itself that it is
    // gone.
    service.next("DELETE /api/auth/me", { status: 502, afterwards: true });
    await confirm("tavoro");
    await screen.findByText("Account deleted");
  });

  test("an account that is gone is left at the second try, if nothing answered the first", async () => {
    await openApp("/delete-account", "mina");
    service.next("DELETE /api/auth/me", { status: 502, afterwards: true });
    // The reads that look whether the account still exists fail too, so the page can't tell what
    // happened.
    for (const _ of "12345678") service.next("GET /api/auth/me", { status: 502 });
    await confirm("tavoro");
    await screen.findByText(/^No answer came/, {}, { timeout: 9000 });
    // Uses up whatever is left of the eight queued failures, so that the second try gets real
    // answers.
    for (let i = 0; i < 8; i++) await service.app.request("/api/auth/me");
    await confirm("tavoro");
    await screen.findByText("Account deleted");
  });

  test("a sign-in that is refused everywhere is no sign of a deleted account", async () => {
    await openApp("/delete-account", "mina");
    // A deleted account is refused as well, so a 401 alone proves nothing. Here the sign-in must
    // be kept and the message shown.
    for (const method of ["DELETE", "GET", "GET"]) {
      service.next(`${method} /api/auth/me`, { status: 401, body: { error: "Sign in again" } });
    }
    await confirm("tavoro");
    await screen.findByText("Sign in again");
    expect(await getToken()).toBeTruthy();
  });

  test("a failure that leaves the account alone is told", async () => {
    await openApp("/delete-account", "mina");
    // Without `afterwards` the deletion isn't carried out. The account is still found, so the
    // service's message is shown and the token stays.
    service.next("DELETE /api/auth/me", { status: 502, body: { error: "Not now" } });
    await confirm("tavoro");
    await screen.findByText("Not now");
    expect(await getToken()).toBeTruthy();
  });

  test.each([
    ["fails to remove its token", () => Promise.reject(new Error("Store is locked"))],
    ["never answers", () => new Promise<void>(() => {})],
  ])("the session also ends where the phone %s", async (_, remove) => {
    await openApp("/delete-account", "mina");
    // Troubles the token's key alone; other keys are removed at once. The second case never
    // settles, so the app has to stop waiting by itself.
    jest
      .spyOn(secureStore, "remove")
      .mockImplementation((key) => (key.includes("token") ? remove() : Promise.resolve()));
    await confirm("tavoro");
    await screen.findByText("Account deleted", {}, { timeout: 9_000 });
    await press("OK");
    // Signing in as someone else shows that the leftover token doesn't hold up a new session.
    await type("Username", "newcomer");
    await type("Password", "tavoro");
    await press("Log in");
    await screen.findByRole("button", { name: "Open menu" });
  });
});

test("what was typed is still there after a look at another page", async () => {
  const typed = [
    ["PIUGame username", "NEWCOMER"],
    ["Max heart rate", "191"],
    ["Token name", "My tracker"],
  ] as const;
  await openApp("/account", "newcomer");
  for (const [label, text] of typed) await type(label, text);
  // Going back leaves the page, and opening it again has to restore the three drafts. A token just
  // created is the opposite case: it must be gone.
  await act(async () => goBack());
  await act(async () => openPath("/account"));
  for (const [, text] of typed) expect(await screen.findByDisplayValue(text)).toBeOnTheScreen();
});
