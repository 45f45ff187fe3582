/*
 * Runs the whole app against a demo service and checks how a live room behaves when answers are
 * late, lost or refused. A test opens a room in the demo world, visits it as mina, and then steers
 * the service: `next` plans one answer, `hold` keeps an answer back until the returned function is
 * called, and `sent` lists the requests made. Changing the room object directly stands for
 * something that happened on the server without the app knowing.
 */
import { onlineManager } from "@tanstack/react-query";
import { act, fireEvent, screen, userEvent } from "@testing-library/react-native";
import { router } from "expo-router";
import { queryClient } from "@/api/queryClient";
import { liveRoomsOf } from "../../../../demo/world/live/rooms";
import { pace } from "../../../../demo/world/pace";
import { openApp, press, sent, service } from "../../../../test/openApp";

// Retries must be off: a repeated query would get the regular answer after a single planned
// failure, and the error that a test waits for might not be shown.
beforeEach(() => {
  pace.factor = 0;
  queryClient.setDefaultOptions({ queries: { retry: false } });
});

/**
 * Throws on an unknown name, so that a typing error stops the test here and not later as a
 * puzzling missing text.
 */
const account = (name: string) => {
  const found = service.world.byName(name);
  if (!found) throw new Error(`Nobody is called ${name}`);
  return found;
};

/** A room of mina's that has just opened. */
const openRoom = () => liveRoomsOf(service.world).open({ host: account("mina"), title: "Doubles" });
type Room = ReturnType<typeof openRoom>;

const addressOf = ({ id }: Room) => `/api/live/sessions/${id}`;
/**
 * Lists the end requests for this very room, so a test can count attempts or prove that there were
 * none.
 */
const ends = (room: Room) => sent(new RegExp(`^POST ${addressOf(room)}/end$`));
/**
 * The id is made a string because the query key holds it as one. Keys are compared by value and
 * type, so a number would match no query and nothing would be read again.
 */
const refresh = (room: Room) =>
  act(() => queryClient.refetchQueries({ queryKey: ["live-session", String(room.id)] }));

/**
 * The first press asks for confirmation and the second confirms. It doesn't wait for the outcome,
 * so a test can look at the room while the answer is still held.
 */
async function endIt(room: Room) {
  await openApp(`/live/${room.id}`, "mina");
  await press("End live session");
  await press("End session");
}

test("an end whose answer got lost is a success", async () => {
  const room = openRoom();
  // Holding the answer splits the request in two: the test can check the pending state, end the
  // room on the server, and only then let the 504 arrive.
  const answer = service.hold(`POST ${addressOf(room)}/end`, { status: 504 });
  await endIt(room);
  expect(screen.getByText("Ending session")).toBeOnTheScreen();
  expect(screen.queryByPlaceholderText("Drop into chat…")).toBeNull();
  // Must come before `answer()`: when the app looks at the room after the 504, it has to find it
  // ended to call the end a success.
  liveRoomsOf(service.world).end(room);
  await act(async () => answer());
  expect(await screen.findByText("Session ended")).toBeOnTheScreen();
  expect(screen.queryByText("just started")).toBeNull();
  expect(screen.queryByText("View recap")).toBeNull();
});

test("an end that has failed can be tried again, and then leads to its recap", async () => {
  const room = openRoom();
  // Gives the room something to recap. The test before sets no plays and expects no recap link,
  // while this one follows the link.
  room.plays = service.world.plays.of(account("mina").id).slice(-3);
  // Only the end fails here. The room can still be read, so the message may say that it was
  // checked and has not ended.
  service.next(`POST ${addressOf(room)}/end`, { status: 500 });
  await endIt(room);
  expect(await screen.findByText(/^We checked the room and it has not ended/)).toBeOnTheScreen();

  // Now the read fails along with the end, so the app can't know the outcome and has to say so.
  service.next(`POST ${addressOf(room)}/end`, { status: 500 });
  service.next(`GET ${addressOf(room)}`, { status: 500 });
  await press("Try again");
  expect(await screen.findByText(/^We couldn’t confirm the room update/)).toBeOnTheScreen();

  await press("Try again");
  expect(await screen.findByText("Session ended")).toBeOnTheScreen();
  // Two planned failures and the success make three requests, so each press sent exactly one.
  expect(ends(room)).toHaveLength(3);
  await press("View recap", "link");
  expect(await screen.findByText("Tavoro Live Recap")).toBeOnTheScreen();
});

