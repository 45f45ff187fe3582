/*
 * Tests the strip and the viewer together, as a player uses them, against a demo service that runs
 * within the test. `Inbox` joins the two the way a screen would. Most tests hold back or replace
 * one answer of the service, act while it is missing and then check what is shown or which
 * requests were sent. Time is faked, so stories run on only when `pass` moves the clock.
 */
import { focusManager } from "@tanstack/react-query";
import { act, screen, userEvent, waitFor } from "@testing-library/react-native";
import { launchImageLibraryAsync, requestMediaLibraryPermissionsAsync } from "expo-image-picker";
import { useState } from "react";
import type { Account } from "../../../../demo/world/accounts";
import { type StoredStory, storiesOf } from "../../../../demo/world/messages/stories";
import { press, sent, service } from "../../../../test/openApp";
import { renderFor } from "../../../../test/renderFor";
import { StoriesStrip } from "./StoriesStrip";
import { StoryViewer } from "./StoryViewer";

jest.mock("expo-image-picker");
/**
 * Jest lifts the mock below above the imports and lets it refer to outer variables only if their
 * names begin with "mock". It is read at each call, so a test can change it midway.
 */
let mockFocused = true;
jest.mock("expo-router", () => ({
  ...jest.requireActual("expo-router"),
  useIsFocused: () => mockFocused,
}));

/**
 * Keeps whose stories are open and the order in which players follow each other. Without an owner
 * the viewer is closed.
 */
function Inbox() {
  const [owner, setOwner] = useState<string>();
  const [owners, setOwners] = useState<string[]>([]);
  return (
    <>
      <StoriesStrip
        onPickStory={(id, ids) => {
          setOwner(id);
          setOwners(ids);
        }}
      />
      <StoryViewer
        userId={owner}
        userIds={owners}
        onChangeUser={setOwner}
        onClose={() => setOwner(undefined)}
      />
    </>
  );
}

/**
 * Moves the clock and lets promises settle between timers, all within `act`, so that requests
 * started by a timer are answered and drawn before the test goes on.
 */
const pass = (ms: number) => act(async () => jest.advanceTimersByTimeAsync(ms));
const idOf = (name: string) => service.world.byName(name)?.id;
/** Whose stories have been marked as seen, in order. */
const seen = () => sent(/\/view$/).map(([line]) => line.split("/")[4]);

beforeEach(() => {
  jest.useFakeTimers();
  mockFocused = true;
});
// The focus manager is shared by all tests in this file. `undefined` hands it back to the
// platform's own state, even if a test failed while it was set to false.
afterEach(() => {
  focusManager.setFocused(undefined);
  jest.useRealTimers();
});

test("stories follow each other, and each is seen under its own owner", async () => {
  await renderFor("mina", <Inbox />);
  const saffron = idOf("Saffron");
  // Held before the viewer opens, because the next player's stories are requested ahead of time.
  const release = service.hold(`/api/messages/highlights/${saffron}/story`);
  await press(/^kwon_ji, new story/);
  await screen.findByText("비 그친 골목길");
  expect(seen()).toEqual([idOf("kwon_ji")]);
  // Long enough for a story to run out, so the viewer now wants Saffron's. Nothing may be marked
  // as seen until they have arrived.
  await pass(6_000);
  // Saffron's stories are still on their way.
  expect(seen()).toEqual([idOf("kwon_ji")]);
  await act(async () => release());
  await screen.findByText(/Walked to the arcade/);
  expect(seen()).toEqual([idOf("kwon_ji"), saffron]);
  // Saffron has a second story, so her id is expected twice: each story is marked, not each owner.
  await pass(6_000);
  await screen.findByText("Crossovers, and when to avoid them");
  expect(seen()).toEqual([idOf("kwon_ji"), saffron, saffron]);
  // The next player's have been loaded ahead.
  expect(sent(/^GET .*\/story$/)).toHaveLength(3);
});

