/*
 * Checks how a raw report becomes figures for display, and what the small card and the sheet show
 * without a report. The first test calls readScoutingCard directly, the second renders both
 * components.
 */
import { screen } from "@testing-library/react-native";
import type { ScoutingCard } from "@/api/records/standings";
import { renderFor } from "../../../test/renderFor";
import { MiniScoutCard } from "./MiniScoutCard";
import { ScoutCardSheet } from "./ScoutCardSheet";
import { readScoutingCard } from "./scouting";

test("odd figures of a report count as nothing, and no score leaves its scale", () => {
  // The cast lets in what ScoutingCard forbids, such as a null among the specialties and a number
  // as the signature.
  const { attributes, ...report } = readScoutingCard({
    coverage: { hasPiuData: true },
    attributes: { overall: { speed: 150, stamina: -3, mobility: "55", tech: 69.6 } },
    competitive: { singleLevel: 0, doubleLevel: 18 },
    ratings: { overall: { score100: 63.5 }, singles: { score100: 0 } },
    specialties: [null, { label: "Runs" }, {}],
    cadence: { label: "Weekly", activeDaysPerWeek: 3.46 },
    signature: 7,
  } as unknown as ScoutingCard);
  // 69.6 is shown as 70 but isn't a top value, since isTop compares the unrounded score with 70.
  expect(attributes.map(({ value, isTop }) => [value, isTop])).toEqual([
    ["100", true],
    ["0", false],
    ["55", false],
    ["70", false],
  ]);
  expect(report).toEqual({
    hasData: true,
    singleLevel: 0,
    doubleLevel: 18,
    dominantLabel: "",
    overall: "64",
    singles: "",
    doubles: "",
    specialties: ["Runs"],
    activity: "Weekly",
    activeDays: "3.5 days/wk",
    signature: "",
  });
});

test("a player without a report still has a card, and the sheet says why it is empty", async () => {
  // An empty username falls through to the question mark of scoutName, so the label still begins
  // with something.
  const { show } = await renderFor("mina", <MiniScoutCard player={{ username: "" }} />);
  expect(screen.getByLabelText("?, No scouting data")).toBeOnTheScreen();
  expect(screen.queryByRole("button")).toBeNull();
  await show(<ScoutCardSheet visible player={{ name: "dax" }} onClose={jest.fn()} />);
  expect(screen.getByText("This player hasn’t synced PIUGame data yet.")).toBeOnTheScreen();
  expect(screen.queryByText("Overall")).toBeNull();
});
