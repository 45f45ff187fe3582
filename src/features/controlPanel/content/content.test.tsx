/*
 * Drives the opened app as an admin through the notices section, with `service` answering its
 * requests. The tests change `service.world` directly to act as a colleague, and use `next` and
 * `hold` to decide how and when a request is answered. Together they cover lost answers, edits
 * that collide, refusals that arrive after the admin has moved on, and drafts that outlive the
 * screen. `next` and `hold` must be set up before the press that sends the request they are meant
 * for.
 */
import { act, screen, userEvent, waitFor } from "@testing-library/react-native";
import { allDrafts } from "@/lib/drafts";
import { toast } from "@/platform/toast";
import { forgetDrafts } from "@/shell/keptDrafts";
import { openPath } from "@/shell/openPath";
import { noticesOf } from "../../../../demo/world/announcements";
import { openApp, press, sent, service } from "../../../../test/openApp";
import { noticeToEntry } from "./queries";

const notices = "/control-panel?section=notices";
const earlier = "Unsaved changes from earlier.";
const title = () => screen.findByLabelText("Title");
/**
 * Clears the field first, since typing would otherwise add to the text already there.
 */
const fill = async (label: string, text: string) => {
  const field = await screen.findByLabelText(label);
  await userEvent.clear(field);
  await userEvent.type(field, text);
};

// Drafts outlive an unmounted screen, so text left by one test would show up in the form of the
// next.
beforeEach(forgetDrafts);

test("an old notice has its text elsewhere", () => {
  expect(noticeToEntry({ id: 1, content: "", body: "Closed" })).toMatchObject({
    title: "",
    content: "Closed",
  });
});

test("a notice is published once, though its first answer was lost", async () => {
  await openApp(notices, "admin");
  await screen.findByText("5 entries");
  await fill("Title", "  Closed today ");
  await press("Publish");
  expect(await screen.findByText("Title and content are required.")).toBeOnTheScreen();
  // The title alone isn't enough, and the refusal has to come before any request is made.
  expect(sent(/^POST .*notices/)).toEqual([]);

  await fill("Content", "The floor is wet.");
  // The notice is stored although the answer is a 502, so the app has to look in the list to learn
  // that it succeeded.
  service.next("POST /api/notices", { status: 502, afterwards: true });
  await press("Publish");
  expect(await screen.findByText("Entry published.")).toBeOnTheScreen();
  expect(await screen.findByText("6 entries")).toBeOnTheScreen();
  expect(await title()).toHaveDisplayValue("");
  // Exactly one request: sending again after the lost answer would publish the notice twice. The
  // spaces typed around the title are gone.
  expect(sent(/^POST .*notices/)).toEqual([
    ["POST /api/notices", { title: "Closed today", content: "The floor is wet.", pinned: false }],
  ]);
});

test("a change keeps what a colleague has changed meanwhile", async () => {
  await openApp(notices, "admin");
  await press("Edit “Shoes on the pads, please”");
  // Changes the stored notice behind the app's back, after the form has been filled with the older
  // content.
  const notice = noticesOf(service.world).find(({ title }) => title?.startsWith("Shoes on"));
  Object.assign(notice ?? {}, { content: "Socks are fine." });
  await fill("Title", "No shoes");
  await press("Save changes");
  expect(await screen.findByText("Entry updated.")).toBeOnTheScreen();
  // The form still held the old content, so this fails if a save simply writes back what the form
  // was opened with.
  expect(notice).toMatchObject({ title: "No shoes", content: "Socks are fine." });
});

test("a text that a colleague has changed, too, isn't replaced before that was told", async () => {
  await openApp(notices, "admin");
  await press("Edit “Shoes on the pads, please”");
  const notice = noticesOf(service.world).find(({ title }) => title?.startsWith("Shoes on"));
  Object.assign(notice ?? {}, { content: "Bare feet are fine." });
  await fill("Content", "Clean soles only.");
  await press("Refresh");
  // The list shows the colleague's text after the refresh, while the form keeps what was typed.
  expect(await screen.findByText("Bare feet are fine.")).toBeOnTheScreen();
  await press("Save changes");
  expect(await screen.findByText(/^The same has been changed/)).toBeOnTheScreen();
  expect(notice).toMatchObject({ content: "Bare feet are fine." });
  // The first press only told of the collision and left the stored text alone. The second one,
  // made knowing of it, replaces the text.
  await press("Save changes");
  expect(await screen.findByText("Entry updated.")).toBeOnTheScreen();
  expect(notice).toMatchObject({ content: "Clean soles only." });
});

