/*
 * Walks the chart search page through one session: a typed question, a changed filter, a second
 * search that finds nothing and a third that fails. The order matters, as each search starts from
 * the filter that the one before left behind. The service helper holds a request back or makes it
 * fail, and sent shows what went out.
 */
import { screen, userEvent } from "@testing-library/react-native";
import { pace } from "../../../demo/world/pace";
import { openApp, press, sent, service } from "../../../test/openApp";

beforeEach(() => {
  pace.factor = 0;
});

const query = "POST /api/chart-search/query";

test("a question is read as a filter, which is changed and searched again", async () => {
  await openApp("/chart-search", "mina");
  expect(await screen.findByText("Ask a question to start")).toBeOnTheScreen();
  await userEvent.type(screen.getByLabelText("Question"), "  d23s with no recorded tier ");
  await press("Ask");
  expect(await screen.findByText("Catalogue · Double · Lv 23 · no tier")).toBeOnTheScreen();

  await press("Filters, 3 set");
  await press("24");
  await press("Versus");
  expect(screen.queryByText("COMMUNITY TIER")).toBeNull();
  // The charts that are still shown were found by the question.
  expect(screen.getByText(/^\d+ of \d+ charts$/)).toBeOnTheScreen();
  await userEvent.type(screen.getByLabelText("Second player"), "newcomer");
  // Keeps the request open until release is called, so the next check runs while the search is
  // under way and would catch an empty message that shows too early.
  const release = service.hold(query);
  await press("Search");
  expect(screen.queryByText("Nothing matched")).toBeNull();
  release();
  expect(await screen.findByText(/^mina and newcomer have no charts in common/)).toBeOnTheScreen();
  // Level 23 came from the question and 24 from the sheet; both go out together.
  expect(sent(/chart-search\/query/).at(-1)?.[1].filter).toMatchObject({
    subject: "compare",
    levels: [23, 24],
    compare: { username: "newcomer" },
    offset: 0,
  });

  service.next(query, { status: 503 });
  // Mode, levels, tier and rival make four: the two levels count as one condition.
  await press("Filters, 4 set");
  await press("Search");
  expect(await screen.findByText("Planned failure 503")).toBeOnTheScreen();
  expect(screen.queryByText("Nothing matched")).toBeNull();
});
