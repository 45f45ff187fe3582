import { screen, waitFor } from "@testing-library/react-native";
import { listedTournaments } from "../../../../demo/world/tournaments/tournaments";
import { openApp, press, sent, service } from "../../../../test/openApp";

/**
 * Names as the service holds them, whatever the screen shows.
 */
const names = (archived: boolean) =>
  listedTournaments(service.world, archived).map(({ name }) => name);

test("a tournament is archived without a question, and deleted only after one", async () => {
  await openApp("/control-panel?section=tournaments", "admin");
  await press("Archive Winter pads");
  await waitFor(() => expect(screen.queryByText("Winter pads")).toBeNull());
  expect(names(true)).toContain("Winter pads");

  await press(/^Workspace/);
  await press(/^Archived tournaments/);
  await press("Delete Winter pads");
  await press("Cancel");
  // Cancelling must leave no DELETE behind, so the second press below starts from nothing.
  expect(sent(/^DELETE/)).toEqual([]);
  await press("Delete Winter pads");
  await press("Confirm");
  await waitFor(() => expect(screen.queryByText("Winter pads")).toBeNull());
  expect([...names(true), ...names(false)]).not.toContain("Winter pads");
});

test("a deletion is no repeated press of a restoration whose end is unknown", async () => {
  const [tournament] = listedTournaments(service.world, true);
  const name = tournament?.name ?? "";
  await openApp("/control-panel?section=archived", "admin");
  await screen.findByText(name);
  // The restoration takes hold although its answer is a 502: the last check of this test finds the
  // name among the active ones.
  service.next("PUT /api/tournaments", { status: 502, afterwards: true });
  // What is read first, the look for the result, and the list.
  service.next("GET /api/tournaments/archived", {});
  for (let i = 0; i < 2; i++) service.next("GET /api/tournaments/archived", { status: 400 });
  await press(`Restore ${name}`);
  expect(await screen.findByText(/^No answer came/)).toBeOnTheScreen();
  await press(`Delete ${name}`);
  await press("Confirm");
  expect(
    await screen.findByText(/^This has been dealt with or deleted meanwhile/),
  ).toBeOnTheScreen();
  // The deletion was confirmed, yet the tournament is still there, restored.
  expect(names(false)).toContain(name);
});
