/*
 * Plays the song of the week through the opened app: picking, editing, clashes with a second
 * phone, comments and the change of week. `ask` goes to the service directly, either as that
 * second phone or to see what was really stored, while `sent` finds the requests made.
 * `service.next` plans a single answer, and `service.hold` keeps answers back until the function
 * it returns is called. Both have to be set up before the press that causes the request, or the
 * request would be answered in the ordinary way.
 */
import { act, screen, userEvent, waitFor } from "@testing-library/react-native";
import { queryClient } from "@/api/queryClient";
import type { Comment } from "@/api/records/moderation";
import type { SongOfWeekPick } from "@/api/records/songOfWeek";
import { createAsk } from "../../../../demo/ask";
import { songOfWeekOf } from "../../../../demo/world/songs/songOfWeek";
import { account, openApp, press, sent, service } from "../../../../test/openApp";

const ask = createAsk(service);
const own = "/api/social/song-of-week/me";
const saves = () => sent(/^PUT .*song-of-week\/me/);
const ownPick = async (username: string) =>
  (await ask<SongOfWeekPick | null>(own, username)).answer;
const idOfMinas = async () => String((await ownPick("mina"))?.id);

const captionField = () => screen.findByLabelText("Caption (optional)");

test("a player picks a chart out of the catalogue, and two presses save once", async () => {
  await openApp("/", "newcomer");
  await press(/^Pick yours/);
  await userEvent.type(await screen.findByLabelText("Search by title or artist"), "paper lantern");
  await press("Paper Lantern, Single 18");
  await userEvent.type(await captionField(), " Again! ");
  // Holding the answer keeps the first save under way while the second press arrives. Otherwise
  // the first could be finished by then, and the test would say nothing about presses that
  // overlap.
  const release = service.hold(`PUT ${own}`);
  await press("Save pick");
  await press("Save pick");
  await act(async () => release());
  await press(/^Edit your pick/);
  expect(await captionField()).toHaveDisplayValue("Again!");
  expect(saves()).toHaveLength(1);
  // The blanks typed around the caption are gone from the request as well, since the form is
  // trimmed before it is sent.
  expect(saves()[0]?.[1]).toMatchObject({ caption: "Again!", is_challenge: false });
  expect((await ownPick("newcomer"))?.song_title_snapshot).toBe("Paper Lantern");
});

// The first press after the other phone's save only tells of the change, the second one saves. A
// caption left empty takes over the other phone's text, while a typed one wins. The chart was
// chosen on this phone, so Paper Lantern stays in both cases.
test.each(["", "Mine"])(
  "another phone's first pick is told once, captioned %j",
  async (caption) => {
    await openApp("/", "newcomer");
    await press(/^Pick yours/);
    await userEvent.type(
      await screen.findByLabelText("Search by title or artist"),
      "paper lantern",
    );
    await press("Paper Lantern, Single 18");
    if (caption) await userEvent.type(await captionField(), caption);
    await ask(own, "newcomer", "PUT", { chart_id: 5, caption: "From another phone" });
    await press("Save pick");
    expect(await screen.findByText(/^The same has been changed/)).toBeOnTheScreen();
    // Either label will do, because by now the form may know of the pick that the other phone
    // made.
    await press(/^(Save|Update) pick/);
    await press(/^Edit your pick/);
    expect(await captionField()).toHaveDisplayValue(caption || "From another phone");
    expect((await ownPick("newcomer"))?.song_title_snapshot).toBe("Paper Lantern");
  },
);

test("an edit of last week's pick doesn't end in another phone's new one", async () => {
  const { all } = songOfWeekOf(service.world);
  // Takes mina's current pick out of the service's list. She then has none for this week, which is
  // what lets her edit the older one at the end of the list.
  all.splice(
    all.findIndex(({ owner }) => owner === account("mina")),
    1,
  );
  await openApp(`/song-of-the-week/${all.at(-1)?.id}`, "mina");
  await press("Edit pick");
  await userEvent.press(await screen.findByRole("checkbox"));
  // The other phone picks chart 5 for this week. The open form still has the older chart, so
  // saving it would replace a pick the player hasn't seen here.
  await ask(own, "mina", "PUT", { chart_id: 5 });
  // Of the reads, only that of the save itself is answered.
  service.next(`GET ${own}`, {});
  service.hold(`GET ${own}`);
  await press("Update pick");
  expect(await screen.findByText(/^You have picked this song meanwhile/)).toBeOnTheScreen();
  const pick = await ownPick("mina");
  // The ticked checkbox must not have reached the new pick, so the challenge is still off.
  expect(pick).toMatchObject({ chart_id: 5, is_challenge: false });
  // With further reads held back, the new title can only come from the record that the refused
  // save put into the cache.
  expect(screen.getByText(String(pick?.song_title_snapshot))).toBeOnTheScreen();
});

test("no empty form while the own pick is unknown", async () => {
  // The query for the own pick doesn't retry, so each planned failure ends a read of its own. Mina
  // does have a pick, and an empty form here could replace it, so the form offers to try again
  // until a read succeeds.
  service.next(own, { status: 500 });
  service.next(own, { status: 500 });
  await openApp("/", "mina");
  await press(/^Pick yours/);
  await press("Try again");
  expect(await screen.findByRole("button", { name: "Update pick" })).toBeOnTheScreen();
});

