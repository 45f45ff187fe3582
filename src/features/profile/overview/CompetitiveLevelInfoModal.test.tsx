/*
 * Renders the dialog with changing facts and checks when the player's own figures, and the dialog
 * itself, appear.
 */
import { screen } from "@testing-library/react-native";
import { renderFor } from "../../../../test/renderFor";
import { CompetitiveLevelInfoModal } from "./CompetitiveLevelInfoModal";

test("the box of own figures holds those that exist, also a share of 0", async () => {
  // The facts are spread last, so they override the defaults, and nothing carries over from one
  // call to the next.
  const modal = (facts: object) => (
    <CompetitiveLevelInfoModal visible mode="Single" level={18} onClose={() => {}} {...facts} />
  );
  const { show } = await renderFor(undefined, modal({ clearPercentage: 62.5, averageGrade: "S+" }));
  expect(screen.getByText("YOUR S18 STATS")).toBeOnTheScreen();
  expect(screen.getByText("63%")).toBeOnTheScreen();
  // A share of 0 is still a figure, whereas a level of 0 shows as a dash.
  await show(modal({ clearPercentage: 0, mode: "Double", level: 0 }));
  expect(screen.getByText("D—")).toBeOnTheScreen();
  expect(screen.getByText("0%")).toBeOnTheScreen();
  expect(screen.queryByText("avg grade")).toBeNull();
  await show(modal({}));
  expect(screen.queryByText(/STATS/)).toBeNull();
  // Spreading copies the undefined over "Single", so the dialog renders nothing.
  await show(modal({ mode: undefined }));
  expect(screen.queryByText("COMPETITIVE LEVEL")).toBeNull();
});