test("each record has its own text, and a deleted one leaves the form to a new record", async () => {
  await openApp(notices, "admin");
  // This draft belongs to no record. It must be kept through the edit and the deletion below, and
  // return to the form after both.
  await fill("Title", "Half a notice");
  await press("Edit “Shoes on the pads, please”");
  expect(await title()).toHaveDisplayValue("Shoes on the pads, please");
  await fill("Title", "No shoes");
  service.next("PUT /api/notices", { status: 502, afterwards: true });
  await press("Save changes");
  expect(await screen.findByText("Entry updated.")).toBeOnTheScreen();
  expect(await title()).toHaveDisplayValue("Half a notice");

  // A second edit of the same record isn't taken for the first one's end.
  await press("Edit “No shoes”");
  expect(await screen.findByText("Edit notice")).toBeOnTheScreen();
  expect(await title()).toHaveDisplayValue("No shoes");
  await press("Delete “No shoes”");
  service.next("DELETE /api/notices", { status: 502, afterwards: true });
  await press("Confirm");
  expect(await screen.findByText("Publish notice")).toBeOnTheScreen();
  expect(await title()).toHaveDisplayValue("Half a notice");
  // Five notices at the start less the deleted one leave four, although the answer to the deletion
  // was lost.
  expect(noticesOf(service.world)).toHaveLength(4);
  expect(screen.queryByText(/failed/)).toBeNull();
});

test("a second press finds what the first one has deleted", async () => {
  await openApp(notices, "admin");
  await press("Delete “Tuesdays: beginners’ hour”");
  service.next("DELETE /api/notices", { status: 502, afterwards: true });
  // What is read first, the look for the result, and the list.
  service.next("GET /api/notices", {});
  // The first read succeeds and the next two are refused, so the app can't tell whether the
  // deletion worked. That leaves the row in the list for a second press.
  for (let i = 0; i < 2; i++) service.next("GET /api/notices", { status: 400 });
  await press("Confirm");
  expect(await screen.findByText(/^No answer came/)).toBeOnTheScreen();
  await press("Delete “Tuesdays: beginners’ hour”");
  await press("Confirm");
  // The notice was already gone after the first press, and the second one must end as a success,
  // not as an error.
  expect(await screen.findByText("4 entries")).toBeOnTheScreen();
  expect(screen.queryByText("It is gone")).toBeNull();
});

test("a record whose save ended under another one can be edited again at once", async () => {
  await openApp(notices, "admin");
  await press("Edit “Shoes on the pads, please”");
  await fill("Title", "No shoes");
  // Keeps the save unanswered until `answer` is called, which leaves time to open another record
  // meanwhile.
  const answer = service.hold("PUT /api/notices");
  await press("Save changes");
  await press("Edit “Sunday: last call for lost things”");
  // The save would undo it.
  expect(screen.getByRole("button", { name: /^(Unp|P)in “Shoes on/ })).toBeDisabled();
  expect(screen.getByRole("button", { name: /^(Unp|P)in “Sunday/ })).toBeEnabled();
  await act(async () => answer());
  // Not below the other one.
  await waitFor(() =>
    expect(toast).toHaveBeenCalledWith("Shoes on the pads, please: Entry updated."),
  );
  // The message went to a toast that names its record, so the form, which now shows another one,
  // must not claim it.
  expect(screen.queryByText("Entry updated.")).toBeNull();
  await press("Edit “No shoes”");
  expect(await title()).toHaveDisplayValue("No shoes");
  expect(screen.getByText("Edit notice")).toBeOnTheScreen();
});

