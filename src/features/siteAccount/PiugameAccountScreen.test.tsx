/*
 * Drives the account screen through the whole app against a demo service, as the players "mina"
 * and "newcomer". Tests queue an answer with service.next or keep one back with service.hold,
 * which returns the function that releases it. That makes the order of overlapping requests
 * certain. What was sent is then checked through sent, and what the player sees through screen.
 */
import { act, screen, userEvent, waitFor } from "@testing-library/react-native";
import { router } from "expo-router";
import { pace } from "../../../demo/world/pace";
import { openApp, press, sent, service } from "../../../test/openApp";

beforeEach(() => {
  pace.factor = 0;
});

/**
 * Replaces the field's text and submits it from the keyboard, so no search button is pressed.
 */
const type = async (field: string, text: string) => {
  const input = await screen.findByLabelText(field);
  await userEvent.clear(input);
  await userEvent.type(input, text, { submitEditing: true });
};

test("a title is changed after a question, and a refusal leaves it", async () => {
  await openApp("/piugame-account?tab=titles", "mina");
  expect(await screen.findByText("45 of 118 titles earned")).toBeOnTheScreen();
  await userEvent.paste(screen.getByLabelText("Search titles or requirements"), "advanced lv.3");
  const path = "POST /api/piugame-account/titles/select";
  // Only the first attempt gets this failure; the same two presses further down reach the demo
  // service and succeed.
  service.next(path, { status: 500, body: {} });
  await press("Use Advanced LV.3");
  await press("Use title");
  expect(await screen.findByText("Request failed (500)")).toBeOnTheScreen();
  expect(screen.getByText("Expert LV.4")).toBeOnTheScreen();
  await press("Use Advanced LV.3");
  await press("Use title");
  expect(await screen.findByText("PIUGAME now shows Advanced LV.3.")).toBeOnTheScreen();
  expect(screen.queryByText("Expert LV.4")).toBeNull();
  expect(screen.getByText("IN USE")).toBeOnTheScreen();
  // For the menu.
  await waitFor(() => expect(sent(/^GET .*auth.me$/)).toHaveLength(2));
});

test("a change that fails after its tab was left and opened again says so there", async () => {
  await openApp("/piugame-account?tab=avatar", "mina");
  // Held before the press, so the change is still running while the tabs are switched.
  const release = service.hold("POST /api/piugame-account/avatars/select", {
    status: 502,
    body: { error: "PIUGame is asleep" },
  });
  await press("Sunny Pilot");
  await press("Use avatar");
  // The screen renders only the selected tab, so this unmounts the avatar tab. Its notice has to
  // outlive the component to be seen after the return.
  await press("Titles", "tab");
  await press("Avatar", "tab");
  await act(async () => release());
  expect(await screen.findByText("PIUGame is asleep")).toBeOnTheScreen();
  expect(screen.getByLabelText("First Day, in use")).toBeOnTheScreen();
});

test("a new avatar also shows at the player's game id", async () => {
  // The account screen is opened first and stays below the pushed one. The second game-ids request
  // shows that the change made its data stale.
  await openApp("/account", "mina");
  await screen.findByText("TRACKING");
  await act(async () => router.push("/piugame-account?tab=avatar"));
  await press("Sunny Pilot");
  await press("Use avatar");
  await screen.findByText("PIUGAME now shows Sunny Pilot.");
  await act(async () => router.back());
  await waitFor(() => expect(sent(/game-ids/)).toHaveLength(2));
});