test("a new record doesn't change what the player has begun, and a failed save keeps it", async () => {
  await openApp("/", "mina");
  await press(/^Edit your pick/);
  await press("Change the chart");
  await userEvent.type(await screen.findByLabelText("Search by title or artist"), "neon tide");
  await press("Neon Tide, Single 21");
  await userEvent.clear(await captionField());
  await userEvent.type(await captionField(), "Mine");
  await ask(own, "mina", "PUT", { chart_id: 5, caption: "From another phone" });
  // Makes the app read the other phone's record while the form is open. The chart and caption
  // chosen here have to survive that.
  await act(() => queryClient.invalidateQueries());
  await press("Update pick");
  expect(await screen.findByText(/^The same has been changed/)).toBeOnTheScreen();
  // The failure is held back until the form is closed, to show that the message still appears and
  // that the entries are there on reopening.
  const fail = service.hold(`PUT ${own}`, { status: 500, body: { error: "The dojo is closed" } });
  await press("Update pick");
  await press("Close");
  await act(async () => fail());
  expect(await screen.findByText("The dojo is closed")).toBeOnTheScreen();
  await press("OK");

  await press(/^Edit your pick/);
  expect(await captionField()).toHaveDisplayValue("Mine");
  // The hint names the chosen chart, so S21 shows that Neon Tide was kept along with the caption.
  expect(screen.getByRole("checkbox").props.accessibilityHint).toMatch("S21");
  await press("Close");
  await press("Discard");
  await press(/^Edit your pick/);
  // Discarding drops the kept entries, and the form starts again from the stored record, which is
  // the other phone's because the save had failed.
  expect(await captionField()).toHaveDisplayValue("From another phone");
});

test("a saved pick is on the home page before anything is read again", async () => {
  await openApp("/", "mina");
  await press(/^Edit your pick/);
  await userEvent.clear(await captionField());
  await userEvent.type(await captionField(), "Thirteen");
  // The save itself reads first.
  service.next(`GET ${own}`, {});
  // Both the own pick and the feed stay unanswered from here, so the new caption can only have
  // come from the cache that the save corrected.
  for (const read of [own, "/api/social/song-of-week"]) service.hold(`GET ${read}`);
  await press("Update pick");
  expect(await screen.findByText("“Thirteen”")).toBeOnTheScreen();
});

test("an older pick can't be edited once there is a new one", async () => {
  // Here mina's newer pick stays in the list, unlike in the test that splices it out, and so the
  // older one is closed to edits.
  const older = songOfWeekOf(service.world).all.at(-1)?.id;
  await openApp(`/song-of-the-week/${older}`, "mina");
  await screen.findByText("“Last week’s love.”");
  await waitFor(() => expect(screen.queryByText("Edit pick")).toBeNull());
});

test("comments, replies and deletions reach everybody", async () => {
  const id = await idOfMinas();
  const thread = async () =>
    (await ask<Comment[]>(`/api/social/song-of-week/${id}/comments`, "mina")).answer;
  const [opener] = await thread();
  await openApp(`/song-of-the-week/${id}`, "newcomer");
  expect(await screen.findByText("COMMENTS (12)")).toBeOnTheScreen();
  // The newcomer has neither written one of these comments nor made the pick, so there is nothing
  // to delete yet.
  expect(screen.queryByText("Delete")).toBeNull();
  await press(`Reply to @${opener?.username}`);
  await userEvent.type(await screen.findByPlaceholderText("Write a reply…"), "On my way");
  const load = service.hold(`GET /api/social/song-of-week/${id}/comments`);
  // Throws the loaded thread away while the reply is being written, and the hold above keeps it
  // from coming back. The reply must still be posted, and to the right comment, although the list
  // is unknown at that moment.
  await act(async () => void queryClient.resetQueries({ queryKey: ["song-of-week", "comments"] }));
  await press("Post");
  await waitFor(() => expect(sent(/^POST .*comments/)).toHaveLength(1));
  await act(async () => load());
  expect(await screen.findByText("COMMENTS (13)")).toBeOnTheScreen();
  expect((await thread()).at(-1)).toMatchObject({ content: "On my way", parent_id: opener?.id });
  // The field asks for a comment again, so the reply target was dropped after posting.
  expect(screen.getByPlaceholderText("Add a comment…")).toBeOnTheScreen();

  await press("Delete comment");
  await press("Delete");
  expect(await screen.findByText("COMMENTS (12)")).toBeOnTheScreen();
  expect(screen.queryByText("On my way")).toBeNull();
});

test("a failed refresh keeps the page", async () => {
  const id = await idOfMinas();
  await openApp(`/song-of-the-week/${id}`, "newcomer");
  await screen.findByText("COMMENTS (12)");
  // The query for a single pick doesn't switch retries off as the own pick's does, so one failure
  // wouldn't be enough to show an error. The long timeout below leaves room for the pauses between
  // attempts.
  for (const _ of [1, 2, 3]) service.next(`GET /api/social/song-of-week/${id}`, { status: 500 });
  await act(async () => {
    void queryClient.invalidateQueries({ queryKey: ["song-of-week", "detail", id] });
  });
  expect(await screen.findByText("Planned failure 500", {}, { timeout: 8000 })).toBeOnTheScreen();
  expect(screen.getByText("COMMENTS (12)")).toBeOnTheScreen();
});

test("what was begun last week isn't in the way of this week's pick", async () => {
  await openApp("/", "mina");
  await press(/^Edit your pick/);
  await userEvent.type(await captionField(), "!");
  await screen.unmount();
  // Exactly seven days raise the week number by one wherever in the week the test starts. The "!"
  // typed before belongs to the old number and must not turn up in the new form.
  jest.setSystemTime(Date.now() + 7 * 86_400_000);
  queryClient.clear();
  await ask(own, "mina", "PUT", { chart_id: 5, caption: "New" });
  await openApp("/", "mina");
  await press(/^Edit your pick/);
  expect(await captionField()).toHaveDisplayValue("New");
});
