/*
 * Plays administrators' work through the real screens against a demo service whose world the tests
 * can read and change. `service.next` and `service.hold` plan failures or delay answers, and the
 * tests then look at the screen, the requests sent and the records in the world. Some tests open
 * the whole app, others just the setup sheet with a mocked `onClose`. Changes made directly to the
 * world stand for another administrator, and the sheet learns of them only when it reads again.
 */
import { act, screen, userEvent, waitFor } from "@testing-library/react-native";
import { queryClient } from "@/api/queryClient";
import { isTeamBattle } from "@/kit/tournament/formats";
import { todayKey } from "@/lib/time/days";
import { isOpen, playOut } from "../../../../demo/world/tournaments/matches";
import { phasesOf } from "../../../../demo/world/tournaments/records";
import { findTournament, tournamentsOf } from "../../../../demo/world/tournaments/tournaments";
import { openApp, press, sent, service } from "../../../../test/openApp";
import { renderFor } from "../../../../test/renderFor";
import { TournamentSetupSheet } from "./TournamentSetupSheet";

/**
 * The newest tournament is taken to be the last in the world's list, so this is meant to be called
 * after the creation.
 */
const created = () => tournamentsOf(service.world).all().at(-1);
/**
 * Keeps the request line and drops the body. Reads are left out, so polls can't disturb the
 * expected order.
 */
const writes = () => sent(/^(POST|PUT|DELETE) \/api\/(tournaments|phases)/).map(([line]) => line);
const onClose = jest.fn();

// The mock and the query cache outlive a single test: without this, calls would add up and a sheet
// could open on data from the test before.
beforeEach(() => {
  onClose.mockClear();
  queryClient.clear();
});

const openSetup = (tournamentId?: string) =>
  renderFor("admin", <TournamentSetupSheet visible {...{ tournamentId, onClose }} />);

/** Where a phase with results is taken out. */
async function saveWithLoss() {
  await press("Save changes");
  await press("Delete and save");
}

/**
 * The pattern wants one run of non-blanks, a space and the full label, so that `Gauntlet` matches
 * the button with its icon but not a longer text containing the word.
 */
async function addPhase(format: string) {
  await press("+ Phase");
  await press(new RegExp(`^\\S+ ${format}$`));
}

// The long way round: create, fill the roster, start, play and complete. Three players are added
// because the first phase can't be started with fewer than two.
test("a tournament, from its setup to its placings", async () => {
  await openApp("/tournaments", "admin");
  await press("New tournament");
  await userEvent.type(await screen.findByLabelText("NAME"), "Cup");
  await press("Single Elimination");
  await press("Create tournament");

  await press("Players", "tab");
  await press("+ Manage roster (0)");
  const search = await screen.findByPlaceholderText("Search Tavoro users by name…");
  // Waits for “Added” before the next search, so an addition is finished before its result
  // disappears from the list.
  for (const name of ["mina", "newcomer", "frontdesk"]) {
    await userEvent.clear(search);
    await userEvent.type(search, name);
    await press(new RegExp(`@${name}.*Add$`));
    await screen.findByRole("button", { name: new RegExp(`@${name}.*Added$`) });
  }
  await press("Close");
  await press("▶ Start Single Elimination");
  await screen.findByText(/matches played\./);

  const cup = created();
  if (!cup) throw new Error("No tournament");
  for (const match of cup.phases.flatMap(({ matches }) => matches)) {
    // Asked anew for each match, as playing one may change those that follow it.
    if (isOpen(match)) playOut(service.world, cup, match);
  }
  // The matches were played in the world, behind the app's back, so the cached ones must be read
  // again before the button to complete appears.
  await act(() => queryClient.invalidateQueries());
  await press("Complete Single Elimination");
  await waitFor(() => expect(screen.queryByText("RUN TOURNAMENT")).toBeNull());
  expect(cup.phase).toBe("COMPLETED");
  expect(cup.phases[0]?.placings).toHaveLength(3);
});

