/*
 * Drives the conversation's sheets through the whole app against the demo service. Each test opens
 * a conversation, then queues or holds answers of the service to bring about refusals, lost
 * answers and late ones. A colleague's work is played by asking the service directly, so the app
 * learns of it only by reading. What counts is what the screen shows, which requests went out and
 * what the service has stored.
 */
import { act, screen, userEvent, waitFor } from "@testing-library/react-native";
import { launchImageLibraryAsync, requestMediaLibraryPermissionsAsync } from "expo-image-picker";
import type { InstagramThreadDetail, InstagramThreadList } from "@/api/records/instagram";
import { forgetDrafts } from "@/shell/keptDrafts";
import { openDialogs } from "@/ui/dialogs";
import { createAsk } from "../../../../../demo/ask";
import { pace } from "../../../../../demo/world/pace";
import { openApp, press, sent, service, type } from "../../../../../test/openApp";

jest.mock("expo-image-picker");

beforeEach(() => {
  pace.factor = 0;
  // Drafts outlive their sheet, so the text of one test would otherwise stand in the next.
  forgetDrafts();
});

const ask = createAsk(service);
let address: string;

/**
 * Has to run first in a test: it sets the address that the later requests, held answers and reads
 * are built from.
 */
async function open(customer: string) {
  const { answer } = await ask<InstagramThreadList>("/api/instagram/threads", "admin");
  const id = answer.threads?.find(({ username }) => username === customer)?.id;
  address = `/api/instagram/threads/${id}`;
  await openApp(`/instagram/${id}`, "admin");
}
/**
 * Reads from the service itself, past the app's cache, to show what was really stored.
 */
const detail = async () => (await ask<InstagramThreadDetail>(address, "frontdesk")).answer;
const bodies = (form: RegExp) => sent(form).map(([, body]) => body);
/**
 * Moves the fake clock by six seconds, in which the page is expected to have read the conversation
 * again. The wrapper lets React apply what arrives.
 */
const poll = () => act(() => jest.advanceTimersByTimeAsync(6_000));

test("saved replies that failed to load can be asked for again", async () => {
  // Each read is repeated.
  for (let i = 0; i < 3; i++) service.next("GET /api/instagram/saved-replies", { status: 500 });
  await open("harbour.steps");
  await poll();
  await press("Open saved replies");
  await press("Try again");
  await press(/^Opening hours/);
  // Only checks that the chosen wording has reached the composer, not what it says.
  expect(await screen.findByLabelText("Instagram reply")).not.toHaveDisplayValue("");
});

