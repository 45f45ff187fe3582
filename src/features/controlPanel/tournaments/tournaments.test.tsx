import { screen } from "@testing-library/react-native";
import { listedTournaments } from "../../../../demo/world/tournaments/tournaments";
import { openApp, press, sent, service } from "../../../../test/openApp";

const names = (archived: boolean) =>
  listedTournaments(service.world, archived).map(({ name }) => name);

test("a tournament is archived without a question, and deleted only after one", async () => {
  await openApp("/control-panel?section=tournaments", "admin");
  await press("Archive Winter pads");
  expect(await screen.findByText("Done.")).toBeOnTheScreen();
  expect(screen.queryByText("Winter pads")).toBeNull();
  expect(names(true)).toContain("Winter pads");

  await press(/^Workspace/);
  await press(/^Archived tournaments/);
  await press("Delete Winter pads");
  await press("Cancel");
  expect(sent(/^DELETE/)).toEqual([]);
  await press("Delete Winter pads");
  await press("Confirm");
  expect(await screen.findByText("Done.")).toBeOnTheScreen();
  expect([...names(true), ...names(false)]).not.toContain("Winter pads");
});
