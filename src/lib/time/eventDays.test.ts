/*
 * Checks two things that a calendar does with events: spreading each over the days it covers, and
 * picking a colour from its id. One list is grouped once, and the days are then read from that
 * map.
 */
import { eventTint, groupEventsByDay } from "./eventDays";

const event = (id: string, starts_at: string, ends_at?: string) => ({
  id,
  title: id,
  starts_at,
  ends_at,
});

test("events stand on each of their days in the order of their starts", () => {
  const byDay = groupEventsByDay([
    event("late", "2025-07-02T20:00:00"),
    event("long", "2025-07-01T20:00:00", "2025-07-22T20:00:00"),
    event("backwards", "2025-07-02T10:00:00", "2025-07-01T10:00:00"),
    event("to midnight", "2025-07-14T20:00:00", "2025-07-15T00:00:00"),
    event("some day", "soon", "2025-07-03T10:00:00"),
  ]);
  const ids = (day: string) => byDay.get(day)?.map(({ id }) => id);
  expect(ids("2025-07-01")).toEqual(["long"]);
  // "backwards" ends before it starts, so it has only its first day.
  expect(ids("2025-07-02")).toEqual(["long", "backwards", "late"]);
  expect(ids("2025-07-14")).toEqual(["long", "to midnight"]);
  expect(ids("2025-07-15")).toEqual(["to midnight"]);
  // "long" is cut at 14 days, 1 to 14 July, "to midnight" adds the 15th, and "soon" adds none.
  expect(byDay.size).toBe(15);
});

test("an event keeps its colour on every phone", () => {
  // The hash of the second is the lowest number of 32 bits.
  expect(["a", "polygenelubricants"].map(eventTint)).toEqual(["#B06BFF", "#FFB84D"]);
});