test("a refresh that began before a change doesn't undo it", async () => {
  await openApp("/piugame-account?tab=avatar", "mina");
  await screen.findByText("64 avatars available");
  // Fetched before the change, this answer still has the former avatar in use. Held back below, it
  // plays the part of a refresh that arrives too late.
  const old = await service.app.request("/api/piugame-account/avatars", {
    headers: { authorization: `Bearer demo-${service.world.byName("mina")?.id}` },
  });
  const release = service.hold("GET /api/piugame-account/avatars", {
    status: 200,
    body: await old.json(),
  });
  await press("Refresh from PIUGAME");
  await press("Sunny Pilot");
  await press("Use avatar");
  await screen.findByText("PIUGAME now shows Sunny Pilot.");
  // Proves that the refresh is still running after the change is done, without which the release
  // below would test nothing.
  expect(screen.getByText("Signing in…")).toBeOnTheScreen();
  await act(async () => release());
  // The button gets this text back once refreshing ends, so the late answer has been dealt with by
  // then.
  await screen.findByText("Refresh from PIUGAME");
  expect(screen.getByLabelText("Sunny Pilot, in use")).toBeOnTheScreen();
});

test("of overlapping searches the later one wins, and its player becomes the rival", async () => {
  await openApp("/piugame-account?tab=rival", "mina");
  const field = "Game ID — DANCER, or DANCER #1234";
  await screen.findByText("YOUR RIVAL");
  // Catches the search for "dax", whose answer is released only after OTTERLY is on the screen.
  const release = service.hold("POST /api/piugame-account/rival/search");
  await type(field, "dax");
  await type(field, "x");
  await type(field, " otterly ");
  await screen.findByText(/^OTTERLY/);
  await act(async () => release());
  await waitFor(() => expect(screen.queryByText(/^DAX/)).toBeNull());
  // The single letter "x" was never sent, and the spaces around "otterly" were trimmed.
  expect(sent(/search/).map(([, body]) => body.game_id)).toEqual(["dax", "otterly"]);

  const register = service.hold("POST /api/piugame-account/rival/register");
  await press(/^OTTERLY|Set rival/);
  expect(await screen.findByText(/This replaces JUNO/)).toBeOnTheScreen();
  // The last button of that name is the one that confirms the question.
  await userEvent.press(screen.getAllByRole("button", { name: "Set rival" }).at(-1) as never);
  // Typed while the registration is held: " otterly " becomes " otterly 2", and success must not
  // clear what was typed meanwhile.
  await userEvent.type(screen.getByLabelText(field), "2");
  await act(async () => register());
  expect(await screen.findByText("OTTERLY is now your PIUGAME rival.")).toBeOnTheScreen();
  expect(screen.getByLabelText(field)).toHaveProp("value", " otterly 2");
  await press(/^Rival feature/);
  await press("Disable");
  expect(await screen.findByText(/^No rival registered/)).toBeOnTheScreen();
});

test("an unknown tab opens the titles, and odd records take no more than their row", async () => {
  // A record without a name, a bare number and a sound record: only the sound one is in use, and
  // the number must not break the list.
  service.next("/api/piugame-account/avatars", {
    status: 200,
    body: { avatars: [{ no: 7, in_use: 0 }, 5, { name: "Fine face", in_use: 1 }] },
  });
  service.next("/api/piugame-account/titles", {
    status: 200,
    body: { titles: [null, { name: {}, progress: 3 }, { name: "Fine", owned: 1 }], total: "2" },
  });
  // The tab's value is "avatar", so "avatars" matches none and the titles open.
  await openApp("/piugame-account?tab=avatars", "mina");
  expect(await screen.findByText("Fine")).toBeOnTheScreen();
  expect(screen.getByText("None set")).toBeOnTheScreen();
  await press("Avatar", "tab");
  expect(await screen.findByLabelText("Fine face, in use")).toBeOnTheScreen();
  // This is avatar 7, which has no name: its cell is labelled "Avatar" and the question says "this
  // avatar".
  await press("Avatar");
  expect(await screen.findByText("Use this avatar?")).toBeOnTheScreen();
});

test("players without a linked account are told to link one", async () => {
  await openApp("/piugame-account", "newcomer");
  expect(
    await screen.findByText("Link your PIUGame account first", {}, { timeout: 5_000 }),
  ).toBeOnTheScreen();
  expect(screen.getByText("Try again")).toBeOnTheScreen();
});