test("an end that was pressed offline doesn't close the room later", async () => {
  const room = openRoom();
  await openApp(`/live/${room.id}`, "mina");
  await press("End live session");
  // Goes offline between the two presses, so that the confirmation is already open and the end
  // itself is what meets the missing connection.
  await act(async () => onlineManager.setOnline(false));
  await press("End session");
  expect(await screen.findByText(/^We couldn’t confirm the room update/)).toBeOnTheScreen();
  await act(async () => onlineManager.setOnline(true));
  await refresh(room);
  // By default TanStack Query pauses a mutation started offline and sends it on reconnecting. That
  // would close the room long after the host was told of a failure, hence the check for no request
  // at all.
  expect(ends(room)).toEqual([]);
});

test("an end that fails after its host has left is told all the same", async () => {
  const room = openRoom();
  const answer = service.hold(`POST ${addressOf(room)}/end`, { status: 500 });
  // Starts from the list and not from the room's own address, so that `router.back()` has a page
  // to return to while the answer is held.
  await openApp("/live", "mina");
  await press(/Doubles @mina/, "link");
  await press("End live session");
  await press("End session");
  await act(async () => router.back());
  await act(async () => answer());
  expect(await screen.findByText("Could not end the live session")).toBeOnTheScreen();
});

test("a chat line survives a failed poll, a failed send and a failed end", async () => {
  const room = openRoom();
  await openApp(`/live/${room.id}`, "mina");
  const field = await screen.findByPlaceholderText("Drop into chat…");
  // The spaces around the word are deliberate: the checks below expect the draft back exactly as
  // typed.
  await userEvent.type(field, " Hello ");
  service.next(`GET ${addressOf(room)}`, { status: 500 });
  await refresh(room);
  expect(await screen.findByText("Planned failure 500")).toBeOnTheScreen();
  expect(field).toHaveDisplayValue(" Hello ");

  service.next(`POST ${addressOf(room)}/messages`, { status: 500, body: { error: "Full" } });
  await press("Send");
  expect(await screen.findByText("Full")).toBeOnTheScreen();

  service.next(`POST ${addressOf(room)}/end`, { status: 500 });
  await press("End live session");
  await press("End session");
  await screen.findByText("Session is still live");
  // The composer is taken away while an end is pending, so the field is looked up anew. The draft
  // can only reappear if it was kept outside the composer.
  expect(screen.getByPlaceholderText("Drop into chat…")).toHaveDisplayValue(" Hello ");

  await press("Send");
  expect(await screen.findByText("Hello")).toBeOnTheScreen();
  // The draft is cleared after a successful send, whereas the failed one above had to leave it
  // alone.
  expect(screen.getByPlaceholderText("Drop into chat…")).toHaveDisplayValue("");
});

test("the chat hides blocked players, and follows its newest line unless it is scrolled up", async () => {
  const room = openRoom();
  const say = (author: string, text: string) =>
    liveRoomsOf(service.world).say(room, { at: Date.now(), author: account(author), text });
  // Written before the app opens, so that both lines are in the first read and the blocked one can
  // be seen to be left out.
  say("grumble", "Boring");
  say("walnut", "Hi!");
  await openApp(`/live/${room.id}`, "mina");
  const chat = await screen.findByLabelText("Live chat messages");
  expect(screen.queryByText("Boring")).toBeNull();
  // With 900 of content in a window of 400, the lowest offset is 500. An offset of 300 is thus 200
  // from the end and 200 is 300 from it; the button has to appear between these two.
  const scroll = (y: number) =>
    fireEvent.scroll(chat, {
      nativeEvent: {
        contentOffset: { y },
        contentSize: { height: 900 },
        layoutMeasurement: { height: 400 },
      },
    });
  const latest = () => screen.queryByRole("button", { name: "Jump to latest chat message" });
  // On its way down after several lines have come.
  await scroll(300);
  expect(latest()).toBeNull();
  await scroll(200);
  expect(latest()).toBeOnTheScreen();
  await press("Jump to latest chat message");
  expect(latest()).toBeNull();
});

test("whoever opens another page above the room is no viewer until they come back", async () => {
  // Counts the presence requests so far. The test compares totals, so each expected number
  // includes the earlier ones.
  const told = () => sent(/presence$/).length;
  await openApp(`/live/${openRoom().id}`, "mina");
  await screen.findByPlaceholderText("Drop into chat…");
  await act(async () => router.push("/songs"));
  expect(told()).toBe(1);
  // A minute passes with the room still mounted below the other page. The total must stay at 1,
  // which shows that being mounted isn't enough to count as a viewer.
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  expect(told()).toBe(1);
  await act(async () => router.back());
  // Coming back reports at once, without the clock being moved on.
  expect(told()).toBe(2);
});

