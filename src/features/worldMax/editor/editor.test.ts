/*
 * Checks the rules of the two forms without drawing them. Each case lays an edit over a stored
 * draft, then looks at which fields are refused and at what would be sent. The lists of wrong
 * fields are compared in order, because the form moves the focus to the first one.
 */
import type { WorldMaxPlace } from "@/api/records/worldMax";
import { bodyOf, changesOf, machineDraft, machineErrors, placeDraft, placeErrors } from "./editor";

const place: WorldMaxPlace = {
  id: 5,
  name: "Arcade",
  latitude: 51.5,
  longitude: -0.25,
  city: null,
};
const stored = placeDraft(place);

// Blanks alone are no change, so the first case sends nothing. "5.1e1" is decimal and goes out as
// 51, but "0x10" is refused although Number would read it as 16. "-180" is just within range.
test.each<[edit: Partial<typeof stored>, wrong: string[], sent: object]>([
  [{ name: "Arcade ", city: "  " }, [], {}],
  [{ city: " Busan ", latitude: "5.1e1" }, [], { city: "Busan", latitude: 51 }],
  [{ name: " A " }, ["name"], { name: "A" }],
  [
    { country_code: "N", website: "arcade.example" },
    ["country_code", "website"],
    expect.anything(),
  ],
  [{ country_code: "NL", website: "https://arcade.example" }, [], expect.anything()],
  [{ website: "mailto:me@arcade.example" }, ["website"], expect.anything()],
  [{ latitude: "90.1", longitude: "" }, ["latitude", "longitude"], expect.anything()],
  [{ latitude: "0x10", longitude: "-180" }, ["latitude"], expect.anything()],
])("the place edited as %j", (edit, wrong, sent) => {
  const draft = { ...stored, ...edit };
  expect(Object.keys(placeErrors(stored, draft))).toEqual(wrong);
  expect(bodyOf(changesOf(stored, draft))).toEqual(sent);
});

test("a place without a position can't be saved before it has one", () => {
  // NaN becomes an empty text. The draft is compared with itself, so this also shows that
  // positions are checked without any change.
  const draft = placeDraft({ ...place, latitude: Number.NaN });
  expect(placeErrors(draft, draft)).toEqual({ latitude: "Enter a number from −90 to 90." });
});

test("a machine is one of the catalogue's, and there are 1 to 50 of it", () => {
  const codes = { versions: ["phoenix"], cabinets: ["LX"] };
  const blank = machineDraft();
  expect(Object.keys(machineErrors(blank, blank, codes))).toEqual([
    "game_version_code",
    "cabinet_code",
  ]);
  const chosen = { ...blank, game_version_code: "phoenix", cabinet_code: "LX" };
  const isWrong = (quantity: string) =>
    "quantity" in machineErrors(blank, { ...chosen, quantity }, codes);
  // What is left after the filter was wrongly accepted, so a failure names the very texts.
  expect(["", "0", "51", "2.5", "two"].filter((quantity) => !isWrong(quantity))).toEqual([]);
  expect(isWrong(" 01")).toBe(false);
  // Changes are compared as text: "01" differs from "1" and is sent, though both are the number 1.
  expect(bodyOf(changesOf(blank, { ...blank, quantity: "01" }))).toEqual({ quantity: 1 });
});
