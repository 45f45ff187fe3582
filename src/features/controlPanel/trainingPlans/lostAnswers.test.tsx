/*
 * Hands two writes of the training plans panel to the shared check for lost answers: assigning a
 * plan and ending one. Each names the presses that send it, the request concerned and what the
 * screen shows once it has taken hold.
 */
import { screen } from "@testing-library/react-native";
import { loseAnswers } from "../../../../test/lostAnswers/loseAnswers";
import { press, type } from "../../../../test/openApp";

const at = () => "/control-panel?section=training-plans";

loseAnswers(
  {
    "a plan for a member": {
      at,
      async first() {
        await type("Search by username…", "kwon_ji");
        await press(/^Choose @kwon_ji/);
        await type("Autumn block", "Late shifts");
      },
      typed: "Late shifts",
      presses: ["Assign plan"],
      request: "POST /api/training-plans/coach/assign",
      shows: "kwon_ji · Late shifts",
    },
    "the end of a plan": {
      at,
      presses: ["End dax's plan", "Confirm"],
      request: "POST /api/training-plans/coach/",
      // Looks for the start of a row's title, the member's name and the separator, so other
      // mentions of dax don't count.
      shows: () => expect(screen.queryByText(/^dax · /)).toBeNull(),
    },
  },
  "bellhop",
);