test("co-hosts come and go, whatever becomes of the answers", async () => {
  const room = openRoom();
  await openApp(`/live/${room.id}`, "mina");
  await press("Manage co-hosts");
  await userEvent.type(screen.getByPlaceholderText("Search by username"), "walnut");
  // The answer is a failure, yet the room gets its co-host while it is held. The status has to
  // follow the room and not the 504.
  const answer = service.hold(`POST ${addressOf(room)}/cohosts`, { status: 504 });
  await press(/^Add @walnut as a co-host/);
  expect(screen.getByText("Adding @walnut…")).toBeOnTheScreen();
  await press("Close co-host manager");
  room.cohosts = [{ player: account("walnut"), hasLeft: false }];
  await act(async () => answer());
  expect(await screen.findByText("@walnut is now a co-host")).toBeOnTheScreen();

  // This time the room stays unchanged, so the failure is real and the retry has to send the
  // removal again.
  service.next(`DELETE ${addressOf(room)}/cohosts`, { status: 500 });
  await press("Remove @walnut");
  expect(await screen.findByText("Couldn’t remove @walnut")).toBeOnTheScreen();
  await press("Try removing @walnut again");
  expect(await screen.findByText("@walnut is no longer a co-host")).toBeOnTheScreen();
  expect(await screen.findByText(/^No co-hosts yet/)).toBeOnTheScreen();

  // Refused, since another phone was quicker.
  await userEvent.type(screen.getByPlaceholderText("Search by username"), "walnut");
  // Changed on the server just before the press, while the sheet still offers to add the player.
  // The add is then refused, but the room read afterwards already holds what was wanted.
  room.cohosts = [{ player: account("walnut"), hasLeft: false }];
  await press(/^Add @walnut as a co-host/);
  expect(await screen.findByText("@walnut is now a co-host")).toBeOnTheScreen();
});

test("a stream that the host links appears at once", async () => {
  const room = openRoom();
  await openApp(`/live/${room.id}`, "mina");
  await userEvent.press(await screen.findByText("Link your stream"));
  // Text with spaces is no address, and is answered with a message in the form. The refusal
  // planned further down comes from the service and is shown in a dialog with an OK button.
  await userEvent.type(screen.getByLabelText("Address of your stream"), "on my channel");
  await press("Attach stream");
  await screen.findByText("This is no web address.");
  await userEvent.clear(screen.getByLabelText("Address of your stream"));
  await userEvent.type(screen.getByLabelText("Address of your stream"), " a.example/mina ");
  service.next(`PATCH ${addressOf(room)}`, { status: 400, body: { error: "No such stream" } });
  await press("Attach stream");
  expect(await screen.findByText("No such stream")).toBeOnTheScreen();
  await press("OK");
  // Pressed again without typing, so the address must have survived the refusal.
  await press("Attach stream");
  expect(await screen.findByText("Watch the stream")).toBeOnTheScreen();
  expect(room.streamUrl).toBe("https://a.example/mina");
});

test("only a room that doesn't exist is called missing, also while it is read again", async () => {
  await openApp("/live/1", "mina");
  expect(await screen.findByText("Session not found")).toBeOnTheScreen();
  // Held without a planned status, so the service gives its regular answer for an unknown room,
  // only later.
  const answer = service.hold("GET /api/live/sessions/1");
  // `void` keeps `act` from waiting for the refetch, which can't finish before `answer()` is
  // called below.
  await act(async () => void queryClient.refetchQueries({ queryKey: ["live-session", "1"] }));
  expect(screen.getByText("Session not found")).toBeOnTheScreen();
  await act(async () => answer());

  const room = openRoom();
  await act(async () => router.push(`/live/${room.id}`));
  await screen.findByPlaceholderText("Drop into chat…");
  // The order matters: the 500 must leave the loaded room and its composer in place, and the 404
  // then has to remove both, although the room had been loaded before.
  for (const [status, words] of [
    [500, "Planned failure 500"],
    [404, "Session not found"],
  ] as const) {
    service.next(`GET ${addressOf(room)}`, { status });
    await refresh(room);
    expect(await screen.findByText(words)).toBeOnTheScreen();
    expect(screen.queryAllByPlaceholderText("Drop into chat…")).toHaveLength(
      status === 500 ? 1 : 0,
    );
  }
});
