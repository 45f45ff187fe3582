/*
 * Signs users in and out of the whole app against a demo service, and checks what may cross from
 * one session to the next. A wrapper around `fetch` notes each request in `asked` under the user
 * whose token it bore. The main tests hold back a response, change the user, release it and then
 * look at requests, dialogs and fields for traces of the first user. The last group makes the
 * device's secure store fail in place of the service.
 */
import { act, screen, userEvent } from "@testing-library/react-native";
import { getToken } from "@/api/tokenStore";
import { secureStore } from "@/platform/secureStore";
import { forgetDrafts } from "@/shell/keptDrafts";
import { openPath } from "@/shell/openPath";
import { openDialogs } from "@/ui/dialogs";
import { resetLinksOf } from "../demo/world/resetLinks.ts";
import { openApp, press, service } from "./openApp";

/** All requests, each with the user whose token it carried. */
let asked: string[];

beforeEach(() => {
  // A draft outlasts a log-out, so one from an earlier test could otherwise fill a field here.
  forgetDrafts();
  asked = [];
  const { fetch } = globalThis;
  // Notes the request before passing it on, so one whose response is held back is in the list
  // already.
  globalThis.fetch = (input, init) => {
    // A token is `demo-` and the account's id, so "Bearer demo-5" looks up account "5".
    const token = new Headers(init?.headers).get("Authorization")?.replace("Bearer demo-", "");
    const who = service.world.account(token ?? "")?.username ?? "nobody";
    asked.push(`${who} ${init?.method ?? "GET"} ${new URL(String(input)).pathname}`);
    return fetch(input, init);
  };
});

const type = async (label: string, text: string) =>
  userEvent.type(await screen.findByLabelText(label), text);

/**
 * Returns without waiting for the answer, since some tests hold it back or expect a failure;
 * follow it with `findUser` where the session matters.
 */
async function logIn(username: string) {
  await type("Username", username);
  await type("Password", "tavoro");
  await press("Log in");
}

async function logOut() {
  await press("Open menu");
  await press("Log out");
}

/** The menu tells who is signed in. */
async function findUser(name: string) {
  await press("Open menu");
  expect(await screen.findByText(name)).toBeOnTheScreen();
  await press("Close menu");
}

/** Runs something and waits for its consequences. */
const settle = (start: () => void) =>
  act(async () => {
    start();
    // The clock is a fake one, so timers started by the change need this push to fire.
    await jest.advanceTimersByTimeAsync(50);
  });

/** Each starts a write whose response `hold` delays. */
const writes = {
  async pump(hold: (path: string) => void) {
    const [button] = await screen.findAllByRole("button", { name: /^Zevo this/ });
    // Set once the button is there, so that the requests which load the page don't take the answer
    // meant for the press.
    hold("/api/social");
    if (button) await userEvent.press(button);
  },
  async post(hold: (path: string) => void) {
    await screen.findByText("YOUR POSTS");
    await type("What's on your mind?", "From mina");
    hold("/api/social/posts");
    await press("Post");
  },
  async block(hold: (path: string) => void) {
    const [menu] = await screen.findAllByRole("button", { name: "More options for this post" });
    if (menu) await userEvent.press(menu);
    await press(/^Block @/);
    hold("/api/moderation/blocks");
    await press("Block");
  },
  async list(hold: (path: string) => void) {
    await press("Save chart to a list");
    await press("New list");
    await userEvent.type(screen.getByPlaceholderText("List name"), "From mina");
    hold("/api/songs/lists");
    await press("Create + save");
  },
};

