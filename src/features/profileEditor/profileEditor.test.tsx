/*
 * Runs the profile editor inside the whole app against a demo service, and checks both what the
 * player sees and which bodies are sent. `service.next` sets the answer to a coming request, and
 * `service.hold` keeps one back until the function it returns is called, which gives a test time
 * to type or leave during a save. Such answers have to be set up before the press that causes the
 * request.
 */
import { act, fireEvent, screen, userEvent, waitFor } from "@testing-library/react-native";
import { launchImageLibraryAsync, requestMediaLibraryPermissionsAsync } from "expo-image-picker";
import type { User } from "@/api/records/account";
import { links } from "@/shell/links";
import { goBack, openPath } from "@/shell/openPath";
import { createAsk } from "../../../demo/ask";
import { openApp, press, sent, service } from "../../../test/openApp";

jest.mock("expo-image-picker");

/**
 * Asks the service itself, past the app, to learn what it has stored.
 */
const ask = createAsk(service);
/**
 * The bodies of the profile saves so far, in the order they were sent.
 */
const saves = () => sent(/^PUT .*auth.me/).map(([, body]) => body);
/**
 * This field stands for the open editor: its absence shows that a save has closed the page.
 */
const bio = () => screen.findByLabelText("Bio");

/**
 * Resolves once the form is there, so that a test can go on at once. The app has to be running
 * already.
 */
async function edit() {
  await act(async () => openPath(links.editProfile()));
  return bio();
}

/**
 * Starts on the player's own profile, so there is a page to return to from the editor.
 */
async function openEditor() {
  await openApp("/profile/@mina", "mina");
  await edit();
}

/**
 * Replaces the whole text, whereas `userEvent.type` adds to what is there.
 */
const write = async (text: string) => fireEvent.changeText(await bio(), text);

/**
 * The file from `willPick` as a data address. Both have to hold the same text, or the bodies won't
 * match.
 */
const photo = `data:image/png;base64,${btoa("pixels")}`;

/** The player has it on their phone. */
function willPick() {
  // The casts let the mocks answer with just a part of the real results.
  jest.mocked(requestMediaLibraryPermissionsAsync).mockResolvedValue({ granted: true } as never);
  const file = new File(["pixels"], "me.png", { type: "image/png" });
  const assets = [{ uri: "blob:1", file }];
  jest.mocked(launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets } as never);
}

test("a failed save keeps the form, and the next one is seen wherever the player is shown", async () => {
  await openEditor();
  // Nothing has been edited yet, so there is nothing to save.
  expect(screen.getByRole("button", { name: "Save" })).toBeDisabled();
  await write("Left foot first.");
  await userEvent.type(screen.getByLabelText("City"), "!");
  // `parseFloat` would stop at the comma and give 172. As 172.5 is expected below, the comma has
  // to become a point before that.
  await fireEvent.changeText(screen.getByLabelText("Height (cm)"), "172,5");
  service.next("PUT /api/auth/me", { status: 409, body: { error: "Not today" } });
  await press("Save");
  expect(await screen.findByText("Not today")).toBeOnTheScreen();
  expect(await bio()).toHaveDisplayValue("Left foot first.");

  const answer = service.hold("PUT /api/auth/me");
  // Reading the user anew fails, and still the save counts.
  service.next("GET /api/auth/me", { status: 500 });
  // The answer is held back, so the second press falls into the running save and mustn't start
  // another.
  await press("Save");
  await press("Save");
  await act(async () => answer());
  expect(await screen.findByText("Left foot first.")).toBeOnTheScreen();
  expect(screen.queryByLabelText("Bio")).not.toBeOnTheScreen();
  const changes = {
    description: "Left foot first.",
    location_city: "Busan!",
    height_cm: 172.5,
  };
  // One body from the refused save and one from the repeated one. A third would mean that the
  // double press got through.
  expect(saves()).toEqual([changes, changes]);

  // Opened anew, the form starts from what was saved and has no changes.
  expect(await edit()).toHaveDisplayValue("Left foot first.");
  expect(screen.getByRole("button", { name: "Save" })).toBeDisabled();
});

test("an address that is typed back after a lost answer is sent, as another one may be stored", async () => {
  await openEditor();
  const field = screen.getByLabelText("Email");
  const { value } = field.props;
  await fireEvent.changeText(field, "new@mail.example");
  // With `afterwards` the service stores the change and still answers with a failure.
  service.next("PUT /api/auth/me", { status: 504, afterwards: true });
  // The reads that could tell whether the save arrived fail as well, so the app can't settle the
  // matter and has to say so.
  for (const _ of [1, 2, 3]) service.next("GET /api/auth/me", { status: 504 });
  await press("Save");
  await screen.findByText(/^No answer came/);
  // The form now equals the record that the app knows, so a comparison alone would find nothing to
  // send. The service holds the new address, though, and the old one has to go out.
  await fireEvent.changeText(field, value);
  await press("Save");
  await waitFor(() => expect(saves()).toEqual([{ email: "new@mail.example" }, { email: value }]));
});

