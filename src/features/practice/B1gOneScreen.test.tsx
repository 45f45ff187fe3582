/*
 * Runs the whole app against a demo service and follows the practice screen as a player would, by
 * labels and visible texts. The tests about targets and photos check what happens when answers
 * fail, come late or never come; the last two cover switching tournaments and the count on the
 * home card. Failures and delays are planned on the service just before the step that meets them,
 * and the requests recorded by it show what was really sent.
 */
import { onlineManager } from "@tanstack/react-query";
import { act, fireEvent, screen, userEvent } from "@testing-library/react-native";
import * as picker from "expo-image-picker";
import { router } from "expo-router";
import { Keyboard } from "react-native";
import { queryClient } from "@/api/queryClient";
import type { Account } from "../../../demo/world/accounts";
import { chartsOf, practiceEventOf } from "../../../demo/world/practiceEvent";
import { practiceMarksOf } from "../../../demo/world/practiceMarks";
import type { StepChart } from "../../../demo/world/songs/songs";
import { account, openApp, press, sent, service } from "../../../test/openApp";

jest.mock("expo-image-picker");

// The online state is shared by the tests in this file, and one of them turns it off. Left off, it
// would make later mutations wait.
afterEach(() => onlineManager.setOnline(true));

/**
 * Looked up anew at each use, because closing and opening the sheet replaces the field.
 */
const field = () => screen.getByLabelText("Target score");
/** The backdrop closes the sheet as well. */
const close = () => userEvent.press(screen.getAllByRole("button", { name: "Close" })[0] as never);

test("a typed target outlives a failure, and shows everywhere as soon as it is saved", async () => {
  await openApp("/v1a-voz", "mina");
  await press(/Doorbell Jive, Single 15/);
  // Planned for one PUT only: the save on leaving the field fails, and the later one from the Set
  // button gets through.
  service.next("PUT /api/v1a-voz/practice", { status: 503, body: { error: "Back soon" } });
  // Leaves the field, which saves.
  await userEvent.type(field(), "995");
  expect(await screen.findByText("Back soon")).toBeOnTheScreen();
  await press("OK");
  await close();
  await press(/Doorbell Jive, Single 15/);
  // The typed 995 was completed to 995000, and it is still there although the save failed and the
  // sheet was closed in between.
  expect(field()).toHaveDisplayValue("995000");

  // The board's next answer is held back, so the new target has to show from the save alone,
  // before any fresh board arrives.
  const release = service.hold("/api/v1a-voz/board");
  await press("Set");
  // The best score on this chart is 988,896, and 995,000 − 988,896 = 6,104.
  expect(await screen.findByText("6,104 to go.")).toBeOnTheScreen();
  await close();
  expect(await screen.findByText("Target 995k")).toBeOnTheScreen();
  expect(screen.getByLabelText("TARGETS, 9 of 19")).toBeOnTheScreen();
  await act(async () => release());
  // The first is the failed save and the second the one from Set; closing the sheet added no
  // third.
  expect(sent(/^PUT/).map(([, body]) => body.target_score)).toEqual([995_000, 995_000]);
});

test("a target that was typed and taken back doesn't hide one that comes from another phone", async () => {
  await openApp("/v1a-voz", "mina");
  await press(/Doorbell Jive, Single 15/);
  await fireEvent.changeText(field(), "9");
  // Back to empty, so the field holds no words of the player's own and has to follow the board
  // again.
  await fireEvent.changeText(field(), "");
  const charts = chartsOf(practiceEventOf(service.world).tournaments[0]);
  const { key = "" } = charts.find(({ title }) => title === "Doorbell Jive") ?? {};
  // Changes the world behind the service directly, so the app learns of it only by asking again.
  practiceMarksOf(service.world).of(account("mina"), key).target = 985_000;
  await act(() => queryClient.invalidateQueries());
  // 985,000 lies below the best score of 988,896, so the new target is met as soon as it arrives.
  await screen.findByText(/^Met — /);
  expect(field()).toHaveDisplayValue("985000");
});

