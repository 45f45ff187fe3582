/*
 * Tests adding a pair through the real sheet against the test service, with only the image picker
 * mocked. The three tests cover a choice from the catalogue, a typed pair with a photo that
 * survives failed attempts, and the switch's starting position. After an addition they read the
 * cabinet from the service itself, since what the sheet shows wouldn't prove that the pair was
 * stored.
 */
import { screen, userEvent, waitFor } from "@testing-library/react-native";
import { launchImageLibraryAsync, requestMediaLibraryPermissionsAsync } from "expo-image-picker";
import type { ShoeCabinet, ShoeStats } from "@/api/records/shoes";
import { createAsk } from "../../../demo/ask";
import { press, service } from "../../../test/openApp";
import { renderFor } from "../../../test/renderFor";
import { AddShoeSheet } from "./AddShoeSheet";

jest.mock("expo-image-picker");

/**
 * The tests that choose a photo set what these two answer, so no real picker or permission dialog
 * is needed.
 */
const picker = jest.mocked(launchImageLibraryAsync);
const permission = jest.mocked(requestMediaLibraryPermissionsAsync);

const ask = createAsk(service);

/**
 * Asks as the given player and returns the cabinet that the service holds at that moment.
 */
async function cabinet(username: string) {
  const { answer } = await ask<ShoeCabinet>(
    `/api/piugame/shoes/${service.world.byName(username)?.id}`,
    username,
  );
  return answer;
}

async function openSheet(username: string, hasCurrentShoe: boolean) {
  const onClose = jest.fn();
  const onAdded = jest.fn();
  // Builds the sheet with the same two mocks each time, so a test can hide it or change
  // hasCurrentShoe and still count the calls.
  const sheet = (visible: boolean, hasCurrent = hasCurrentShoe) => (
    <AddShoeSheet
      visible={visible}
      hasCurrentShoe={hasCurrent}
      onClose={onClose}
      onAdded={onAdded}
    />
  );
  const { show } = await renderFor(username, sheet(true));
  return { onAdded, show: (...how: Parameters<typeof sheet>) => show(sheet(...how)) };
}

test("a pair of the catalogue takes the current one's place", async () => {
  const before = await cabinet("mina");
  const { onAdded } = await openSheet("mina", true);
  const current = screen.getByRole("switch", { name: "Set as current pair" });
  // Off at first, because the sheet was told that there is a current pair already.
  expect(current).not.toBeChecked();
  await userEvent.press(current);
  await userEvent.type(screen.getByPlaceholderText(/^Search/), "pegasus");
  await userEvent.press((await screen.findAllByText("Pegasus 40"))[0] as never);
  await press("ADD TO CABINET");
  await waitFor(() => expect(onAdded).toHaveBeenCalledTimes(1));

  const { shoes, active_shoe_id } = await cabinet("mina");
  expect(shoes).toHaveLength(before.shoes.length + 1);
  // The new pair comes first and is the active one, while the former current pair stays in the
  // cabinet as available.
  expect(shoes[0]).toMatchObject({ id: active_shoe_id, model: "Pegasus 40", status: "current" });
  expect(shoes.find(({ id }) => id === before.active_shoe_id)?.status).toBe("available");
  // One search for the whole word.
  const searches = service.requests.filter(({ path }) => path.includes("catalog?q="));
  // The word is typed letter by letter, but the pauses are shorter than the debounce of
  // CatalogSearch, so the parts of the word are never asked for.
  expect(searches.map(({ path }) => path)).toEqual([
    "/api/piugame/shoes/catalog?q=pegasus&limit=20",
  ]);
});

test("what was entered stays until the pair is added", async () => {
  permission.mockResolvedValue({ granted: true } as never);
  const file = new File(["…"], "mine.png", { type: "image/png" });
  picker.mockResolvedValue({ canceled: false, assets: [{ uri: "blob:1", file }] } as never);
  const { onAdded, show } = await openSheet("newcomer", false);
  expect(screen.getByText("This will be your first current pair.")).toBeOnTheScreen();
  await userEvent.type(screen.getByLabelText("Make"), "Aunt Joy");
  await userEvent.type(screen.getByLabelText("Model"), "Knitted");
  await press("Choose a photo");
  expect(await screen.findByText("Photo selected")).toBeOnTheScreen();

  // Fails one request only: the second press of the same button goes through.
  service.next("POST /api/piugame/shoes", { status: 413, body: { error: "Too large" } });
  await press("ADD TO CABINET");
  expect(await screen.findByText("Too large")).toBeOnTheScreen();
  expect(screen.getByLabelText("Model")).toHaveDisplayValue("Knitted");
  expect(screen.getByText("Photo selected")).toBeOnTheScreen();
  await press("ADD TO CABINET");
  await waitFor(() => expect(onAdded).toHaveBeenCalledTimes(1));
  const { shoes, active_shoe_id } = await cabinet("newcomer");
  expect(shoes).toMatchObject([{ id: active_shoe_id, make: "Aunt Joy", model: "Knitted" }]);
  // Asked as another player, so the typed pair must have reached the shared statistics and not
  // just its owner's cabinet.
  const { answer } = await ask<ShoeStats>("/api/piugame/shoes/stats/top?limit=60", "mina");
  expect(answer.results).toContainEqual(
    expect.objectContaining({ model: "Knitted", player_count: 1, colorway_count: 0 }),
  );

  // onAdded is a mock, so the sheet is still open, now with an emptied draft. Had the old texts
  // stayed, the model checked below would read "KnittedPlain".
  await userEvent.type(screen.getByLabelText("Make"), "Oxbow");
  await userEvent.type(screen.getByLabelText("Model"), "Plain");
  await press("Choose a photo");
  service.next("POST /api/piugame/shoes", { status: 429, body: { error: "Not now" } });
  await press("ADD TO CABINET");
  expect(await screen.findByText("Not now")).toBeOnTheScreen();
  // Hiding unmounts the inner sheet, and the error goes with it. The draft is kept outside the
  // component and is there again when the sheet returns.
  await show(false);
  await show(true);
  expect(screen.queryByText("Not now")).toBeNull();
  expect(screen.getByLabelText("Model")).toHaveDisplayValue("Plain");
  expect(screen.getByText("Photo selected")).toBeOnTheScreen();
});

test("the switch follows a cabinet that is loaded later, and photos need access", async () => {
  permission.mockResolvedValue({ granted: false } as never);
  const { show } = await openSheet("mina", false);
  // Nobody has touched the switch, so it shows the opposite of hasCurrentShoe and turns when that
  // changes.
  expect(screen.getByRole("switch")).toBeChecked();
  await show(true, true);
  expect(screen.getByRole("switch")).not.toBeChecked();
  await press("Choose a photo");
  expect(await screen.findByText("Photo access needed")).toBeOnTheScreen();
});
