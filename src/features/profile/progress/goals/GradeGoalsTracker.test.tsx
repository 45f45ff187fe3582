/*
 * Drives the tracker through presses and checks both what is on the screen and which requests were
 * sent for it. The tests share one set of analytics and render as the same player.
 */
import { screen, userEvent, waitFor } from "@testing-library/react-native";
import { press, sent, service } from "../../../../../test/openApp";
import { renderFor } from "../../../../../test/renderFor";
import { GradeGoalsTracker } from "./GradeGoalsTracker";

// The real one needs a page around it.
jest.mock("@/ui/usePageQuery", () => ({
  usePageQuery: jest.requireActual("@tanstack/react-query").useQuery,
}));

const bucket = (level: number, cleared_charts: number) => ({
  level,
  cleared_charts,
  total_charts: 60,
});
/**
 * Without competitive levels the tracker begins in Singles. The most clears are on 17 in Singles
 * and on 20 in Doubles, so these are the default levels. Only 18 exists in both modes.
 */
const analytics = {
  levels: {
    single: [bucket(17, 9), bucket(18, 4)],
    double: [bucket(18, 2), bucket(20, 5), bucket(21, 1)],
  },
};

const show = async (props: Partial<Parameters<typeof GradeGoalsTracker>[0]> = {}) => {
  const userId = String(service.world.byName("mina")?.id);
  return renderFor("mina", <GradeGoalsTracker userId={userId} analytics={analytics} {...props} />);
};
/**
 * Keeps what follows the question mark of each request, such as
 * `mode=Single&level=17&target_grade=S`.
 */
const asked = () => sent(/grade-goals/).map(([line]) => line.replace(/.*\?/, ""));

test("a level stays chosen in the other mode if it exists there, and is forgotten if not", async () => {
  await show();
  const choose = async (level: RegExp) => {
    await press(/^LEVEL/);
    await press(level);
  };
  // Doubles has an 18, so that choice stays. Singles has no 21, so the choice is dropped there,
  // and back in Doubles the default 20 is asked for.
  await choose(/^S18/);
  await press("Doubles");
  await choose(/^D21/);
  await press("Singles");
  await press("Doubles");
  await waitFor(() => expect(asked().at(-1)).toContain("level=20"));
  // Single 17 is shown twice but asked for once: its answer is still fresh for a minute.
  expect(asked()).toEqual(
    [
      "Single&level=17",
      "Single&level=18",
      "Double&level=18",
      "Double&level=21",
      "Double&level=20",
    ].map((goal) => `mode=${goal}&target_grade=S`),
  );
});

test("the first charts are shown, then all, and another target folds the list again", async () => {
  const opened: unknown[] = [];
  await show({ onChartPress: (id) => opened.push(id) });
  await press(/^Show \d+ more$/);
  await press("Show less");
  await press(/^Show \d+ more$/);
  await press(/^TARGET/);
  await press("SSS+");
  // The new target changes the key of the list, which mounts it again in its folded state.
  expect(await screen.findByRole("button", { name: /^Show \d+ more$/ })).toBeOnTheScreen();
  const [first] = screen.getAllByText(/pts to go$/);
  if (first) await userEvent.press(first);
  expect(opened).toHaveLength(1);
});

test("a failure says so, and can be tried again; without levels nothing is asked for", async () => {
  // One planned failure for each character, so three requests fail before one can succeed.
  for (const _ of "123") service.next("/api/songs/analytics/grade-goals", { status: 503 });
  const { show: showOther } = await show();
  expect(await screen.findByText("Planned failure 503", {}, { timeout: 5_000 })).toBeOnTheScreen();
  await press("Try again");
  expect(await screen.findByText(/achieved$/)).toBeOnTheScreen();
  const before = asked().length;
  // This tracker has no analytics and so no level, which keeps its query disabled: the number of
  // requests must not grow.
  await showOther(<GradeGoalsTracker key="other" userId="5" />);
  expect(screen.getByText("No charts at this level")).toBeOnTheScreen();
  expect(asked()).toHaveLength(before);
});
