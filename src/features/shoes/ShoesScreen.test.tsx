/*
 * Checks the shoes page inside the whole app: the way from a model to its wearers and on to a
 * profile, and how the page copes with broken records.
 */
import { userEvent, waitFor } from "@testing-library/react-native";
import { screen } from "expo-router/testing-library";
import { openApp, service } from "../../../test/openApp";

test("a model shows who wears it, and each of them leads to a profile", async () => {
  await openApp("/shoes", "newcomer");
  await userEvent.press(await screen.findByText("Low Tide"));
  const [first] = await screen.findAllByText(/WEARING/);
  expect(first).toBeOnTheScreen();
  await userEvent.press(screen.getByText(/@mina$/));
  await waitFor(() => expect(screen).toHavePathname("/profile/@mina"));
  expect(screen.queryByText("WEARING")).toBeNull();
});

test("odd records and missing figures leave the rest of the page alone", async () => {
  // A total comes as text, one record is null and another has an object for its make, yet the
  // usable model has to appear.
  service.next("/api/piugame/shoes/stats/top", {
    status: 200,
    body: {
      summary: { total_models: "3" },
      results: [null, { id: 7, make: {}, model: "Barefoot", player_count: 1, colorway_count: 0 }],
    },
  });
  await openApp("/shoes", "mina");
  expect(await screen.findByText("Barefoot")).toBeOnTheScreen();
  expect(screen.getByText("1 player")).toBeOnTheScreen();
  // One of these dashes stands for the make, which isn't a text.
  expect(screen.getAllByText("—")).toHaveLength(4);
});