test("a story holds still while something lies over it or nobody looks", async () => {
  const { show } = await renderFor("mina", <Inbox />);
  await press(/^Saffron, new story/);
  await screen.findByText(/Walked to the arcade/);
  // Opens the comments over the story. Thirty seconds would be enough for several stories to pass.
  await press(/^Comment,/);
  await pass(30_000);
  expect(screen.getByText(/Walked to the arcade/)).toBeOnTheScreen();
  // The viewer and the sheet both have a "Close" button. The sheet's comes last in the tree.
  await userEvent.press(screen.getAllByRole("button", { name: "Close" }).at(-1) as never);
  await pass(5_000);
  expect(screen.getByText(/Walked to the arcade/)).toBeOnTheScreen();
  // Stands for the app going to the background, unlike `mockFocused` below, which stands for
  // another screen lying on top.
  await act(async () => focusManager.setFocused(false));
  await pass(30_000);
  expect(screen.getByText(/Walked to the arcade/)).toBeOnTheScreen();
  await act(async () => focusManager.setFocused(true));
  expect(seen()).toHaveLength(2);

  // Changing a plain variable renders nothing, so `show` has to render again before the hook
  // returns the new value.
  mockFocused = false;
  await show(<Inbox />);
  await pass(30_000);
  // On a screen without focus the viewer is gone altogether, not just paused. `Inbox` keeps its
  // state, so the same story is back once the focus returns.
  expect(screen.queryByText(/Walked to the arcade/)).toBeNull();
  expect(seen()).toHaveLength(2);
  mockFocused = true;
  await show(<Inbox />);
  expect(await screen.findByText(/Walked to the arcade/)).toBeOnTheScreen();
});

test("counts that were asked for before a pump don't undo it", async () => {
  await renderFor("mina", <Inbox />);
  const old = { status: 200, body: { engagement: { pump_count: 0 } } };
  // This answer is asked for before the pump but arrives after it, and it claims 0 pumps.
  const release = service.hold(`GET /api/messages/highlights/${idOf("luna-steps")}/story/`, old);
  await press(/^luna-steps, new story/);
  const before = await screen.findByRole("button", { name: /^Pumps, \d+/ });
  // Read from the label instead of being fixed here: "Pumps, 4" gives 4, and after the press 5 is
  // expected.
  const count = Number(/\d+/.exec(before.props.accessibilityLabel)?.[0]);
  await press(/^Pumps/);
  await screen.findByRole("button", { name: `Pumps, ${count + 1}` });
  // If the late answer were taken over, the label would fall back to "Pumps, 0".
  await act(async () => release());
  await pass(100);
  expect(screen.getByRole("button", { name: `Pumps, ${count + 1}` })).toBeOnTheScreen();
});

test("what players post, archive and delete is so the next time they open their stories", async () => {
  jest.mocked(requestMediaLibraryPermissionsAsync).mockResolvedValue({ granted: true } as never);
  const file = new File(["pixels"], "", { type: "image/jpeg" });
  const assets = [{ uri: "blob:1", file }];
  // Answers every call, so "Change" further down gets the same picture again.
  jest.mocked(launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets } as never);

  await renderFor("mina", <Inbox />);
  await press(/^Your story/);
  await screen.findByText(/New soles/);
  await press("Story options");
  await press("Archive story");
  // Once the first story is archived, the viewer moves on to the one that is left.
  await screen.findByText("Finally!!");

  await press("Close");
  await press("Add a photo or status");
  await press("Choose");
  await userEvent.type(screen.getByPlaceholderText("Caption"), "Look at this");
  const request = "POST /api/messages/highlights/story";
  // Applies to the next matching request only. Two failures are set up in turn, and the third
  // attempt gets through.
  service.next(request, { status: 413, body: { error: "Too big" } });
  await press("Add to story");
  expect(await screen.findByText("Too big")).toBeOnTheScreen();
  // Picking another picture doesn't take the message away; only the next attempt replaces it.
  await press("Change");
  expect(screen.getByText("Too big")).toBeOnTheScreen();
  service.next(request, { status: 500, body: { error: "Full" } });
  await press("Add to story");
  expect(await screen.findByText("Full")).toBeOnTheScreen();
  await press("Add to story");
  await waitFor(() => expect(screen.queryByText("Photo story")).toBeNull());

  await press(/^Your story/);
  // The caption was typed once, before both failures, so finding it here shows that it survived
  // them. The new story comes after the older one.
  for (const caption of ["Finally!!", "Look at this"]) {
    await screen.findByText(caption);
    await press("Story options");
    await press("Delete story");
    await press("Delete");
  }
  // The name has to match as a whole: with any story left it would read "Your story, new story" or
  // "Your story, seen".
  expect(await screen.findByRole("button", { name: "Your story" })).toBeOnTheScreen();
  expect(screen.queryByRole("button", { name: "Next story" })).toBeNull();
});

