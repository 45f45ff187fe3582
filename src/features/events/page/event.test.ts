/*
 * Checks the plain functions that read an event record, without rendering anything or sending a
 * request. Each record is built by hand with only the fields its case needs, so the tests also fix
 * what comes out when lists or days are absent.
 */
import type { CommunityEvent } from "@/api/records/events";
import { formatDayChip, isYouTubeUrl, participantLists, standingIn } from "./event";

const guest = (user_id: string, status: string, ...days: string[]) => ({
  user_id,
  username: user_id,
  status,
  days,
});

test("a day's chip is the same in every time zone, and odd keys stay as they are", () => {
  expect(["2025-03-14", "2025-03-01", "soon"].map(formatDayChip)).toEqual([
    "Fri 14",
    "Sat 1",
    "soon",
  ]);
});

test.each([
  ["https://www.YouTube.com/watch?v=a", true],
  ["https://youtu.be/a", true],
  ["https://dojo.example/way.mp4", false],
  [undefined, false],
])("%s is a link of the video service: %s", (url, expected) => {
  expect(isYouTubeUrl(url)).toBe(expected);
});

test("only a longer event narrows its guests to a day, and only those who go", () => {
  const event: CommunityEvent = {
    id: 1,
    day_keys: ["2025-03-14", "2025-03-15"],
    attendees: [
      guest("mina", "going", "2025-03-15"),
      guest("dax", "going"),
      guest("siti", "interested"),
      guest("theo", "declined"),
    ],
  };
  // Joins the names in list order, so one string checks both who is shown and in which order, and
  // an empty list reads as "".
  const shown = (...given: Parameters<typeof participantLists>) =>
    participantLists(...given)
      .shown.map(({ username }) => username)
      .join();
  expect(shown(event, "going")).toBe("mina,dax");
  expect(shown(event, "going", "2025-03-15")).toBe("mina");
  expect(shown(event, "going", "2025-03-14")).toBe("");
  // Siti has picked no day and is still listed: a day is ignored for those who are only
  // interested.
  expect(shown(event, "interested", "2025-03-15")).toBe("siti");
  // The host has moved it since.
  expect(shown(event, "going", "2025-03-16")).toBe("mina,dax");
  // With a single day there is nothing to choose between, so dax, who named no day, stays in the
  // list.
  expect(shown({ ...event, day_keys: ["2025-03-15"] }, "going", "2025-03-15")).toBe("mina,dax");
  // Mina counts for the 15th only, and dax for neither day, hence 0 and 1.
  expect(participantLists(event, "going").days.map(({ count }) => count)).toEqual([0, 1]);
});

test("a record without its lists is an open event that wants nothing", () => {
  expect(standingIn({ id: 1 })).toMatchObject({
    isOpen: true,
    isGoing: false,
    isSignable: false,
    left: 0,
    lastsDays: false,
  });
});
