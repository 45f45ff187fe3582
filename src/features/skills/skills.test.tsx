/*
 * Runs the skill index and the skill page through openApp, with a test service that takes planned
 * answers by path and lets the tests read back the requests sent. A test queues its answers before
 * it opens the page or presses the button that asks for them. What is checked is what a player
 * finds on screen, plus, for the level filter, the query that went out.
 */
import { act, screen, userEvent } from "@testing-library/react-native";
import { openApp, press, sent, service } from "../../../test/openApp";

test("from the index to a skill, and to the charts of some levels", async () => {
  await openApp("/skill", "mina");
  await screen.findByRole("link", { name: /^Jumps, \d+ charts$/ });
  // The leading space and the capitals are deliberate: findTags trims and lowercases the search,
  // so " TWIST" still has to match Twists.
  await userEvent.type(
    screen.getByPlaceholderText("Search skills (e.g. bracket, twist, run)"),
    " TWIST",
  );
  expect(screen.queryByRole("link", { name: /^Jumps/ })).toBeNull();
  await press(/^Twists, \d+ charts$/, "link");
  expect(await screen.findByText("Singles · Lv. 9")).toBeOnTheScreen();

  await userEvent.type(screen.getByLabelText("Min level"), "12");
  expect(await screen.findByText("Singles · Lv. 12")).toBeOnTheScreen();
  const id = service.world.byName("mina")?.id;
  // The greedy pattern cuts everything up to the question mark, which leaves just the query string
  // to compare.
  const requests = () => sent(/skill\/twists/).map(([line]) => line.replace(/.*\?/, ""));
  expect(requests().at(-1)).toBe(`mode=both&min_level=12&sort=level_asc&user_id=${id}`);

  // With a minimum of 12 and a maximum of 8 the range is empty, so the page must explain itself
  // without sending another request. The count taken here proves that.
  const before = requests().length;
  await userEvent.type(screen.getByLabelText("Max level"), "8");
  expect(await screen.findByText("Min level must be ≤ max level")).toBeOnTheScreen();
  expect(screen.getByText("No charts match these filters.")).toBeOnTheScreen();
  expect(requests()).toHaveLength(before);
  await press("Reset");
  expect(await screen.findByText("Singles · Lv. 9")).toBeOnTheScreen();
});

test("a failed first load can be tried again, and odd records take only their own place", async () => {
  for (let i = 0; i < 3; i++) service.next("/api/songs/skill/runs", { status: 503 });
  await openApp("/skill/runs", "mina");
  expect(await screen.findByText("Planned failure 503", {}, { timeout: 5000 })).toBeOnTheScreen();
  const chart = { mode: "Single", level: "11" };
  // Of these four entries, null and 5 are not records at all and one title is an object. The
  // numeric title 1950 must still be readable as text in its link.
  const charts = [null, { ...chart, chart_id: 7, title: {} }, 5, { ...chart, title: 1950 }];
  const skill = {
    name: "Runs",
    description_segments: [null, { text: "Steps" }],
    pattern_images: 4,
  };
  service.next("/api/songs/skill/runs", { status: 200, body: { skill, charts } });
  await press("Try again");
  expect(await screen.findByText("Singles · Lv. 11")).toBeOnTheScreen();
  expect(screen.getByText("Steps")).toBeOnTheScreen();
  expect(screen.getByRole("link", { name: /1950, Single 11 No score$/ })).toBeOnTheScreen();
  await act(async () => {});
});

test("a skill that came twice leaves no row behind", async () => {
  // The slugs come out as runs, runs, jumps with counts 2, 1, 0. Sorting and then narrowing makes
  // the list reorder and drop rows, which is when React can leave a stale row behind if two share
  // a key.
  const skills = ["Runs", "Long runs", "Jumps"].map((name, place) => ({
    slug: place < 2 ? "runs" : "jumps",
    name,
    chart_count: 2 - place,
  }));
  service.next("/api/songs/skills/meta", { status: 200, body: { skills } });
  await openApp("/skill", "mina");
  await press("A → Z");
  await userEvent.type(screen.getByPlaceholderText(/^Search skills/), "jumps");
  expect(screen.queryByRole("link", { name: /runs/i })).toBeNull();
});
