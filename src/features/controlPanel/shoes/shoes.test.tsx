/*
 * Drives the shoe section of the control panel through the whole app against a demo service. The
 * tests cut the service's catalog down first where the number of entries matters, then press and
 * type as an admin would, and read the result from the screen, the sent requests or the catalog
 * itself.
 */
import { screen, userEvent, waitFor } from "@testing-library/react-native";
import { shoesOf } from "../../../../demo/world/shoes";
import { openApp, press, sent, service, type } from "../../../../test/openApp";

test("the last entry of the last page leaves for the page before", async () => {
  const { catalog } = shoesOf(service.world);
  // Thirteen entries at twelve a page leave one on page 2, so its deletion empties that page.
  catalog.splice(13);
  await openApp("/control-panel?section=shoes", "admin");
  await press("Next");
  expect(await screen.findByText("2 / 2")).toBeOnTheScreen();
  await press(/^Edit /);
  await press(/^Delete /);
  await press("Confirm");
  expect(await screen.findByText("Catalog entry deleted.")).toBeOnTheScreen();
  expect(await screen.findByText("12 entries")).toBeOnTheScreen();
  await waitFor(() => expect(screen.getAllByRole("button", { name: /^Edit / })).toHaveLength(12));
  expect(screen.getByText("Add catalog shoe")).toBeOnTheScreen();
});

test("a quick search is one request", async () => {
  await openApp("/control-panel?section=shoes", "admin");
  await type("Make, model, or colorway", "samba");
  expect(await screen.findByText("3 entries")).toBeOnTheScreen();
  // A request for each letter typed would add lines for "s", "sa" and so on.
  expect(sent(/catalog\/admin\?q=/).map(([line]) => line)).toEqual([
    "GET /api/piugame/shoes/catalog/admin?q=samba&page=1&limit=12",
  ]);
});

test("an entry that was saved opens again after a look at another section", async () => {
  const turnTo = async (section: string) => {
    await press(/Change section$/);
    // The name may be on the screen more than once; the last match is pressed.
    await userEvent.press((await screen.findAllByText(section)).at(-1) as never);
  };
  // With one entry left, /^Edit / can match no second row.
  shoesOf(service.world).catalog.splice(1);
  await openApp("/control-panel?section=shoes", "admin");
  await press(/^Edit /);
  await userEvent.type(await screen.findByLabelText("Colorway"), "s");
  await press("Save shoe");
  expect(await screen.findByText("Catalog entry updated.")).toBeOnTheScreen();
  await turnTo("Achievements");
  expect(await screen.findByText("Achievement series")).toBeOnTheScreen();
  await turnTo("Shoe catalog");
  await press(/^Edit /);
  expect(await screen.findByText("Edit shoe")).toBeOnTheScreen();
});

test("an entry that a colleague has renamed keeps its new name", async () => {
  const { catalog } = shoesOf(service.world);
  catalog.splice(1);
  await openApp("/control-panel?section=shoes", "admin");
  await press(/^Edit /);
  // Changes the service's entry behind the open form, which still holds the old model.
  Object.assign(catalog[0] ?? {}, { model: "Renamed" });
  await userEvent.clear(await screen.findByLabelText("Colorway"));
  await userEvent.type(await screen.findByLabelText("Colorway"), "Mint");
  await press("Save shoe");
  expect(await screen.findByText("Catalog entry updated.")).toBeOnTheScreen();
  expect(catalog).toEqual([expect.objectContaining({ model: "Renamed", colorway: "Mint" })]);
});

test("an entry that is deleted late leaves another one open", async () => {
  const { catalog } = shoesOf(service.world);
  // The slice is taken before the splice runs, so the first two entries are put back into the
  // emptied catalog, while the removed ones are returned and give first and second.
  const [first, second] = catalog.splice(0, catalog.length, ...catalog.slice(0, 2));
  const nameOf = (shoe = first) => `${shoe?.make} ${shoe?.model} ${shoe?.colorway}`;
  // Holds back the answer to the deletion until release(), by when the second entry's form is
  // open.
  const release = service.hold(`DELETE /api/piugame/shoes/catalog/admin/${first?.id}`);
  await openApp("/control-panel?section=shoes", "admin");
  await press(`Edit ${nameOf()}`);
  await press(`Delete ${nameOf()}`);
  await press("Confirm");
  await press(`Edit ${nameOf(second)}`);
  release();
  expect(await screen.findByText("Catalog entry deleted.")).toBeOnTheScreen();
  expect(screen.getByLabelText("Colorway")).toHaveDisplayValue(second?.colorway ?? "");
});
