/*
 * Tests the landscape card through what a screen reader is told: selection by touch and by slider
 * steps, and a case in which no card appears.
 */
import { fireEvent, screen } from "@testing-library/react-native";
import type { LandscapePoint } from "@/api/records/training";
import { renderFor } from "../../../../test/renderFor";
import { PlayerLandscapeChart } from "./PlayerLandscapeChart";

/**
 * The levels are the same for all, so only the load sets the dots apart. The name "mina" makes a
 * player the viewer.
 */
const player = (username: string, load: number): LandscapePoint => ({
  username,
  avg_load_per_clear: load,
  comfortable_level: 17,
  ceiling_level: 19,
  is_current_user: username === "mina",
});
const scatter = [player("dax", 1_200), player("mina", 1_300), player("santi", 1_400)];

test("a touch names its player, and so does each step of a screen reader", async () => {
  await renderFor("mina", <PlayerLandscapeChart scatter={scatter} mode="single" />);
  const drawing = screen.getByLabelText(/^3 players.* You: 1,300 load · S17 → S19$/);
  // Nothing is laid out in tests, so the width is handed in before the slider is looked up.
  await fireEvent(drawing, "layout", { nativeEvent: { layout: { width: 346 } } });
  const dots = screen.getByRole("slider");
  const told = () => dots.props["aria-valuetext"];
  const touch = async () => {
    await fireEvent(dots, "responderGrant", { nativeEvent: { locationX: 95, locationY: 170 } });
    await fireEvent(dots, "responderRelease");
  };
  await touch();
  expect(told()).toBe("dax, 1,200 load · S17 → S19");
  // The same touch again clears the selection.
  await touch();
  expect(told()).toBeUndefined();
  // From the player themselves on.
  await fireEvent(dots, "accessibilityAction", { nativeEvent: { actionName: "increment" } });
  expect(told()).toBe("santi, 1,400 load · S17 → S19");
});

test("two players are no landscape, nor is one without a number or a name", async () => {
  const odd = [
    { ...player("odd", 900), ceiling_level: null as unknown as number },
    { ...player("odd", 900), username: undefined as unknown as string },
  ];
  // Here mina and santi remain beside the two odd records. If either of those counted, there would
  // be three players and the card would show.
  await renderFor(
    "mina",
    <PlayerLandscapeChart scatter={[...scatter.slice(1), ...odd]} mode="single" />,
  );
  expect(screen.queryByText("Player Landscape")).toBeNull();
});
