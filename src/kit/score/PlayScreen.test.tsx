/*
 * Opens a play's public link in the whole app, with answers lined up for the service, and follows
 * what a visitor can do there. The tests cover the card, its replay, the way to the chart, a
 * missing heart rate and the two kinds of failed read. Answers are lined up before the app opens,
 * because the page reads the play at once.
 */
import { act, userEvent } from "@testing-library/react-native";
import { screen } from "expo-router/testing-library";
import { openApp, press, sent, service } from "../../../test/openApp";

/**
 * The break flag stands beside 990,000 points, yet the tests expect the points. The card hides
 * them while the flag is set, so the flag must not reach it unchanged.
 */
const record = {
  id: 9,
  song_title: "Neon Tide",
  mode: "Double",
  level: 12,
  chart_id: 7,
  score: 990_000,
  is_stage_break: true,
  hr_avg: 150,
  replay_embed_url: "https://www.youtube.com/watch?v=abcdefghijk",
};

/** A visitor opens the link of a play that the service tells like this. */
async function visit(changes: object = {}) {
  service.next("/api/social/plays/9", { status: 200, body: { ...record, ...changes } });
  await openApp("/play/9");
}

test("a visitor sees the score, and is asked to sign in once they close it", async () => {
  await visit();
  expect(await screen.findByText("990,000")).toBeOnTheScreen();
  await press("Close");
  expect(await screen.findByText("Forgot password?")).toBeOnTheScreen();
});

test("the replay takes the card's place, and gives it back", async () => {
  await visit();
  await press("REPLAY");
  expect(await screen.findByText("Neon Tide · Double 12")).toBeOnTheScreen();
  expect(screen.queryByText("990,000")).toBeNull();
  await press("Close");
  expect(await screen.findByText("990,000")).toBeOnTheScreen();
  expect(screen).toHavePathname("/play/9");
  // One read in all: opening and closing the replay must not fetch the play again. The record has
  // a heart rate, so nothing else asks for it either.
  expect(sent(/^GET \/api\/social\/plays\/9$/)).toHaveLength(1);
});

// Both answers are for the same path. The first has an average of 0, so the strip can't come from
// it; the second brings 150.
test("a heart rate that the record lacks is asked for", async () => {
  service.next("/api/social/plays/9", { status: 200, body: { ...record, hr_avg: 0 } });
  service.next("/api/social/plays/9", { status: 200, body: record });
  await openApp("/play/9");
  expect(await screen.findByText("BPM avg")).toBeOnTheScreen();
});

test("the title leads to the chart", async () => {
  await visit();
  await userEvent.press(await screen.findByText(/^Neon Tide/));
  // Lets pending updates finish before the path is read.
  await act(async () => {});
  expect(screen).toHavePathname("/song/7");
});

test("a play without points broke off, whatever else it says; without an id nobody can talk about it", async () => {
  await visit({ id: "draft", score: "0", is_stage_break: false });
  expect(await screen.findByText("STAGE BREAK")).toBeOnTheScreen();
  expect(screen.queryByRole("button", { name: "Comment" })).toBeNull();
  // Share needs a play id or a chart, and chart 7 is still there.
  expect(screen.getByRole("button", { name: "Share" })).toBeOnTheScreen();
});

test("a failed read doesn't count as a score that was removed", async () => {
  // Three failures, so that up to two repeats of the read meet the same 502.
  for (let read = 0; read < 3; read++) service.next("/api/social/plays/0", { status: 502 });
  await openApp("/play/0");
  expect(await screen.findByText("Planned failure 502", {}, { timeout: 5_000 })).toBeOnTheScreen();
});

// No answer is lined up at first. "Try again" appears only with a failure, and this text then only
// for a 404, so the read has to end in one.
test("a play that can't be had says so, and can be asked for again", async () => {
  await openApp("/play/0");
  const text = "Score not found — it may have been removed.";
  expect(await screen.findByText(text, {}, { timeout: 5_000 })).toBeOnTheScreen();
  service.next("/api/social/plays/0", { status: 200, body: record });
  await press("Try again");
  expect(await screen.findByText("990,000")).toBeOnTheScreen();
});
