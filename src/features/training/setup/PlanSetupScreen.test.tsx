/*
 * Drives the setup page through the whole app as a player would, then asks the service what it
 * holds. The app and ask share one service, so ask can both check an outcome and act as another
 * device. Timing is staged in two ways: service.hold keeps an answer back until the returned
 * function is called, and service.next sets the coming answer for a path. Either has to be in
 * place before the press that sends the request.
 */
import { act, screen, userEvent } from "@testing-library/react-native";
import { queryClient } from "@/api/queryClient";
import type { TrainingPlanOverview } from "@/api/records/trainingPlans";
import { planOverviewQuery } from "@/kit/plan/queries";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { createAsk } from "../../../../demo/ask";
import { openApp, press, sent, service } from "../../../../test/openApp";

const ask = createAsk(service);
/**
 * Asks the service directly and not the app's query cache, so expectations built on it are about
 * what was stored.
 */
const overviewOf = async (name: string) =>
  (await ask<TrainingPlanOverview>("/api/training-plans/overview", name)).answer;

/**
 * Serves as the sign that a save is through: the page has closed and the plan tab is selected.
 */
const seePlanTab = async () =>
  expect(await screen.findByRole("tab", { name: "PLAN", selected: true })).toBeOnTheScreen();

/**
 * Navigates without a press, so the updates have to be wrapped in act here.
 */
const editPlan = () => act(async () => openPath(links.planSetup({ edit: 1 })));

/**
 * Clears first, because the field may hold a preset's name or an earlier entry that the typing
 * would extend.
 */
const fill = async (label: string, text: string) => {
  const field = await screen.findByLabelText(label);
  await userEvent.clear(field);
  await userEvent.type(field, text);
};

/**
 * Leaves out reads, so a test can compare the exact order of writes.
 */
const writes = () => sent(/^(PUT|POST) \/api\/training-plans/);

test("a newcomer starts a plan from a preset, and it is there", async () => {
  await openApp("/training-plan/setup", "newcomer");
  // The form opens with the first preset filled in; pressing the second has to replace the name.
  const { presets } = await overviewOf("newcomer");
  expect(await screen.findByDisplayValue(presets[0]?.name ?? "")).toBeOnTheScreen();
  await press(new RegExp(`^${presets[1]?.name}`));
  await press("Pumbility");
  await fill("TARGET PUMBILITY", "12,000");
  const start = service.hold("POST /api/training-plans");
  await press("Start the plan");
  // Nothing that is known from before may offer to build a plan again.
  const answer = service.hold("/api/training-plans/overview");
  await act(async () => start());
  await seePlanTab();
  expect(screen.queryByText("Build my plan")).toBeNull();
  answer();
  // The settings go out before the plan is created.
  expect(writes().map(([line]) => line)).toEqual([
    "PUT /api/training-plans/settings",
    "POST /api/training-plans",
  ]);
  // The typed "12,000" has to arrive as the number 12000.
  expect((await overviewOf("newcomer")).plan).toMatchObject({
    name: presets[1]?.name,
    goal: { type: "pumbility", target: 12000 },
  });
});

test("a plan starts although its page is left at once", async () => {
  await openApp("/training", "newcomer");
  await act(async () => openPath(links.planSetup()));
  await fill("PLAN NAME", "Mine");
  // With the overview held, the page is left while the start still waits. The plan has to be
  // created after that, with no page behind it.
  const answer = service.hold("/api/training-plans/overview");
  await press("Start the plan");
  await press("Back");
  expect(screen).toHavePathname("/training");
  await act(async () => answer());
  await press("PLAN", "tab");
  expect(await screen.findByRole("heading", { name: "Mine" })).toBeOnTheScreen();
});

test("the form comes, although it is opened again while a plan is being started", async () => {
  await openApp("/training", "newcomer");
  await act(async () => openPath(links.planSetup()));
  await screen.findByLabelText("PLAN NAME");
  const answer = service.hold("POST /api/training-plans");
  await press("Start the plan");
  await press("Back");
  await act(async () => openPath(links.planSetup()));
  // Moves the clock without firing timers, so the answer comes at a later time than the second
  // opening of the page.
  jest.setSystemTime(Date.now() + 500);
  await act(async () => answer());
  expect(await screen.findByLabelText("PLAN NAME")).toBeOnTheScreen();
});

