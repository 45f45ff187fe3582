/*
 * Checks the pure helpers of the live room: small plain records go in, and the results are
 * compared with values worked out by hand. The records mix numeric and string ids, blank fields
 * and missing ones, because the helpers have to give the same answer for all of these. Nothing is
 * rendered or fetched, and the current time is passed in as a number, so the results don't depend
 * on the clock.
 */
import type { User } from "@/api/records/account";
import {
  canEnd,
  chatHeight,
  cohostsOf,
  filterPlays,
  sessionLength,
  shareOf,
  videoIdOf,
  withParticipant,
} from "./room";

const user = (id: string, is_admin = false) => ({ id, username: id, is_admin }) as User;

test("a running session is ended by its host or an administrator", () => {
  const session = { status: "live", host_user_id: 5 };
  // The host's id is the number 5 in the session and the string "5" in the user, so this passes
  // only while ids are compared as strings. User 6 gets in as an administrator and is refused
  // without that flag.
  const people = [user("5"), user("6", true), user("6"), null];
  expect(people.map((each) => canEnd(session, each))).toEqual([true, true, false, false]);
  // The status is checked first: even the host can't end what is no longer live.
  expect(canEnd({ ...session, status: "ended" }, user("5"))).toBe(false);
});

// A blank id must count as missing after trimming, or the second case would never reach the
// stream's address.
test.each([
  [{ youtube_video_id: " abcdefghijk ", stream_url: "" }, "abcdefghijk"],
  [{ youtube_video_id: " ", stream_url: "https://youtu.be/abcdefghijk" }, "abcdefghijk"],
  [{ stream_url: "https://stream.example/mina" }, ""],
  [{}, ""],
])("the video of %j is %j", (session, id) => expect(videoIdOf(session)).toBe(id));

test("a session lasts until its end, or until now", () => {
  const started_at = "2026-03-05 20:00:00";
  // 21:30 UTC. A start without a zone is read as UTC too, which gives 90 minutes, or 5,400,000 ms.
  const now = Date.UTC(2026, 2, 5, 21, 30);
  expect(sessionLength({ started_at }, now)).toBe(5_400_000);
  // 21:10 at +01:00 is 20:10 UTC, ten minutes after the start; ignoring the offset would give 70
  // minutes.
  expect(sessionLength({ started_at, ended_at: "2026-03-05T21:10:00+01:00" }, now)).toBe(600_000);
  // A start in the future is held at zero rather than giving a negative length.
  expect(sessionLength({ started_at: "2026-03-06 20:00:00" }, now)).toBe(0);
  expect(sessionLength({ started_at, ended_at: "soon" }, now)).toBeUndefined();
  expect(sessionLength({}, now)).toBeUndefined();
});

test("plays are filtered by mode and result, latest first", () => {
  const plays = [
    { id: 9, mode: "Single", score: 900_000 },
    { id: 10, mode: "Double", score: 0 },
    { id: "11", mode: "Double", score: "950000", grade: "x_AA" },
    { id: 12, mode: "CoOp", score: 990_000 },
    { mode: "Double", score: 910_000 },
  ];
  const ids = (mode: "All" | "Double", passOnly: boolean) =>
    filterPlays(plays, { mode, passOnly }).map(({ id }) => id);
  // Play 10 drops out for its score of 0 and play 11 for its grade, despite its 950000 points. The
  // play without an id sorts last.
  expect(ids("All", true)).toEqual([12, 9, undefined]);
  expect(ids("All", false)).toEqual([12, "11", 10, 9, undefined]);
  expect(ids("Double", true)).toEqual([undefined]);
});

test("a room knows its co-hosts, also when they come and go", () => {
  const people = [
    { user_id: 1, role: "owner", status: "active" },
    { user_id: 2, role: "cohost", status: "active" },
    { user_id: 3, role: "cohost", status: "left" },
  ];
  // User 1 is active but the owner, and user 3 has left.
  expect(cohostsOf(people).map(({ user_id }) => user_id)).toEqual([2]);

  const room = { session: { status: "live", participants: people } };
  // "3" has to match the 3 in the list. Only the status changes, so the role of co-host survives
  // from before.
  const back = withParticipant(room, { user_id: "3", status: "active" });
  expect(back.session).toMatchObject({ cohost_count: 2, status: "live" });
  // Applying the same change twice must neither add a second entry nor raise the count.
  expect(withParticipant(back, { user_id: "3", status: "active" })).toEqual(back);
  // Somebody not yet in the list is added as a co-host, although no role is given here.
  const joined = withParticipant(room, { user_id: 4, username: "theo", status: "active" });
  expect(cohostsOf(joined.session.participants).map(({ username }) => username)).toContain("theo");
});

test("the chat takes about half of the window", () => {
  // 48% of the height, held between 180 and 416: 480 becomes 416, 288 stays, and 144 becomes 180.
  expect([1000, 600, 300].map(chatHeight)).toEqual([416, 288, 180]);
});

test("a shared room names its host and its title, as far as they are known", () => {
  const session = { status: "live", title: "Doubles", host: { username: "mina" } };
  expect(shareOf(session, "5")).toMatchObject({
    title: "Doubles",
    text: "@mina is live: Doubles",
    url: expect.stringMatching(/^https:.*[^/]\/live\/5$/),
  });
  expect(shareOf({ ...session, status: "ended" }, "5").text).toBe("@mina: Doubles");
  expect(shareOf({ status: "live" }, "5")).toMatchObject({
    title: "Tavoro live",
    text: "Tavoro is live on Tavoro",
  });
});
