/*
 * Drives createSearch against a test service, without a screen: which answers are kept, how pages
 * are added and what happens after failures. Each test makes a search of its own; reaches and
 * settles wait for its state, while searches lists the filters that were sent as queries.
 */
import { waitFor } from "@testing-library/react-native";
import { pace } from "../../../demo/world/pace";
import { sent, service, signInAs } from "../../../test/openApp";
import { createSearch, type Search } from "./search";

const queryPath = "POST /api/chart-search/query";
const searches = () => sent(/chart-search\/query/).map(([, { filter }]) => filter);

const reaches = (search: Search, phase: string) =>
  waitFor(() => expect(search.get().phase).toBe(phase));
/**
 * loadMore sets isLoadingMore before it first waits, so this can't pass before a page that was
 * just asked for is back.
 */
const settles = (search: Search) => waitFor(() => expect(search.get().isLoadingMore).toBe(false));

async function searched() {
  const search = createSearch();
  search.submitFilter();
  await reaches(search, "answered");
  return search;
}

beforeEach(async () => {
  pace.factor = 0;
  await signInAs("mina");
});

test("the latest request wins, and none after a reset", async () => {
  const search = createSearch();
  const release = service.hold("POST /api/chart-search/translate");
  search.askExample("d23s");
  search.patchFilter({ subject: "my_scores" });
  search.submitFilter();
  await reaches(search, "answered");
  // The question's answer comes after the search's. It no longer belongs to the latest request, so
  // it must change neither filter nor answer.
  release();
  await new Promise((done) => setTimeout(done, 50));
  expect(search.get()).toMatchObject({ phase: "answered", filter: { subject: "my_scores" } });
  expect(search.get().answer?.filter.subject).toBe("my_scores");

  search.submitFilter();
  // reset makes the request still under way count as outdated, so its rows don't turn up later.
  // The question and the subject stay.
  search.reset();
  await new Promise((done) => setTimeout(done, 50));
  expect(search.get()).toMatchObject({ phase: "new", rows: [], question: "d23s" });
  expect(search.get().filter).toEqual({ subject: "my_scores", levels: [], limit: 50 });
});

test("further pages belong to the answer, not to what is edited since", async () => {
  const search = await searched();
  search.patchFilter({ mode: "Double" });
  // The second call finds a page already loading and does nothing, hence one query at offset 50.
  // That query has no mode, since it builds on the answer's filter.
  search.loadMore();
  search.loadMore();
  await settles(search);
  expect(search.get().rows).toHaveLength(100);
  expect(searches().map(({ offset, mode }) => [offset, mode])).toEqual([
    [0, undefined],
    [50, undefined],
  ]);
});

test.each([
  ["failed", { status: 500 }, "Planned failure 500"],
  ["was empty", { status: 200, body: { rows: [], filter: {}, meta: { has_more: true } } }, ""],
])("a page that %s waits for the next scroll by hand", async (_, reply, error) => {
  const search = await searched();
  service.next(queryPath, reply);
  search.loadMore();
  await settles(search);
  expect(search.get()).toMatchObject({ error, phase: "answered" });
  expect(search.get().rows).toHaveLength(50);

  // Neither call sends anything: loadMore is refused after a stall, and a scroll by hand only
  // helps once 1,000 ms have passed. Moving the clock on by 2,000 ms below ends that rest without
  // a real wait.
  search.loadMore();
  search.onScrollByHand();
  expect(searches()).toHaveLength(2);
  const now = Date.now();
  jest.spyOn(Date, "now").mockReturnValue(now + 2_000);
  search.onScrollByHand();
  await settles(search);
  jest.restoreAllMocks();
  expect(search.get()).toMatchObject({ error: "" });
  expect(search.get().rows).toHaveLength(100);
});

test("one question is asked once, and leaves alone what is edited meanwhile", async () => {
  const search = createSearch();
  const release = service.hold("POST /api/chart-search/translate");
  search.askExample("d23s");
  search.askExample("d23s");
  // Remembered as an edit and laid over the translated filter, which brings the levels.
  search.patchFilter({ release: "phoenix2" });
  release();
  await reaches(search, "answered");
  expect(sent(/chart-search\/translate/)).toHaveLength(1);
  expect(search.get().filter).toMatchObject({ levels: [23], release: "phoenix2" });
});

test("a failed search shows no rows of the one before, and can be repeated", async () => {
  const search = await searched();
  service.next(queryPath, { status: 503 });
  search.submitFilter();
  await reaches(search, "failed");
  expect(search.get()).toMatchObject({ rows: [], error: "Planned failure 503" });
  search.loadMore();
  expect(searches()).toHaveLength(2);
  // After a failed search this sends the same filter again, rather than asking for a next page.
  search.tryAgain();
  await reaches(search, "answered");
  expect(search.get().rows).toHaveLength(50);
});