// Goes through a chain of failures on one sheet: a creation that was carried out but answered with
// 500, reads that fail, a phase refused, and a phase stored without a proper answer. At the end
// there must be exactly one more tournament, with one phase.
test("a setup whose requests have failed creates nothing twice when saved again", async () => {
  await openSetup();
  const name = screen.getByLabelText("NAME");
  await userEvent.type(name, " Cup ");
  await addPhase("Gauntlet");
  const count = tournamentsOf(service.world).all().length;

  // Carried out, which nobody can tell.
  const answer = service.hold("POST /api/tournaments", { status: 500, afterwards: true });
  // The answer is held so that the failure of the following read can be planned first; the sheet
  // then can't find out whether the tournament was created.
  await press("Create tournament");
  service.next("GET /api/tournaments", { status: 500 });
  await act(async () => answer());
  await screen.findByText(/^No answer came/);
  // The stored tournament was sent under the earlier name. The field now holds “ Cup 2”, and the
  // name expected at the end, “Cup 2”, shows that the same record was renamed and the blanks
  // trimmed.
  await userEvent.type(name, "2");
  service.next("GET /api/tournaments", { status: 500 });
  await press("Create tournament");
  await screen.findByText(/^Nothing was done/);
  service.next("POST /api/phases", { status: 500 });
  await press("Create tournament");
  await screen.findByText("Planned failure 500");
  // Takes out the phase that a new setup starts with, which leaves the Gauntlet alone.
  await press("Remove phase 1");
  // Carried out, and found.
  service.next("POST /api/phases", { status: 500, afterwards: true });
  await press("Create tournament");
  await waitFor(() => expect(onClose).toHaveBeenCalled());
  expect(tournamentsOf(service.world).all()).toHaveLength(count + 1);
  expect(created()?.name).toBe("Cup 2");
  expect(created()?.phases.map(({ format }) => format)).toEqual(["gauntlet"]);
});

// The older team battle gets the new one's name and day, so these two can't tell them apart. After
// failures with 502 and 503, the third save must create its own tournament and leave the older one
// without phases.
test("a new tournament isn't taken for an older one of the same name and day", async () => {
  const older = tournamentsOf(service.world).all().find(isTeamBattle);
  if (!older) throw new Error("No team battle");
  const { id, config, location } = older;
  Object.assign(older, { name: "Cup", date: todayKey() });
  await openSetup();
  await userEvent.type(screen.getByLabelText("NAME"), "Cup");
  for (const status of [502, 503]) {
    service.next("POST /api/tournaments", { status });
    await press("Create tournament");
    await screen.findByText(`Planned failure ${status}`);
  }
  await press("Create tournament");
  await waitFor(() => expect(onClose).toHaveBeenCalled());
  expect(older).toMatchObject({ id, config, location, phases: [] });
  expect(created()).toMatchObject({ name: "Cup", phases: [{ format: "round_robin" }] });
});

// With the phase a new setup starts with, the Gauntlet makes two stages. One of them is stored and
// the other refused, hence “1 of 2”.
test("what is stored of a new tournament is told, and can be gone on with when the rest is discarded", async () => {
  await openApp("/tournaments", "admin");
  await press("New tournament");
  await userEvent.type(await screen.findByLabelText("NAME"), "Half a cup");
  await addPhase("Gauntlet");
  // The first phase request is held until the 403 for the next is planned. Letting it go then
  // stores the first stage, and the second fails.
  const fail = service.hold("POST /api/phases");
  await press("Create tournament");
  service.next("POST /api/phases", { status: 403 });
  await act(async () => fail());
  await screen.findByText(
    /^The tournament is in everybody’s list, with 1 of 2 stages\. Save again/,
  );
  await press("Close");
  await screen.findByText(/with 1 of 2 stages\. You can go on with it on its page/);
  // Discarding gives up the unsaved stage only: the tournament itself exists by now, and its page
  // opens.
  await press("Discard");
  expect(screen).toHavePathname(`/tournament/${created()?.id}`);
});

// From phases 1, 2, 3 the first is removed, the third moved before the second and a new one added:
// 3, 2, new. The requests must come in that order, with the deletion at the end, so a failure on
// the way has not yet cost any results.
test("a save sends what has changed in its order, and removes last, once asked if it takes results", async () => {
  const id = String(
    tournamentsOf(service.world)
      .all()
      .find(({ phases }) => phases.length === 3)?.id,
  );
  const [first, second, third] = findTournament(service.world, id)?.phases ?? [];
  await openSetup(id);
  await press("Remove phase 1");
  await press("Move phase 2 up");
  await addPhase("Best 15");
  // Without the phase, as a change may be answered.
  service.next("PUT /api/phases", { status: 200, body: true, afterwards: true });
  await press("Save changes");
  await screen.findByText(/^This removes “.*”, with all matches and results\./);
  // Until the question is answered, not even the harmless changes are sent.
  expect(writes()).toEqual([]);
  await press("Delete and save");
  await waitFor(() => expect(onClose).toHaveBeenCalled());
  expect(writes()).toEqual([
    `PUT /api/tournaments/${id}`,
    `PUT /api/phases/${third?.id}`,
    `PUT /api/phases/${second?.id}`,
    "POST /api/phases",
    `DELETE /api/phases/${first?.id}`,
  ]);
  // Requests without a `phase_order`, such as the deletion, add nothing here. The three phases
  // that stay get 1, 2 and 3 without a gap.
  const orders = sent(/phases/).flatMap(([, body]) => body?.phase_order ?? []);
  expect(orders).toEqual([1, 2, 3]);
});