test("a refusal that comes under another record tells which one it is about, and its text is marked from then on", async () => {
  await openApp(notices, "admin");
  await press("Edit “Shoes on the pads, please”");
  await fill("Title", "No shoes");
  // Held as well, but ends in a refusal once `refuse` is called.
  const refuse = service.hold("PUT /api/notices", { status: 400, body: { error: "Too short" } });
  await press("Save changes");
  await press("Edit “Sunday: last call for lost things”");
  await act(async () => refuse());
  expect(await screen.findByText("Not saved: Shoes on the pads, please")).toBeOnTheScreen();
  expect(screen.getAllByText("Too short")).toHaveLength(1);
  await press("OK");
  // The mark for kept text must not appear on the Sunday notice, which has nothing unsaved.
  expect(screen.queryByText(earlier)).toBeNull();

  await press("Edit “Shoes on the pads, please”");
  expect(await title()).toHaveDisplayValue("No shoes");
  expect(screen.getByText(earlier)).toBeOnTheScreen();
  // A second refusal puts both the mark and an error on the screen, so discarding can be seen to
  // remove the two together.
  service.next("PUT /api/notices", { status: 400, body: { error: "Too short" } });
  await press("Save changes");
  await screen.findByText("Too short");
  await press("Discard them");
  await press("Discard");
  expect(screen.getByText("Edit notice")).toBeOnTheScreen();
  expect(await title()).toHaveDisplayValue("Shoes on the pads, please");
  for (const gone of [earlier, "Too short"]) expect(screen.queryByText(gone)).toBeNull();
});

/**
 * Two ways to leave the form and return: through the workspace menu to another section, or by path
 * to another page. The keys complete the test names below.
 */
const ways = {
  section: async () => {
    for (const section of [/^Changelog/, /^Notices/]) {
      await press(/^Workspace/);
      await press(section);
    }
  },
  page: async () => {
    for (const path of ["/shoes", notices]) await act(async () => openPath(path));
  },
};

test.each(Object.entries(ways))(
  "a refusal is told once to whoever has come back from another %s",
  async (_, leaveAndReturn) => {
    await openApp(notices, "admin");
    await press("Edit “Shoes on the pads, please”");
    await fill("Title", "No shoes");
    const refuse = service.hold("PUT /api/notices", { status: 400, body: { error: "Too short" } });
    await press("Save changes");
    // The admin leaves and returns while the save is still unanswered, so the refusal reaches a
    // form that was opened anew.
    await leaveAndReturn();
    await act(async () => refuse());
    expect(await screen.findAllByText("Too short")).toHaveLength(1);
    await press("OK");
    await leaveAndReturn();
    expect(await title()).toHaveDisplayValue("No shoes");
    // Looks at hidden elements too, because a screen that stays mounted below another could still
    // hold the message.
    expect(screen.queryByText("Too short", { includeHiddenElements: true })).toBeNull();
  },
);

test("a record that was only looked at doesn't wait for the next text, also after Android has ended the app", async () => {
  await openApp(notices, "admin");
  await press("Edit “Shoes on the pads, please”");
  // A snapshot taken while the record is open, put back below to imitate an app that ended without
  // any cleaning up.
  const kept = allDrafts.get();
  await screen.unmount();
  // Unmounting drops the draft of a record that was opened but not changed.
  expect(allDrafts.get().size).toBeLessThan(kept.size);

  // Nothing is unmounted then.
  allDrafts.set(() => kept);
  await openApp(notices, "admin");
  expect(await screen.findByText("Publish notice")).toBeOnTheScreen();
  await press("Edit “Shoes on the pads, please”");
  await fill("Title", "No shoes");
  await screen.unmount();
  await openApp(notices, "admin");
  // This time something was typed, so the edit itself is restored and not just its text.
  expect(await screen.findByText("Edit notice")).toBeOnTheScreen();
  expect(await title()).toHaveDisplayValue("No shoes");
});

test("a change of what a colleague has deleted is refused, and its text stays", async () => {
  await openApp(notices, "admin");
  await press("Edit “Shoes on the pads, please”");
  const all = noticesOf(service.world);
  // Takes the notice out of the array in place, since the service reads that same array.
  all.splice(
    all.findIndex(({ title }) => title?.startsWith("Shoes on")),
    1,
  );
  await fill("Title", "No shoes");
  await press("Save changes");
  expect(await screen.findByText(/^This has been deleted meanwhile/)).toBeOnTheScreen();
  // The refused text stays in the form, where it can still be copied, until Cancel and Discard
  // give it up.
  expect(screen.getByLabelText("Title")).toHaveDisplayValue("No shoes");
  await press("Cancel");
  await press("Discard");
  expect(await screen.findByText("Publish notice")).toBeOnTheScreen();
});
