/*
 * Opens pages of the app with names, titles and certain figures taken out of what the service
 * answers, and booleans turned into numbers. JSON.parse makes these changes through withoutNames,
 * which is handed to changeReads. Each page must then show its fallback words, and nowhere
 * "undefined", "null" or "NaN".
 */
import { act, screen } from "@testing-library/react-native";
import { changeReads } from "./changeReads";
import { openApp, press } from "./openApp";

/** What people know things by, and the figures that stand in sentences. */
const told = /name|title|label|reference|qty|weeks|max_items|percent|applies_to|grace|advance_days/;

/** Flags come as 0 and 1 here, the way a database keeps them. */
const withoutNames = (key: string, value: unknown) => {
  // Comes before the test of the key, so that a flag under a matching key becomes 0 or 1 and not
  // null.
  if (typeof value === "boolean") return Number(value);
  // The pattern has no anchors, so "username" matches as well. Objects and lists are kept, but
  // their own fields have been visited already: {"title": {"name": "x"}} becomes {"title":
  // {"name": null}}.
  return told.test(key) && typeof value !== "object" ? null : value;
};

changeReads((text) => JSON.parse(text, withoutNames));

const panel = "/control-panel?section=";

// Page, tab to press ("" for none), words to find, and the account, which is admin unless given.
test.each([
  ["/shop", "", /Up to — cards — Postage/],
  ["/dojo/fridge", "", "Drink"],
  [`${panel}shop`, "", "Unnamed card"],
  [`${panel}shop`, "Orders", "— × Card"],
  [`${panel}shop`, "Postage", "up to — cards"],
  [`${panel}customers`, "", "Customer"],
  [`${panel}bookings`, "", "The window"],
  [`${panel}training-plans`, "", "Member"],
  [`${panel}accounting`, "Members", /^Unnamed member/],
  [`${panel}groups`, "", "Unnamed"],
  [`${panel}fridge-tabs`, "", /^UNDER/],
  [`${panel}venue-access`, "Discounts", /@Unknown • —% off/],
  ["/lists", "", "Untitled list", "mina"],
  ["/shared-list/174770", "", "anonymous", "mina"],
  ["/song/412", "", "anonymous", "mina"],
  ["/tournament/4", "", "?", "mina"],
  ["/profile/@juno", "", "drills", "mina"],
])("%s %s has words for what has no name", async (page, tab, words, who = "admin") => {
  await openApp(page, who);
  if (tab) await press(new RegExp(`^${tab}`), "tab");
  await act(() => jest.advanceTimersByTimeAsync(1_000));
  // The words may stand in several places, and one of them is enough.
  expect((await screen.findAllByText(words))[0]).toBeOnTheScreen();
  const odd = /undefined|null|NaN/;
  // Mapped to the texts themselves, so that a failure prints the odd words and not whole elements.
  expect([
    ...screen.queryAllByText(odd).map(({ props }) => props.children),
    ...screen.queryAllByLabelText(odd).map(({ props }) => props.accessibilityLabel),
    ...screen.queryAllByDisplayValue(odd).map(({ props }) => props.value),
  ]).toEqual([]);
});