// While the sheet is open, the name is changed and a phase taken away elsewhere. The poll must not
// touch the typed name. As `onClose` is a mock, the sheet stays mounted after discarding, and the
// field then shows the name stored meanwhile.
test("typed text survives polls, and is given up only when asked", async () => {
  const tournament = tournamentsOf(service.world)
    .all()
    .find(({ phases }) => phases.length > 1);
  if (!tournament) throw new Error("No tournament");
  await openSetup(String(tournament.id));
  const name = await screen.findByLabelText("NAME");
  await userEvent.type(name, "!");
  const typed = `${tournament.name}!`;
  tournament.name = "Renamed elsewhere";
  tournament.phases.pop();
  await act(() => queryClient.invalidateQueries());
  expect(name).toHaveDisplayValue(typed);

  await press("Close");
  await press("Discard");
  expect(onClose).toHaveBeenCalled();
  expect(name).toHaveDisplayValue("Renamed elsewhere");
});

// Edits here and elsewhere touch different fields, before and after a save that fails on its way.
// Both sides' changes must survive: the two exclamation marks typed here, and the location, the
// “Warm-up” and the “Finals” from elsewhere.
test("what two administrators change in the same setup is all there", async () => {
  const tournament = tournamentsOf(service.world)
    .all()
    .find(({ phases }) => phases.length === 3);
  const [first, second] = tournament?.phases ?? [];
  if (!(tournament && first && second)) throw new Error("No tournament");
  await openSetup(String(tournament.id));
  await userEvent.type(await screen.findByLabelText("NAME"), "!");
  await userEvent.type(screen.getByLabelText("PHASE NAME (OPTIONAL)"), "!");
  const name = `${tournament.name}!`;
  second.name = "Warm-up";
  service.next("PUT /api/phases", { status: 503 });
  await press("Save changes");
  await screen.findByText("Planned failure 503");

  tournament.location = "Busan";
  // A phase this sheet has never seen. It must be neither deleted as missing from the setup nor
  // created again.
  const added = { ...second, id: 999, name: "Finals", matches: [], placings: [] };
  tournament.phases.push(added);
  await press("Save changes");
  await waitFor(() => expect(onClose).toHaveBeenCalled());
  expect(tournament).toMatchObject({ name, location: "Busan" });
  expect(tournament.phases.map((phase) => phase.name)).toEqual([
    expect.stringMatching(/!$/),
    "Warm-up",
    expect.anything(),
    "Finals",
  ]);
  // Nothing was added or removed here, so the save has to do with changes alone.
  expect(writes()).not.toContainEqual(expect.stringMatching(/^(POST|DELETE)/));
});

// The new phase is stored before the deletion fails. The second save has only the deletion left to
// do: three phases less one plus one make three, with a single creation sent in all.
test("a save that failed half-way goes on, without taking its own work for somebody else's", async () => {
  const tournament = tournamentsOf(service.world)
    .all()
    .find(({ phases }) => phases.length === 3);
  await openSetup(String(tournament?.id));
  await press("Remove phase 1");
  await addPhase("Best 15");
  service.next("DELETE /api/phases", { status: 500 });
  await saveWithLoss();
  await screen.findByText("Planned failure 500");
  await saveWithLoss();
  await waitFor(() => expect(onClose).toHaveBeenCalled());
  expect(tournament?.phases).toHaveLength(3);
  expect(sent(/^POST .api.phases/)).toHaveLength(1);
});

// The new phase is moved to second place, where the removed one stood. The first save fails at the
// tournament, the next at the creation of the phase, and the third goes through. The old phase
// must be gone then, and not kept as if it were the new one.
test("a new phase in the place of an old one of its kind isn't taken for it, whatever fails", async () => {
  const tournament = tournamentsOf(service.world)
    .all()
    .find(({ phases }) => phases.length === 3);
  const [, old] = tournament ? phasesOf(tournament) : [];
  await openSetup(String(tournament?.id));
  await press("Remove phase 2");
  await addPhase("Single Elimination");
  await press("Move phase 3 up");
  service.next("PUT /api/tournaments", { status: 503 });
  await saveWithLoss();
  await screen.findByText("Planned failure 503");
  service.next("POST /api/phases", { status: 502 });
  await saveWithLoss();
  await screen.findByText("Planned failure 502");
  await saveWithLoss();
  await waitFor(() => expect(onClose).toHaveBeenCalled());
  expect(tournament?.phases).toHaveLength(3);
  expect(tournament?.phases).not.toContain(old);
});