test("a plan is changed as it stands now, not as it was when last seen", async () => {
  await openApp("/training", "mina");
  const { plan } = await overviewOf("mina");
  const key = planOverviewQuery(String(service.world.byName("mina")?.id)).queryKey;
  // Puts an outdated overview into the cache, one that says there is no plan. The form must wait
  // for the held answer instead of opening from this.
  queryClient.setQueryData<TrainingPlanOverview>(key, {
    ...(await overviewOf("mina")),
    has_plan: false,
  });
  const answer = service.hold("/api/training-plans/overview");
  await editPlan();
  expect(screen.queryByLabelText("PLAN NAME")).toBeNull();
  answer();
  expect(await screen.findByDisplayValue(plan?.name ?? "")).toBeOnTheScreen();

  await fill("PLAN NAME", "Mine");
  await fill("WEIGHT (KG) · FOR CALORIE ESTIMATES", "70,5");
  // Fails one save only. The fields have to survive it, so that the second press sends the same
  // edits.
  service.next(`PUT /api/training-plans/${plan?.id}`, {
    status: 500,
    body: { error: "The coach is busy" },
  });
  await press("Save changes");
  expect(await screen.findByText("Could not save the plan")).toBeOnTheScreen();
  expect(screen.getByText("The coach is busy")).toBeOnTheScreen();
  await press("OK");
  expect(screen.getByDisplayValue("Mine")).toBeOnTheScreen();

  await press("Save changes");
  await seePlanTab();
  const now = await overviewOf("mina");
  expect(now.plan).toMatchObject({ id: plan?.id, name: "Mine", template: plan?.template });
  // The comma in "70,5" is read as a decimal sign.
  expect(now.settings.weight_kg).toBe(70.5);
});

test("what another phone has changed of the plan stays", async () => {
  await openApp("/training", "mina");
  const { plan } = await overviewOf("mina");
  await editPlan();
  await fill("PLAN NAME", "Mine");
  const goal = { type: "pumbility", metric: "overall", target: 12_000, start_value: 0 };
  // Changes the goal behind the open form. The save may send only what the player touched, the
  // name, and has to keep this goal.
  await ask(`/api/training-plans/${plan?.id}`, "mina", "PUT", { ...plan, goal });
  await press("Save changes");
  await seePlanTab();
  expect((await overviewOf("mina")).plan).toMatchObject({ name: "Mine", goal });
});

test("edits go into the plan that has taken the place of the former one, once that was told", async () => {
  await openApp("/training", "mina");
  const { plan } = await overviewOf("mina");
  await editPlan();
  await fill("PLAN NAME", "Mine");
  // Creates another plan in place of the one being edited. Each of the next two saves stops at a
  // notice, and only the third writes.
  await ask("/api/training-plans", "mina", "POST", { ...plan, id: undefined, name: "A coach’s" });
  for (const told of [/^This plan has ended meanwhile/, /^The same has been changed meanwhile/]) {
    await press("Save changes");
    await screen.findByText(told);
    await press("OK");
  }
  await press("Save changes");
  await seePlanTab();
  expect((await overviewOf("mina")).plan?.name).toBe("Mine");
});

test("a change whose answer was lost is found, in whatever form the service tells the settings", async () => {
  await openApp("/training", "mina");
  const { plan, settings, ...rest } = await overviewOf("mina");
  await editPlan();
  await fill("PLAN NAME", "Mine");
  await fill("WEIGHT (KG) · FOR CALORIE ESTIMATES", "61");
  // The write is answered with an error, so the app has to find out from the overview whether it
  // went through.
  service.next(`PUT /api/training-plans/${plan?.id}`, { status: 504, afterwards: true });
  // The save reads the plan first.
  service.next("/api/training-plans/overview", {});
  // The weight comes as "61.00" and the timezone is missing. Both still have to count as what was
  // sent, or the save would be reported as failed.
  const told = { ...settings, timezone: undefined, weight_kg: "61.00" };
  const body = { ...rest, plan: { ...plan, name: "Mine" }, settings: told };
  service.next("/api/training-plans/overview", { status: 200, body });
  await press("Save changes");
  await seePlanTab();
});

test("a plan that ends elsewhere leaves its fields, and another one is ended only when asked", async () => {
  await openApp("/training", "mina");
  const { plan } = await overviewOf("mina");
  await editPlan();
  await fill("PLAN NAME", "Mine");
  // Ends the plan behind the form. The typed name stays, and the button now starts a plan instead
  // of saving changes.
  await ask(`/api/training-plans/${plan?.id}/end`, "mina", "POST", { status: "abandoned" });
  await press("Save changes");
  await screen.findByText(/^This plan has ended meanwhile/);
  await press("OK");
  expect(screen.getByDisplayValue("Mine")).toBeOnTheScreen();

  await ask("/api/training-plans", "mina", "POST", { ...plan, name: "A coach’s" });
  await press("Start the plan");
  await screen.findByText("End “A coach’s”?");
  // Checked while the question is open: the other plan must not end before the player agrees.
  expect((await overviewOf("mina")).plan?.name).toBe("A coach’s");
  await press("Start the new plan");
  await seePlanTab();
  expect((await overviewOf("mina")).plan).toMatchObject({ name: "Mine", template: plan?.template });
});