test.each([
  ["/feed", "pump", 200, /pump$/],
  ["/feed", "pump", 500, /pump$/],
  ["/posts", "post", 200, /posts$/],
  ["/posts", "post", 500, /posts$/],
  ["/feed", "block", 200, /blocks\//],
  ["/feed", "block", 500, /blocks\//],
  // The second step would add the chart to the new list.
  ["/song/412", "list", 200, /lists$/],
] as const)(
  "at %s, a held back %s (%i) ends with its session",
  async (page, write, status, line) => {
    await openApp(page, "mina");
    const { promise: until, resolve: release } = Promise.withResolvers<void>();
    // Without a status the service gives its usual answer, only late.
    const weather = status === 200 ? { until } : { until, status };
    await writes[write]((path) => service.next(path, weather));
    // Makes sure that the write is under way; otherwise the rest could pass without testing
    // anything.
    expect(asked.at(-1)).toMatch(line);

    await act(async () => openPath("/"));
    await logOut();
    await logIn("juno");
    await findUser("@juno");
    // Forgets everything up to here, so the check below covers just what follows juno's sign-in.
    asked = [];
    await settle(release);
    await act(async () => openPath(page));
    await settle(() => {});
    // Lets juno's reads through and nothing else: a late follow-up under mina's token, or a write
    // under juno's, would stay in the list and fail the test.
    expect(asked.filter((request) => !request.startsWith("juno GET"))).toEqual([]);
    expect(openDialogs.get()).toEqual([]);
    expect(screen.queryByDisplayValue("From mina")).toBeNull();
  },
);

test("what somebody has begun waits for them after a log-out, and shows to nobody else", async () => {
  await openApp("/posts", "mina");
  await type("What's on your mind?", "From mina");
  const findBegun = async (username: string) => {
    await act(async () => openPath("/"));
    await logOut();
    await logIn(username);
    await findUser(`@${username}`);
    await act(async () => openPath("/posts"));
    return (await screen.findByLabelText("What's on your mind?")).props.value;
  };
  // Juno comes first, so the draft has to survive a whole session of somebody else before mina
  // sees it again.
  expect(await findBegun("juno")).toBe("");
  expect(await findBegun("mina")).toBe("From mina");
});

test("a sign-in that is overtaken by another one changes nothing", async () => {
  const account = service.world.byName("newcomer");
  if (account) resetLinksOf(service.world).set("code", { account, expires: Date.now() + 60_000 });
  await openApp("/login");
  // Mina's sign-in hangs from here on, while the reset link signs in the newcomer through another
  // request.
  const release = service.hold("/api/auth/login");
  await logIn("mina");
  await act(async () => openPath("/reset-password?token=code"));
  await type("New password", "four");
  await type("Confirm new password", "four");
  await press("Save password");
  await findUser("@newcomer");
  await settle(release);
  await findUser("@newcomer");
  expect(await getToken()).toBe(`demo-${account?.id}`);
  expect(openDialogs.get()).toEqual([]);
});

// Each answer has status 200 but is unusable: it is `null`, lacks user and token, has a user
// without an id, or has a token that is no string.
test.each([[null], [{}], [{ user: {}, token: "t" }], [{ user: { id: "1" }, token: {} }]])(
  "a sign-in answered with %j has failed",
  async (body) => {
    await openApp("/login");
    service.next("/api/auth/login", { status: 200, body });
    await logIn("mina");
    expect(await screen.findByText("Login failed")).toBeOnTheScreen();
    expect(await getToken()).toBeNull();
  },
);

describe("a phone's store that fails", () => {
  const never = () => new Promise<void>(() => {});
  // Runs `remove` for keys that contain `part`. Removing another key resolves at once, without
  // touching the store.
  const breakStore = (part: string, remove: () => Promise<void>) =>
    jest
      .spyOn(secureStore, "remove")
      .mockImplementation((key) => (key.includes(part) ? remove() : Promise.resolve()));

  afterEach(() => jest.restoreAllMocks());

  test.each([
    ["refuses", () => Promise.reject(new Error("Locked"))],
    ["never answers", never],
  ])("to remove the token and %s is told to whoever logs out", async (_, remove) => {
    await openApp("/", "mina");
    breakStore("token", remove);
    await logOut();
    // Waits longer than usual, because a store that never answers gives no signal and the app has
    // to give up by itself.
    expect(
      await screen.findByText("You are still signed in", {}, { timeout: 9_000 }),
    ).toBeOnTheScreen();
  });

  test("to read the token locks nobody out", async () => {
    // Set before the start, so the app can't read a stored token and shows the form that `logIn`
    // needs.
    jest.spyOn(secureStore, "get").mockRejectedValue(new Error("Could not decrypt"));
    await openApp("/", "mina");
    await logIn("juno");
    await findUser("@juno");
  });

  test("with automatic checkout keeps nobody signed in, and a sign-in ends with a reason", async () => {
    await openApp("/", "mina");
    // Keys with "checkin" hang, while the token's removal resolves. The log-out therefore gets
    // through, but the next sign-in has to end with a message instead of waiting forever.
    breakStore("checkin", never);
    await logOut();
    await screen.findByRole("button", { name: "Log in" }, { timeout: 9_000 });
    await logIn("juno");
    await screen.findByText(/^Automatic checkout is still busy/, {}, { timeout: 15_000 });
  });
});