test("a status note stands in the strip, and what was typed after the press isn't lost", async () => {
  await renderFor("mina", <Inbox />);
  await press("Set status");
  // A function, so that the field is looked up afresh each time; the sheet closes and opens in
  // between.
  const field = () => screen.getByPlaceholderText("What are you up to?");
  await userEvent.type(field(), "At the arcade");
  const release = service.hold("POST /api/messages/highlights/note");
  await press("Save note");
  // Typed while the save is still under way. The bubble must show what was sent, and the field
  // must keep the longer text.
  await userEvent.type(field(), " till nine");
  await act(async () => release());
  await press("Your status: At the arcade");
  expect(field()).toHaveDisplayValue("At the arcade till nine");
  await press("Clear");
  await waitFor(() => expect(field()).toHaveDisplayValue(""));
});

test("a comment that can't be sent waits with its story, and one that was sent counts", async () => {
  await renderFor("mina", <Inbox />);
  await press(/^holly_golightfoot, new story/);
  const counted = await screen.findByRole("button", { name: /^Comment, \d+/ });
  const count = Number(/\d+/.exec(counted.props.accessibilityLabel)?.[0]);
  const field = () => screen.getByLabelText("Comment on holly_golightfoot");
  await press(/^Comment,/);
  await userEvent.type(field(), "Those scores!");
  service.next("POST /api/messages/highlights", { status: 503, body: { error: "Back soon" } });
  await press("Send");
  expect(await screen.findByText("Back soon")).toBeOnTheScreen();
  // Closes the sheet only, not the viewer. The draft has to be there when the sheet opens again.
  await userEvent.press(screen.getAllByRole("button", { name: "Close" }).at(-1) as never);
  await press(/^Comment,/);
  expect(field()).toHaveDisplayValue("Those scores!");
  await press("Send");
  expect(await screen.findByText("Those scores!")).toBeOnTheScreen();
  await waitFor(() => expect(field()).toHaveDisplayValue(""));
  // Two attempts but only one more comment: the failed one must not count.
  expect(screen.getByRole("button", { name: `Comment, ${count + 1}` })).toBeOnTheScreen();
});

test("a story that its owner deletes meanwhile says so, and goes from the strip", async () => {
  await renderFor("mina", <Inbox />);
  await press(/^luna-steps, new story/);
  await press(/^Comment,/);
  await userEvent.type(screen.getByLabelText("Comment on luna-steps"), "Which song?");
  const stories = storiesOf(service.world);
  const [story] = stories.of(service.world.byName("luna-steps") as Account);
  // Removed directly in the service's world, so the app still believes in the story when it sends
  // the comment.
  stories.remove(story as StoredStory);
  await press("Send");
  expect(await screen.findByText("This story is gone")).toBeOnTheScreen();
  await userEvent.press(screen.getAllByRole("button", { name: "Close" }).at(-1) as never);
  await waitFor(() => expect(screen.queryByRole("button", { name: "Next story" })).toBeNull());
  // The comma matters: a circle's label has one only if there are stories, so this rules out a
  // ring that still tells of them.
  expect(screen.queryByRole("button", { name: /^luna-steps, / })).toBeNull();
});

test("a status note waits until the guidelines have been agreed to, and is sent once", async () => {
  await renderFor("juno", <Inbox />);
  await press("Set status");
  await userEvent.type(screen.getByPlaceholderText("What are you up to?"), "Warming up");
  await press("Save note");
  // The press on "Save note" has only brought up the question so far. Agreeing then sends the note
  // without a second press.
  expect(sent(/note$/)).toEqual([]);
  await press("I agree to the Community Guidelines");
  await screen.findByRole("button", { name: "Your status: Warming up" });
  expect(sent(/note$/)).toHaveLength(1);
});
