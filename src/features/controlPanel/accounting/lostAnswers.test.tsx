/*
 * Hands `loseAnswers` four writes of the accounting panel: a recorded entry, an amended one, a
 * void and a member's new amount. A case opens the section, takes its first steps there, then
 * names the presses that send the write, the request they make and what the screen has to show in
 * the end. The void has nothing to type, so it goes without `typed`.
 */
import { screen } from "@testing-library/react-native";
import { loseAnswers } from "../../../../test/lostAnswers/loseAnswers";
import { press, type } from "../../../../test/openApp";

const at = () => "/control-panel?section=accounting";
const books = "/api/accounting/london-corvane";
const description = "What was this payment for?";

loseAnswers(
  {
    "a recorded entry": {
      at,
      // The comma counts as a decimal point: `poundsToPence` makes 1250 pence of "12,50".
      async first() {
        await press("Add entry");
        await type("0.00", "12,50");
        await type(description, "Light bulbs");
      },
      typed: "Light bulbs",
      presses: ["Record entry"],
      request: `POST ${books}/entries`,
      shows: "Light bulbs",
    },
    "an amended entry": {
      at,
      async first() {
        await press(/^Ledger/, "tab");
        await press(/^Edit Electricity/);
        await type("Optional context for the owners", "Twice the usual");
      },
      typed: "Twice the usual",
      presses: ["Save amendment"],
      request: `PUT ${books}/entries`,
      // A saved amendment ends its form, as `onSuccess` in `useBookForm` sets its start to null,
      // and the button goes with it.
      shows: () => expect(screen.queryByRole("button", { name: "Save amendment" })).toBeNull(),
    },
    "a void": {
      at,
      first: () => press(/^Ledger/, "tab"),
      presses: [/^Void Electricity/, "Confirm"],
      request: `DELETE ${books}/entries`,
      // `markChanged` only notes the id as outdated and leaves the row, so it takes a ledger read
      // anew for this text to go.
      shows: () => expect(screen.queryByText("Electricity")).toBeNull(),
    },
    "a member’s new amount": {
      at,
      async first() {
        await press(/^Members/, "tab");
        await press("Edit Priya N.");
        await type("Leave blank if unknown", "45.10");
      },
      typed: "45.10",
      presses: ["Save member"],
      request: `PUT ${books}/members`,
      shows: "of £45.10 expected",
    },
  },
  "admin",
);