test("on a phone, where the field keeps the focus, each target is sent once", async () => {
  // The phone tells of a lost focus only while the field is there.
  jest.spyOn(Keyboard, "dismiss").mockImplementation(() => void fireEvent(field(), "blur", {}));
  const targets = () => sent(/^PUT/).map(([, body]) => body.target_score);
  await openApp("/v1a-voz", "mina");
  await press(/Doorbell Jive, Single 15/);
  // Only half typed: the press on 990k must replace it, and no request may carry it.
  await fireEvent.changeText(field(), "97");
  await press("990k");
  expect(await screen.findByText("1,104 to go.")).toBeOnTheScreen();
  await close();
  // One request: neither the 97 nor a second 990,000 on closing.
  expect(targets()).toEqual([990_000]);

  await press(/Doorbell Jive, Single 15/);
  await fireEvent.changeText(field(), "995");
  // Nothing else saves here, so closing the sheet has to send the typed target itself.
  await close();
  expect(await screen.findByText("Target 995k")).toBeOnTheScreen();
  expect(targets()).toEqual([990_000, 995_000]);
});

/**
 * Stands in for the camera: permission is granted, and the picture is a tiny file. The casts allow
 * answers with only the fields given here.
 */
async function takePhoto() {
  jest.mocked(picker.requestCameraPermissionsAsync).mockResolvedValue({ granted: true } as never);
  jest.mocked(picker.launchCameraAsync).mockResolvedValue({
    assets: [{ uri: "file:///a.jpg", file: new File(["x"], "a.jpg", { type: "image/jpeg" }) }],
  } as never);
  await press("Add a photo");
  await press("Take a photo");
}

test("a photo is taken, shown and deleted", async () => {
  await openApp("/v1a-voz", "mina");
  await press(/Doorbell Jive, Single 15/);
  await takePhoto();
  expect(await screen.findByText("1/6")).toBeOnTheScreen();
  await press(/^Open photo from/);
  await press("Delete");
  // The question brings a second button of the same name, and that one confirms. If only one is
  // found, confirm is undefined and the text is pressed instead.
  const [, confirm] = await screen.findAllByRole("button", { name: "Delete" });
  await userEvent.press(confirm ?? screen.getByText("Delete"));
  expect(await screen.findByText("0/6")).toBeOnTheScreen();
});

test("a photo that was never sent isn't taken for the one before, whose answer was lost", async () => {
  await openApp("/v1a-voz", "mina");
  await press(/Doorbell Jive, Single 15/);
  // With this status the app can't know whether the photo was kept, hence the doubtful photo
  // further down.
  service.next("POST /api/v1a-voz/photos", { status: 504 });
  await takePhoto();
  await press("OK");
  // Another one would take its place.
  expect(screen.queryByRole("button", { name: "Add a photo" })).toBeNull();
  await press("Photo that may have been added");
  await press("Discard");
  // Offline, the upload is paused before any request goes out, so the second photo surely never
  // reaches the service.
  await act(async () => onlineManager.setOnline(false));
  await takePhoto();
  expect(await screen.findByText("Uploading…")).toBeOnTheScreen();
  // The app is closed.
  await act(async () => queryClient.getMutationCache().clear());
  // Its upload is gone with the cache. It must read as not added, unlike the first photo, which
  // may have been.
  expect(await screen.findByText("Not added")).toBeOnTheScreen();
});

test("a tournament that can't be loaded leaves the way back", async () => {
  await openApp("/v1a-voz", "mina");
  await screen.findByText("Qualifiers");
  // One failure could be hidden by a retry, so several are planned in a row. The waits between
  // tries are the reason for the longer timeout below.
  for (let i = 0; i < 3; i++) service.next("/api/v1a-voz/board", { status: 500 });
  await press("Female", "tab");
  expect(await screen.findByText("Planned failure 500", {}, { timeout: 5000 })).toBeOnTheScreen();
  await press("Male", "tab");
  expect(await screen.findByText("Qualifiers")).toBeOnTheScreen();
});

test("the home card counts a play that only the board has seen", async () => {
  const { world } = service;
  const player = world.byName("mina") as Account;
  // A chart without a best score yet, so that one play raises the count by exactly one, from 54 to
  // 55.
  const unplayed = chartsOf(practiceEventOf(world).tournaments[0]).find(
    ({ chart }) => chart && !world.plays.bests(player.id).has(chart.id),
  );
  await openApp("/", "mina");
  expect(await screen.findByLabelText("54 of 89 songs played")).toBeOnTheScreen();
  // Added after the home card has loaded, so the card still stands at 54 when the board is opened.
  world.plays.add(player, { chart: unplayed?.chart as StepChart, score: 976_543 });
  await press(/^TOURNAMENT PRACTICE/);
  expect(await screen.findByLabelText("PLAYED, 55 of 89")).toBeOnTheScreen();
  await act(async () => router.back());
  expect(await screen.findByLabelText("55 of 89 songs played")).toBeOnTheScreen();
});
