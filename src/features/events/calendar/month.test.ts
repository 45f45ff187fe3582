/*
 * Checks how month keys are read, which span of time is requested for a month and which events are
 * listed in it. The results depend on the time zone, so the tests set it through the real process
 * environment, and it is put back after each.
 */
import { runInThisContext } from "node:vm";
import { agendaOf, monthSpan, parseMonthKey } from "./month";

// Jest hands its tests a copy of the environment, and only Node's own sets the zone.
const { env } = runInThisContext("process") as NodeJS.Process;
const ownZone = env.TZ;

// Assigning undefined would store the text "undefined" as the zone, so a variable that wasn't set
// has to be deleted.
afterEach(() => {
  if (ownZone) env.TZ = ownZone;
  else delete env.TZ;
});

test("only a whole month key chooses a month", () => {
  const asked = [
    "2025-03",
    "2025-13",
    "2025-00",
    "2025-3",
    "2025-03-01",
    "",
    undefined,
    ["2025-03"],
  ];
  expect(asked.map(parseMonthKey).filter(Boolean)).toEqual(["2025-03"]);
});

test.each([
  // The clocks change within these six weeks.
  [
    "Europe/London",
    "2025-03",
    "2025-02-24",
    "2025-02-24T00:00:00.000Z",
    "2025-04-06T23:00:00.000Z",
  ],
  ["Asia/Seoul", "2025-09", "2025-09-01", "2025-08-31T15:00:00.000Z", "2025-10-12T15:00:00.000Z"],
  [
    "America/New_York",
    "2026-02",
    "2026-01-26",
    "2026-01-26T05:00:00.000Z",
    "2026-03-09T04:00:00.000Z",
  ],
])("in %s, %s is asked for in whole days of the phone", (zone, month, day, from, to) => {
  env.TZ = zone;
  expect(monthSpan(month)).toMatchObject({ day, from, to });
});

test("an event is listed in the month in which it starts for the phone", () => {
  const events = [
    "2025-04-02T10:00:00Z",
    "2025-03-31T20:00:00Z",
    "soon",
    "2025-03-31T12:00:00Z",
  ].map((starts_at, id) => ({ id, starts_at }));
  // The ids are positions in the list above. "soon" has id 2 and appears in no month, as it can't
  // be read as a time.
  const listed = (month: string) => agendaOf(events, month).map(({ id }) => id);
  env.TZ = "Europe/London";
  expect([listed("2025-03"), listed("2025-04")]).toEqual([[3, 1], [0]]);
  // 20:00 UTC on 31 March is already 05:00 on 1 April in Seoul, so event 1 changes its month.
  env.TZ = "Asia/Seoul";
  expect([listed("2025-03"), listed("2025-04")]).toEqual([[3], [1, 0]]);
});
