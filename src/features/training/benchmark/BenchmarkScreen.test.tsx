/*
 * Drives the benchmark page through building and replacing a set, a lost answer and a patchy one.
 * The sent requests are checked too, since a set must not be built twice or without consent.
 */
import { act, screen } from "@testing-library/react-native";
import { openApp, press, sent, service } from "../../../../test/openApp";

const path = "/api/training-plans/benchmark";

test("a set is built, and only the read tells its charts", async () => {
  await openApp("/training-plan/benchmark", "newcomer");
  await screen.findByText("0 charts at S5");
  // The first attempt fails, and the page must allow another after the message is closed.
  service.next(`POST ${path}`, { status: 503, body: { error: "Back soon" } });
  await press("Build my benchmark set");
  await screen.findByText("Could not build the benchmark");
  await press("OK");

  // Keeps the read open, so that the second press below falls into the time when the new set isn't
  // shown yet.
  const release = service.hold(`GET ${path}`);
  await press("Build my benchmark set");
  await press("Build my benchmark set");
  await act(async () => release());
  expect(await screen.findByText("YOUR SET · S5")).toBeOnTheScreen();
  expect(screen.getByText("No runs yet")).toBeOnTheScreen();
  // Three presses but two requests: the failed one and the next. The press made during the wait
  // sent nothing.
  expect(sent(/^POST .*benchmark/)).toEqual(Array(2).fill([`POST ${path}`, { mode: "single" }]));
});

test("a set is replaced only after a question", async () => {
  await openApp("/training-plan/benchmark", "mina");
  expect(await screen.findByText("14 runs")).toBeOnTheScreen();
  await press("Rebuild at your current competitive level");
  await screen.findByText(/^A new set at S17 replaces this one/);
  await press("Cancel");
  // Cancelling the question must leave the old set alone.
  expect(sent(/^POST .*benchmark/)).toEqual([]);
  await press("Rebuild at your current competitive level");
  await press("Rebuild");
  expect(await screen.findByText("No runs yet")).toBeOnTheScreen();
});

test("a set whose answer was lost is there all the same", async () => {
  await openApp("/training-plan/benchmark", "newcomer");
  // The service builds the set and then answers with 504, so the page has to find it by reading
  // again.
  service.next(`POST ${path}`, { status: 504, afterwards: true });
  await press("Build my benchmark set");
  expect(await screen.findByText("YOUR SET · S5")).toBeOnTheScreen();
  expect(screen.queryByText("Could not build the benchmark")).toBeNull();
});

test("what an answer leaves out takes only its own place", async () => {
  const run = { day: "2026-03-02", average_score: 971_000, results: null };
  // The title takes the set's own level, 16, not the competitive level of 17. Of the three runs
  // null is dropped and the empty one still counts, which makes 2.
  const body = { competitive_level: 17, benchmark: { level: 16 }, runs: [null, {}, run] };
  service.next(`GET ${path}`, { status: 200, body });
  await openApp("/training-plan/benchmark", "mina");
  expect(await screen.findByText("YOUR SET · S16")).toBeOnTheScreen();
  expect(screen.getByText("2 runs")).toBeOnTheScreen();
  expect(screen.getByText("Mon 2 Mar")).toBeOnTheScreen();
});
