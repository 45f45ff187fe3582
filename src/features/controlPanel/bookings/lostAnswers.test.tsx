/*
 * Lists the writes of the bookings section for a shared harness that runs each of them with its
 * answer lost. A case names the screen, the presses, the request and what must be seen in the end.
 * The expected text or missing button shows that the panel found out by itself what the service
 * had done.
 */
import { screen, userEvent } from "@testing-library/react-native";
import { loseAnswers } from "../../../../test/lostAnswers/loseAnswers";

const at = () => "/control-panel?section=bookings";
const bookings = "/api/venue-bookings/london-corvane/admin";
/**
 * Returns a check to be run later. queryByRole gives null for a missing button, where getByRole
 * would throw.
 */
const isGone = (name: RegExp) => () => expect(screen.queryByRole("button", { name })).toBeNull();

loseAnswers(
  {
    "a cancelled booking": {
      at,
      presses: [/^Cancel: mina/, "Confirm"],
      request: `POST ${bookings}`,
      shows: isGone(/^Cancel: mina/),
    },
    "a no-show that was none": {
      at,
      presses: [/^Attended: mina/, "Confirm"],
      request: `POST ${bookings}`,
      shows: "Marked as attended. They can book.",
    },
    "an excuse of somebody who stays paused": {
      at,
      presses: [/^Excuse: luna-steps/, "Confirm"],
      request: `POST ${bookings}`,
      shows: /^No-show excused. Still paused until /,
    },
    "cleared no-shows": {
      at,
      presses: ["Clear all", "Confirm"],
      request: `POST ${bookings}/no-shows/clear`,
      shows: "No strikes on anyone.",
    },
    "a removed block": {
      at,
      presses: [/^Remove: .*10:00–12:30$/, "Confirm"],
      request: `DELETE ${bookings}/blocks`,
      shows: isGone(/^Remove: .*10:00–12:30$/),
    },
    "new rules": {
      at,
      // The strike limit is emptied, which is saved as 0, so the message has to say that pauses
      // are off.
      first: async () => userEvent.clear(await screen.findByPlaceholderText("2")),
      presses: ["Save rules"],
      request: `PUT ${bookings}/settings`,
      shows: /^Rules saved. Pauses are off/,
    },
  },
  "admin",
);
