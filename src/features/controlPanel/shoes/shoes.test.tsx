import { screen, waitFor } from "@testing-library/react-native";
import { shoesOf } from "../../../../demo/world/shoes";
import { openApp, press, sent, service, type } from "../../../../test/openApp";

test("the last entry of the last page leaves for the page before", async () => {
  const { catalog } = shoesOf(service.world);
  catalog.splice(13);
  await openApp("/control-panel?section=shoes", "admin");
  await press("Next");
  expect(await screen.findByText("2 / 2")).toBeOnTheScreen();
  await press(/^Edit /);
  await press(/^Delete /);
  await press("Delete");
  expect(await screen.findByText("Catalog entry deleted.")).toBeOnTheScreen();
  expect(await screen.findByText("12 entries")).toBeOnTheScreen();
  await waitFor(() => expect(screen.getAllByRole("button", { name: /^Edit / })).toHaveLength(12));
  expect(screen.getByText("Add catalog shoe")).toBeOnTheScreen();
});

test("a quick search is one request", async () => {
  await openApp("/control-panel?section=shoes", "admin");
  await type("Make, model, or colorway", "samba");
  expect(await screen.findByText("3 entries")).toBeOnTheScreen();
  expect(sent(/catalog\/admin\?q=/).map(([line]) => line)).toEqual([
    "GET /api/piugame/shoes/catalog/admin?q=samba&page=1&limit=12",
  ]);
});