describe("the team's desk", () => {
  test("a change is told, and a colleague's new tags replace those that are half typed", async () => {
    await open("mina.on.pads");
    await press("Open conversation details");
    await press("Resolved", "tab");
    expect(await screen.findByText("Conversation updated")).toBeOnTheScreen();
    await userEvent.type(screen.getByLabelText("Tags"), ", VIP");
    // This read brings the same tags as before, so the half-typed text has to survive it.
    await poll();
    expect(screen.getByLabelText("Tags")).toHaveDisplayValue("open day, booking, VIP");
    // Now the stored tags differ from those that were typed over, and the typed “VIP” gives way.
    await ask(address, "frontdesk", "PATCH", { tags: ["league"] });
    await poll();
    expect(await screen.findByDisplayValue("league")).toBeOnTheScreen();
    // For good, also once the former ones are back.
    await ask(address, "frontdesk", "PATCH", { tags: ["open day", "booking"] });
    await poll();
    expect(await screen.findByDisplayValue("open day, booking")).toBeOnTheScreen();
    // A change carries just its own field, so it can't write back older values of the others.
    expect(bodies(/^PATCH/).slice(0, 1)).toEqual([{ workflow_status: "resolved" }]);
  });

  test("each failure is told, also when others have failed before it or another change was made since", async () => {
    await open("harbour.steps");
    await press("Open conversation details");
    await screen.findByText("No private notes yet.");
    // The first change stays unanswered until fail is called, which leaves time to press something
    // else meanwhile.
    const fail = service.hold(`PATCH ${address}`, { status: 409, body: { error: "Locked" } });
    await press("Save tags");
    expect(screen.getByLabelText("Tags")).toBeDisabled();
    // Changes of one conversation are queued, so this one waits for the held one and must still go
    // through after its failure.
    await press("1 hour");
    await act(async () => fail());
    expect(await screen.findByText("Could not update conversation")).toBeOnTheScreen();
    await press("OK");
    expect(await screen.findByText("Conversation updated")).toBeOnTheScreen();

    service.next(`PATCH ${address}`, { status: 409, body: { error: "Locked" } });
    await press("1 hour");
    expect(await screen.findByText("Locked")).toBeOnTheScreen();
    // “Locked” is still showing here. The desk shows the first failure in its list, where updates
    // come before notes, so “Busy” appears only because a new failure clears the older ones.
    service.next(`POST ${address}/notes`, { status: 409, body: { error: "Busy" } });
    await type("Leave context for the next admin…", "Call");
    await press("Add note");
    expect(await screen.findByText("Busy")).toBeOnTheScreen();
  });

  test("what a colleague has done since the last read stays", async () => {
    await open("mina.on.pads");
    await press("Open conversation details");
    await userEvent.type(await screen.findByLabelText("Tags"), ", VIP");
    // Shown were “open day” and “booking”. The colleague removes the first and adds “urgent
    // refund”, while “VIP” is typed here. The merged list keeps “booking” and “VIP”, drops “open
    // day” and puts “urgent refund” at the end.
    const tags = ["booking", "urgent refund"];
    await ask(address, "frontdesk", "PATCH", { tags, workflow_status: "pending" });
    await press("Save tags");
    expect(await screen.findByDisplayValue("booking, VIP, urgent refund")).toBeOnTheScreen();

    // Unlike tags, a status can't be merged. The screen still has “pending” from the last save, so
    // the press is refused before anything is sent, and the colleague's “resolved” stays.
    await ask(address, "frontdesk", "PATCH", { workflow_status: "resolved" });
    await press("Open", "tab");
    expect(await screen.findByText(/^The same has been changed/)).toBeOnTheScreen();
    expect((await detail()).thread).toMatchObject({
      tags: ["booking", "VIP", "urgent refund"],
      workflow_status: "resolved",
    });
    // Pressing again is enough: the second attempt is no longer overtaken.
    await press("Open", "tab");
    expect(await screen.findByText("Conversation updated")).toBeOnTheScreen();
  });

  test("a change whose answer was lost isn’t told as a failure", async () => {
    await open("harbour.steps");
    await press("Open conversation details");
    // These three cover an id, a time and a list of tags, each of which has to be recognised in
    // the conversation that is read back.
    for (const name of ["Assign to me", "1 hour", "Save tags"]) {
      // The service carries the change out and only then fails, so just another read can tell that
      // it has worked.
      service.next(`PATCH ${address}`, { status: 502, afterwards: true });
      await press(name);
      expect(await screen.findByText("Conversation updated")).toBeOnTheScreen();
      // Takes the message away, so that the next round can't pass on the one from this round.
      await press("Dismiss");
    }
  });

  test("a note outlives a refusal and its sheet, and is there once though its answer is lost", async () => {
    await open("harbour.steps");
    await press("Open conversation details");
    service.next(`POST ${address}/notes`, { status: 409, body: { error: "Busy" } });
    await type("Leave context for the next admin…", "Call");
    await press("Add note");
    expect(await screen.findByText("Busy")).toBeOnTheScreen();
    // Added to the refused text that is still in the field, which makes “Call back”.
    await type("Leave context for the next admin…", " back");
    // The first is the backdrop.
    const [close] = screen.getAllByRole("button", { name: "Close conversation details" });
    if (close) await userEvent.press(close);
    await press("Open conversation details");
    // The draft is kept beyond the sheet, but the failure is not.
    expect(screen.queryByText("Busy")).toBeNull();
    service.next(`POST ${address}/notes`, { status: 502, afterwards: true });
    await press("Add note");
    expect(await screen.findByText("Private note added")).toBeOnTheScreen();
    // The note can come in by the search after the lost answer and by a regular read, yet must be
    // listed once.
    expect(screen.getAllByText("Call back")).toHaveLength(1);
    await press("Delete private note");
    await press("Delete");
    expect(await screen.findByText("No private notes yet.")).toBeOnTheScreen();
    expect((await detail()).notes).toEqual([]);
  });
});

