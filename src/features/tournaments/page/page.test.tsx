/*
 * Runs the tournament page inside the whole app against a test service, mostly as the user "mina".
 * The tests prepare the service's next answer with service.next, act through the screen, and then
 * check what is shown or which requests were sent. Polling is tested by moving fake timers on, so
 * an answer has to be prepared before the time passes in which it is asked for.
 */
import { onlineManager } from "@tanstack/react-query";
import { act, screen, userEvent } from "@testing-library/react-native";
import { router } from "expo-router";
import { queryClient } from "@/api/queryClient";
import { createAsk } from "../../../../demo/ask";
import { openApp, press, sent, service } from "../../../../test/openApp";
import { tournamentQuery } from "../queries";

/**
 * Moves the timers on inside act, so the renders that follow from them are done before the next
 * check.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const field = (name: string) => screen.findByPlaceholderText(name);

// The online state is shared by the whole file, so a test that fails while offline would otherwise
// leave the next ones without a connection.
afterEach(() => onlineManager.setOnline(true));

// Changing tabs and a failed post are the two moments at which a draft could be lost. The text is
// typed once, and the second press on Post must still send it to the same thread.
test("a reply keeps its text and its thread until it is sent", async () => {
  await openApp("/tournament/4", "mina");
  await press("Discussion", "tab");
  // The thread of somebody blocked is gone with its replies, and so is what they replied elsewhere.
  expect(await screen.findByText("Saved, thank you.")).toBeOnTheScreen();
  for (const text of [/Pools are rigged/, "You lost 0–3.", /higher seed gets everything/]) {
    expect(screen.queryByText(text)).toBeNull();
  }

  await press("Reply to @otterly");
  await userEvent.type(await field("Write a reply…"), "On my way ");
  await press("Players, 16", "tab");
  await press("Discussion", "tab");
  service.next("POST /api/tournaments/4/discussion", { status: 500, body: { error: "Oh no" } });
  await press("Post");
  expect(await screen.findByText("Oh no")).toBeOnTheScreen();
  await press("Post");
  expect(await screen.findByText("On my way")).toBeOnTheScreen();
  expect(await field("Add to the discussion…")).toHaveDisplayValue("");
  // Takes the body of the second post, the one after the failure. The typed text ended in a space,
  // and the body must come without it.
  const [, [, body] = []] = sent(/^POST .*discussion$/);
  expect(body).toEqual({ message: "On my way", parent_id: expect.any(String) });
});

// The reads counted are those of paths ending in "/tournament/3", such as the phases. The record
// itself, at "/api/tournaments/3", is not among them.
test("a running tournament is read every 20 seconds, and a failure leaves it on screen", async () => {
  await openApp("/tournament/3", "mina");
  expect(await screen.findByText("STAGE · ACTIVE")).toBeOnTheScreen();
  const reads = () => sent(/^GET .*\/tournament\/3$/).length;
  const before = reads();
  service.next("/api/phases/tournament/3", { status: 500, body: { error: "Oh no" } });
  await pass(20_500);
  expect(reads()).toBe(before + 3);
  expect(screen.getByText("Oh no")).toBeOnTheScreen();
  expect(screen.getByText("STAGE · ACTIVE")).toBeOnTheScreen();
});

// Without stages the page opens on Players, as firstTab has nothing better. Once they arrive,
// firstTab would give another tab, but the one being read must stay.
test("stages that come after a failure don't turn the page that somebody reads", async () => {
  service.next("/api/phases/tournament/3", { status: 500 });
  await openApp("/tournament/3", "mina");
  const players = await screen.findByRole("tab", { name: /^Players/ });
  expect(players).toBeSelected();
  await pass(20_500);
  // Without stages there are just two tabs, Players and Discussion, so more than two proves that
  // the stages have come.
  expect(screen.getAllByRole("tab").length).toBeGreaterThan(2);
  expect(players).toBeSelected();
});

test("offline, what is missing of a tournament is said, and it loads once there is a connection", async () => {
  await openApp("/tournaments", "mina");
  // Only the record is loaded ahead, so the page can open offline while the rest of it is still
  // missing.
  await act(() => queryClient.prefetchQuery(tournamentQuery("3")));
  await act(async () => onlineManager.setOnline(false));
  await act(async () => router.push("/tournament/3"));
  expect(await screen.findByText(/this hasn’t been loaded yet/)).toBeOnTheScreen();
  expect(screen.queryByRole("progressbar", { name: "Loading" })).toBeNull();
  await act(async () => onlineManager.setOnline(true));
  expect(await screen.findByText("STAGE · ACTIVE")).toBeOnTheScreen();
  expect(screen.queryByText(/this hasn’t been loaded yet/)).toBeNull();
});

test("a deleted message is gone, also if the next read fails", async () => {
  await openApp("/tournament/4", "mina");
  await press("Discussion", "tab");
  await screen.findByText("That explains my last match.");
  // The first Delete on the page belongs to another message; the second is that of the reply
  // looked for above.
  const [, reply] = screen.getAllByRole("button", { name: "Delete" });
  await userEvent.press(reply as NonNullable<typeof reply>);
  // Prepared before the deletion is confirmed, so the failure meets the read that follows it.
  service.next("GET /api/tournaments/4/discussion", { status: 500, body: { error: "Oh no" } });
  // The open dialog adds a Delete of its own, which is the last one on the screen.
  const confirm = screen.getAllByRole("button", { name: "Delete" }).at(-1);
  await userEvent.press(confirm as NonNullable<typeof confirm>);
  await pass(100);
  expect(screen.queryByText("That explains my last match.")).toBeNull();
});

test("a tournament that was deleted leaves the open page", async () => {
  await openApp("/tournament/3", "mina");
  expect(await screen.findByText("STAGE · ACTIVE")).toBeOnTheScreen();
  // The deletion goes straight to the service as another user, so the open page can learn of it
  // only by its next read.
  await createAsk(service)("/api/tournaments/3", "admin", "DELETE");
  await pass(20_500);
  // The record is asked for three times before that counts.
  await pass(4_000);
  expect(screen.queryByText("STAGE · ACTIVE")).toBeNull();
  expect(screen.getByText("Tournament not found")).toBeOnTheScreen();
  // From here on the count must stand still: a page whose tournament is gone has to stop polling.
  const reads = sent(/tournament/).length;
  await pass(60_000);
  expect(sent(/tournament/)).toHaveLength(reads);
});