test("whoever leaves during a save stays where they are, and is told of its failure there", async () => {
  await openEditor();
  await write("Slow");
  // Held back, so that the player is on another page by the time the save fails.
  const fail = service.hold("PUT /api/auth/me", { status: 500, body: { error: "Too slow" } });
  await press("Save");
  await act(async () => goBack());
  await act(async () => openPath(links.profile({ name: "okonkwo" })));
  await act(async () => fail());
  expect(await screen.findByText("Too slow")).toBeOnTheScreen();
  await press("OK");
  // This button belongs to the other player's profile, so the failure hasn't led back to the
  // editor.
  expect(screen.getByRole("button", { name: "Follow" })).toBeOnTheScreen();

  // The text is still there, to be saved again.
  expect(await edit()).toHaveDisplayValue("Slow");
  // This time the save succeeds after the player has left, and it mustn't lead them away either.
  const answer = service.hold("PUT /api/auth/me");
  await press("Save");
  await act(async () => openPath(links.profile({ name: "santi" })));
  await act(async () => answer());
  expect((await screen.findAllByText(/@santi/)).length).toBeGreaterThan(0);
});

test("what is typed during a save keeps the page open, and is all that is left to save", async () => {
  willPick();
  await openEditor();
  await press("Upload a photo instead");
  // The photo reaches the form some time after the press, and Save is enabled once it has.
  await waitFor(() => expect(screen.getByRole("button", { name: "Save" })).toBeEnabled());
  const answer = service.hold("PUT /api/auth/me");
  await press("Save");
  // Typed after the body was sent, so it can't be part of the first save.
  await write("One, two");
  await act(async () => answer());
  // The photo is stored, but the bio still differs, which keeps the page open and Save enabled.
  await waitFor(() => expect(screen.getByRole("button", { name: "Save" })).toBeEnabled());
  expect(await bio()).toHaveDisplayValue("One, two");
  await press("Save");
  await waitFor(() => expect(saves()).toHaveLength(2));
  // The second body holds the bio alone; the photo isn't sent twice.
  expect(saves()).toEqual([{ avatar: photo }, { description: "One, two" }]);
});

test("whoever leaves isn't asked, and finds their changes until they discard them", async () => {
  await openEditor();
  await write("Never mind");
  await act(async () => goBack());
  expect(await edit()).toHaveDisplayValue("Never mind");
  // The first press asks, and the second one confirms.
  await press("Discard them");
  await press("Discard");
  expect(await bio()).not.toHaveDisplayValue("Never mind");
});

test("a photo is kept by the service, although no answer came, and a sprite takes its place", async () => {
  willPick();
  await openApp("/profile/@mina", "mina");
  // The report has to be loaded before the save, so that the second request counted below is the
  // one the save caused.
  expect(await screen.findByText("SCOUTING REPORT")).toBeOnTheScreen();
  await edit();
  await press("Upload a photo instead");
  await waitFor(() => expect(screen.getByRole("button", { name: "Save" })).toBeEnabled());
  // The photo is stored despite this answer. Reading the user anew shows another avatar than
  // before, and that counts as saved.
  service.next("PUT /api/auth/me", { status: 502, afterwards: true });
  await press("Save");
  await waitFor(() => expect(screen.queryByLabelText("Bio")).not.toBeOnTheScreen());
  // The report shows the picture, too.
  await waitFor(() => expect(sent(/^GET .*scouting-card/)).toHaveLength(2));
  expect(saves()).toEqual([{ avatar: photo }]);
  // The service keeps the photo under an address of its own, not as the data that was sent.
  const me = await ask<User>("/api/auth/me", "mina");
  expect(me.answer.avatar).toMatch(/^\/api\/files\//);

  await edit();
  await press("Change avatar");
  await userEvent.type(await screen.findByPlaceholderText("Search sprites…"), "dojo cat");
  await press("Use Dojo Cat sprite");
  expect(await screen.findByText("Pixel hero selected")).toBeOnTheScreen();
  await press(/Hero backdrop/);
  await press("No backdrop — plain profile");
  expect(await screen.findByText("NO BACKDROP")).toBeOnTheScreen();
  await press("Save");
  await waitFor(() => expect(saves()).toHaveLength(2));
  // Both choices go out in one save, and the sprite is sent as its address.
  expect(saves()[1]).toEqual({
    avatar: "/revaru-assets/sprites/hero-dojo-cat.png",
    profile_hero: "",
  });
});

test("a cleared figure, which can't be sent, is back for whoever comes back", async () => {
  await openEditor();
  // Looked up at each use, since the editor is closed and opened again in between.
  const height = () => screen.findByLabelText("Height (cm)");
  await userEvent.clear(await height());
  // An empty figure yields no number, so it leaves nothing to send.
  expect(screen.getByRole("button", { name: "Save" })).toBeDisabled();
  await act(async () => goBack());
  await edit();
  expect(await height()).toHaveDisplayValue("168");
  expect(screen.queryByText("Unsaved changes from earlier.")).toBeNull();
});