test("changes are only dropped when the player says so", async () => {
  await openApp("/training", "mina");
  await editPlan();
  // Reads the name as shown, so it can be typed back exactly; the form then counts as unchanged
  // and Back asks nothing.
  const name = (await screen.findByLabelText("PLAN NAME")).props.value;
  await fill("PLAN NAME", "Mine");
  // Back to what it was: nothing to ask about.
  await fill("PLAN NAME", name);
  await press("Back");
  expect(screen).toHavePathname("/training");

  await editPlan();
  await fill("PLAN NAME", "Mine");
  await press("Back");
  expect(await screen.findByText("Discard changes?")).toBeOnTheScreen();
  await press("Cancel");
  expect(screen.getByDisplayValue("Mine")).toBeOnTheScreen();
  // The page's own way back has to ask just like the Back button.
  await press(/^Back to the plan/);
  await press("Discard");
  expect(screen).toHavePathname("/training");

  // After a discard the page starts from the stored plan, without the dropped name.
  await editPlan();
  await screen.findByLabelText("PLAN NAME");
  expect(screen.queryByDisplayValue("Mine")).toBeNull();
  await press("Back");
  expect(screen).toHavePathname("/training");
});

test("a plan that is saved late moves nobody who has left, and a failed one is still there", async () => {
  await openApp("/training", "mina");
  await editPlan();
  await fill("PLAN NAME", "Mine");
  // The settings write fails when released, by which time the player is on the progress page. The
  // message has to appear there without moving them.
  const fail = service.hold("PUT /api/training-plans/settings", { status: 500 });
  await press("Save changes");
  await press("Back");
  await act(async () => openPath(links.planProgress()));
  await act(async () => fail());
  expect(await screen.findByText("Could not save the plan")).toBeOnTheScreen();
  await press("OK");
  expect(screen).toHavePathname("/training-plan/progress");

  // A coach changes another part of the plan meanwhile.
  const { plan } = await overviewOf("mina");
  // The form opened next has to join two sources: the unsaved name "Mine" and the 11 weeks stored
  // here.
  await ask(`/api/training-plans/${plan?.id}`, "mina", "PUT", { ...plan, weeks: 11 });
  await editPlan();
  expect(await screen.findByDisplayValue("Mine")).toBeOnTheScreen();
  expect(screen.getByText("11")).toBeOnTheScreen();
  const succeed = service.hold("PUT /api/training-plans/settings");
  await press("Save changes");
  await press("Back");
  await act(async () => succeed());
  expect(await screen.findByText(/Mine · week/)).toBeOnTheScreen();
  expect(screen).toHavePathname("/training-plan/progress");

  // Whoever has come back meanwhile sees the page end with that save.
  await editPlan();
  await fill("PLAN NAME", "Mine too");
  const finish = service.hold("PUT /api/training-plans/settings");
  await press("Save changes");
  await press("Back");
  // Opens the page again while its save is still held. It shows the name being saved, and closes
  // once that save is done.
  await editPlan();
  expect(await screen.findByDisplayValue("Mine too")).toBeOnTheScreen();
  await act(async () => finish());
  await seePlanTab();
});

test("the first load can be repeated", async () => {
  await openApp("/training", "mina");
  // Three failed answers and ten seconds of timers let the automatic repeats run out. The request
  // behind "Try again" then gets the normal answer.
  for (let tries = 0; tries < 3; tries++) {
    service.next("/api/training-plans/overview", { status: 500, body: {} });
  }
  await act(async () => openPath(links.planSetup()));
  await act(async () => jest.advanceTimersByTimeAsync(10_000));
  await press("Try again");
  expect(await screen.findByLabelText("PLAN NAME")).toBeOnTheScreen();
});

test("a game id on hard judge is found, whether its number comes as text or not", async () => {
  const [marked] = (await overviewOf("mina")).settings.hj_game_nos;
  // Turns the stored id into the other type, text into a number or a number into text, so a strict
  // comparison would fail.
  const other = typeof marked === "string" ? Number(marked) : String(marked);
  const game_ids = [
    { game_no: other, name: "ALT" },
    { game_no: 1, name: "MAIN" },
  ];
  service.next("/api/piugame/game-ids", { status: 200, body: { game_ids } });
  await openApp("/training-plan/setup?edit=1", "mina");
  expect(await screen.findByRole("button", { name: "ALT", selected: true })).toBeOnTheScreen();
  await press("ALT");
  await press("MAIN");
  await press("Save changes");
  await seePlanTab();
  // Pressing ALT has to remove the id despite its other type, which leaves only the 1 of MAIN.
  expect((await overviewOf("mina")).settings.hj_game_nos).toEqual([1]);
});
