/*
 * Checks which parts of a week challengeHome lets through, with records that hold just the fields
 * each case needs.
 */
import { challengeHome } from "./challengeHome";

const week = { week_key: "2026-W09" };
const award = (award_key: string, rank: number) => ({ award_key, rank, user_id: rank });

// The second case has a co-op place, yet a chart count of 0 hides the division all the same.
test.each([
  ["only other categories and no charts", { week, awards: [award("singles", 1)] }],
  ["co-op places without charts", { coopSummary: { chartCount: 0, top3: [{ rank: 1 }] } }],
  ["nothing at all", {}],
])("%s: nothing is shown", (_, home) => {
  expect(challengeHome(home)).toBeUndefined();
});

test("the podium is the first three of the overall places, as the service orders them", () => {
  // The ranks are out of order on purpose: sorting them would give 1, 2, 2 and fail. The singles
  // award in front must not use up a place.
  const awards = [award("singles", 1), ...[4, 2, 2, 1, 3].map((rank) => award("overall", rank))];
  expect(challengeHome({ awards })?.main?.podium.map(({ rank }) => rank)).toEqual([4, 2, 2]);
});

test("previews are of the main division, which may be left out", () => {
  // The first has no division and counts as main.
  const challengePreviews = [{ id: 1 }, { id: 2, division: "coop" }, { id: 3, division: "main" }];
  const shown = challengeHome({ week: { ...week, chart_count: 3 }, challengePreviews });
  expect(shown?.main?.previews.map(({ id }) => id)).toEqual([1, 3]);
});

test("co-op charts alone leave the main division out", () => {
  const coop = { chartCount: 2, participantCount: 0 };
  expect(challengeHome({ week, coopSummary: coop })).toEqual({
    weekKey: "2026-W09",
    main: undefined,
    coop,
  });
});
