/*
 * Checks that an approval which was carried out, but whose answer got lost, is still reported as a
 * success.
 */
import { loseAnswers } from "../../../../test/lostAnswers/loseAnswers";

loseAnswers(
  {
    "an approved suggestion": {
      at: () => "/control-panel?section=skill-suggestions",
      presses: [/^Approve & publish/, "Confirm"],
      request: "POST /api/song-admin/skill-suggestions/",
      shows: "Suggestion approved. The chart now uses the proposed skill chips.",
    },
  },
  "admin",
);