// Two cases. A phase that was merely in the list when it was deleted elsewhere must not come back
// with the save. One whose name was edited here is a conflict: the first save reports it, and the
// second stores the phase again.
test("a phase that another administrator has deleted stays away, unless it was edited here", async () => {
  const tournament = tournamentsOf(service.world)
    .all()
    .find(({ phases }) => phases.length === 3);
  const id = String(tournament?.id);
  const { show } = await openSetup(id);
  await press("Move phase 2 up");
  tournament?.phases.pop();
  await press("Save changes");
  await waitFor(() => expect(onClose).toHaveBeenCalledTimes(1));
  expect(tournament?.phases).toHaveLength(2);

  // Taking the sheet away unmounts it, so the second case begins with a form that knows nothing of
  // the first.
  await show(null);
  await show(<TournamentSetupSheet visible tournamentId={id} onClose={onClose} />);
  await userEvent.type(await screen.findByLabelText("PHASE NAME (OPTIONAL)"), "!");
  const [edited] = tournament ? phasesOf(tournament) : [];
  // Two phases less the deleted one leave one. The expected two at the end show that the edited
  // phase was created again.
  if (edited) tournament?.phases.splice(tournament.phases.indexOf(edited), 1);
  await press("Save changes");
  await screen.findByText(/^The same has been changed/);
  await press("Save changes");
  await waitFor(() => expect(onClose).toHaveBeenCalledTimes(2));
  expect(tournament?.phases).toHaveLength(2);
});

// A failed read must not look like a tournament without phases. There is no save button until the
// second read has brought all three.
test("nothing can be saved over phases that could not be read", async () => {
  const id = String(
    tournamentsOf(service.world)
      .all()
      .find(({ phases }) => phases.length === 3)?.id,
  );
  service.next("/api/phases", { status: 500 });
  await openSetup(id);
  await screen.findByText("Planned failure 500");
  expect(screen.queryByRole("button", { name: "Save changes" })).toBeNull();
  await press("Try again");
  await screen.findByText("Phases (3)");
  expect(screen.getByRole("button", { name: "Save changes" })).toBeEnabled();
});

// Adding a phase sends the tournament's setup too, and the parts of its config that the sheet has
// no fields for must come through unchanged.
test("a team battle stays one, whatever is saved", async () => {
  const battle = tournamentsOf(service.world).all().find(isTeamBattle);
  await openSetup(String(battle?.id));
  await addPhase("Pools");
  await press("Save changes");
  await waitFor(() => expect(onClose).toHaveBeenCalled());
  expect(battle?.config).toMatchObject({
    engine: "team_battle",
    team_size: 4,
    phases_enabled: true,
  });
});

test("a roster that can't be read again after a change is read when asked", async () => {
  await openApp("/tournament/2", "admin");
  await press(/^\+ Manage roster/);
  await userEvent.type(screen.getByPlaceholderText("Search Tavoro users by name…"), "frontdesk");
  const addition = await screen.findByRole("button", { name: /@frontdesk.*Add$/ });
  // The read after every deed, and the three tries of the one that is waited for.
  for (let read = 0; read < 4; read++) service.next("GET /api/players", { status: 500 });
  await userEvent.press(addition);
  // On the page, and in the sheet over it.
  const retries = await screen.findAllByRole("button", { name: "Try again" }, { timeout: 9_000 });
  // One button belongs to the page and one to the sheet. Pressing the second reads the roster
  // again; the single POST at the end shows that the player wasn't added twice.
  expect(retries).toHaveLength(2);
  if (retries[1]) await userEvent.press(retries[1]);
  await screen.findByRole("button", { name: /@frontdesk.*Added$/ });
  expect(sent(/^POST .api.players/)).toHaveLength(1);
}, 20_000);

// The save is held at its phase request while the sheet is closed and opened. The new sheet must
// show the values being saved, not an empty form, and go away once the save is done.
test("a sheet opened again during its save closes with it", async () => {
  await openApp("/tournaments", "admin");
  await press("New tournament");
  await userEvent.type(await screen.findByLabelText("NAME"), "Slow cup");
  const release = service.hold("POST /api/phases");
  await press("Create tournament");
  await press("Close");
  await press("New tournament");
  expect(await screen.findByLabelText("NAME")).toHaveDisplayValue("Slow cup");
  await act(async () => release());
  await waitFor(() => expect(screen.queryByLabelText("NAME")).toBeNull());
});