describe("a rich reply", () => {
  // Fills in only the message and the link. The button label is required too, so this relies on
  // the one the form starts with.
  const sendLink = async () => {
    await press("Send a rich Instagram reply");
    await userEvent.press(await screen.findByRole("radio", { name: /^Link card/ }));
    await type("You can book your next session here.", "Book here");
    await userEvent.type(screen.getByLabelText("HTTPS link"), "https://tavoro.example");
    await press("Send to Instagram");
  };

  test("one that arrives below the sheet after all has been sent, and can be sent once more", async () => {
    await open("harbour.steps");
    // The answer is lost and, without “afterwards”, no message is stored either. The outcome is
    // therefore open, not a refusal.
    service.next(`POST ${address}/messages`, { status: 504 });
    await sendLink();
    expect((await screen.findAllByText(/^No answer came/)).length).toBeGreaterThan(0);
    // Plays the late arrival: a message with the same text turns up in the conversation, and the
    // next read takes it for the one that was sent.
    await ask(`${address}/messages`, "admin", "POST", { type: "text", content: "Book here" });
    await poll();
    await waitFor(() => expect(screen.queryByText("RICH REPLY")).toBeNull());
    // Counted only now, so that the earlier requests don't matter and exactly one more is
    // expected.
    const before = bodies(/messages$/).length;
    await press("Send a rich Instagram reply");
    expect(screen.queryByText(/^No answer came/)).toBeNull();
    await press("Send to Instagram");
    await waitFor(() => expect(screen.queryByText("RICH REPLY")).toBeNull());
    expect(bodies(/messages$/)).toHaveLength(before + 1);
  });

  test("a typed one that was refused before it says so", async () => {
    await open("harbour.steps");
    const answer = { status: 409, body: { error: "Too soon" } };
    // Holds the typed reply, so that the rich one has to queue behind it and is the latest write
    // when the refusal comes.
    const refuse = service.hold(`POST ${address}/messages`, answer);
    await screen.findByText("And until when?");
    await type("Reply as the business…", "Yes");
    await press("Send Instagram message");
    await sendLink();
    await act(async () => refuse());
    await waitFor(() => expect(screen.queryByText("RICH REPLY")).toBeNull());
    // The refused text returns to the composer with its reason beside it, so no dialog may repeat
    // the failure.
    expect(screen.getByLabelText("Instagram reply")).toHaveDisplayValue("Yes");
    expect(screen.getByText("Too soon")).toBeOnTheScreen();
    expect(openDialogs.get()).toEqual([]);
  });

  test("its success closes no other sheet", async () => {
    await open("harbour.steps");
    // Held without an answer of its own, so the message succeeds as usual once it is released.
    const release = service.hold(`POST ${address}/messages`);
    await sendLink();
    const [close] = screen.getAllByRole("button", { name: "Close rich reply" });
    if (close) await userEvent.press(close);
    // Another sheet is open by the time the rich reply succeeds, and it must still be there
    // afterwards.
    await press("Open saved replies");
    await act(async () => release());
    expect(await screen.findByText("by admin")).toBeOnTheScreen();
    expect(screen.getByText("TEAM LIBRARY")).toBeOnTheScreen();
  });

  test("what was typed stays after a refusal, and goes out once it is complete", async () => {
    await open("harbour.steps");
    await press("Send a rich Instagram reply");
    await userEvent.press(await screen.findByRole("radio", { name: /^Choices/ }));
    await type("Which session works for you?", "When?");
    await type("Thursday", "Now");
    // The second choice is still blank, so the form answers with a sentence and sends nothing.
    await press("Send to Instagram");
    expect(await screen.findByText("Add at least two choices.")).toBeOnTheScreen();
    await type("Saturday", "Later");
    service.next(`POST ${address}/messages`, { status: 409, body: { error: "Too soon" } });
    await press("Send to Instagram");
    expect((await screen.findAllByText("Too soon")).length).toBeGreaterThan(0);
    await press("Send to Instagram");
    await waitFor(() => expect(screen.queryByText("RICH REPLY")).toBeNull());
    // One refused request and one repeat. The incomplete attempt would have made it three.
    expect(bodies(/messages$/)).toHaveLength(2);
    expect((await detail()).messages?.at(-1)).toMatchObject({
      text: "When?",
      metadata: { quick_replies: [{ payload: "NOW" }, { payload: "LATER" }] },
    });
    // The text is also kept after success, as a start for the next reply.
    await press("Send a rich Instagram reply");
    expect(await screen.findByDisplayValue("When?")).toBeOnTheScreen();
  });

  test("a photo is uploaded once, however often its message is refused", async () => {
    const file = new File(["pixels"], "steps.png", { type: "image/png" });
    const assets = [{ uri: "blob:steps", file }];
    // The casts let the mocks return only the few fields that the test provides.
    jest.mocked(requestMediaLibraryPermissionsAsync).mockResolvedValue({ granted: true } as never);
    jest.mocked(launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets } as never);
    await open("harbour.steps");
    await press("Send a rich Instagram reply");
    await press("Choose photo");
    service.next(`POST ${address}/messages`, { status: 409, body: { error: "Too soon" } });
    await press("Send to Instagram");
    expect((await screen.findAllByText("Too soon")).length).toBeGreaterThan(0);
    await press("Send to Instagram");
    await waitFor(() => expect(screen.queryByText("RICH REPLY")).toBeNull());
    const [first, second] = bodies(/messages$/);
    // Equal bodies mean that the repeat points to the same uploaded picture, and the count below
    // that no second upload was made.
    expect(second).toEqual(first);
    expect(sent(/assets$/)).toHaveLength(1);
  });

  test("what was sent is at hand for the next one, until something is changed", async () => {
    await open("harbour.steps");
    await sendLink();
    await waitFor(() => expect(screen.queryByText("RICH REPLY")).toBeNull());
    await press("Send a rich Instagram reply");
    const message = await screen.findByDisplayValue("Book here");
    // Clearing must count as a change. If empty fields fell back to what was sent, “Book here”
    // would return.
    await userEvent.clear(message);
    await userEvent.clear(screen.getByLabelText("HTTPS link"));
    await userEvent.press(screen.getByRole("radio", { name: /^Photo/ }));
    // All kinds of reply share one text, so the cleared message shows up here as an empty photo
    // label.
    expect(await screen.findByLabelText("Internal label (optional)")).toHaveDisplayValue("");
  });
});
