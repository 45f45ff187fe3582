/*
 * Checks that a failure or an odd record in the insights harms only its own part of the screen.
 * Each test starts from the loaded 30-day view and lines up the service's next answers before the
 * press that asks for them.
 */
import { screen } from "@testing-library/react-native";
import { pace } from "../../../../../demo/world/pace";
import { openApp, press, service } from "../../../../../test/openApp";

const refuse = (path: string) => {
  const answer = { status: 503, body: { error: "Not today." } };
  // Three refusals in a row, so that a request which is repeated after a failure doesn't get a
  // good answer too early. The longer wait in `isRefused` leaves time for that.
  for (const _ of "123") service.next(`/api/instagram/insights/${path}`, answer);
};
const isRefused = () => screen.findByText("Not today.", {}, { timeout: 5_000 });

beforeEach(async () => {
  pace.factor = 0;
  await openApp("/control-panel?section=instagram", "admin");
  await press(/^Insights/);
  await screen.findAllByText("30-day organic total");
});

test("a window that can't be read leaves the others, and the posts", async () => {
  refuse("overview");
  await press("90 days", "tab");
  await isRefused();
  expect(screen.getByText("TOP RECENT CONTENT")).toBeOnTheScreen();
  await press("7 days", "tab");
  expect((await screen.findAllByText("7-day organic total")).length).toBeGreaterThan(1);
});

test("a post shows what the list has of it while its figures are missing", async () => {
  // Chosen before the post is opened, to see at the end that the ranking has outlived the visit.
  await press("Views", "tab");
  refuse("media/");
  await press(/^Open insights for Beginners’ hour, week one against week six Reel/);
  await isRefused();
  expect(screen.getByText("Beginners’ hour, week one against week six")).toBeOnTheScreen();
  await press("Try again");
  await screen.findByText("Average watch time");
  await press("All content");
  expect(screen.getByRole("tab", { name: "Views" })).toBeSelected();
});

test("an odd metric takes only itself", async () => {
  // `findByText` fails on more than one match, so exactly one tile is expected: the null is
  // dropped, while "reach" keeps its tile in spite of its odd `values`.
  const metrics = [null, { name: "reach", kind: "total", values: {} }];
  service.next("/api/instagram/insights/overview", { status: 200, body: { metrics } });
  await press("7 days", "tab");
  await screen.findByText("7-day organic total");
});
