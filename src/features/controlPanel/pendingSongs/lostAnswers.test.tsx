/*
 * Gives the shared test for lost answers one case: a chart is added to a waiting song, the answer
 * is lost, and the chart must show all the same.
 */
import { screen, userEvent } from "@testing-library/react-native";
import { loseAnswers } from "../../../../test/lostAnswers/loseAnswers";

loseAnswers(
  {
    "a new song's chart": {
      at: () => "/control-panel?section=pending-songs",
      async first() {
        // This placeholder belongs to a row whose mode has the range 1 to 29, as with an untouched
        // Double draft. The last such row is used.
        const level = (await screen.findAllByPlaceholderText("level 1-29")).at(-1);
        if (level) await userEvent.type(level, "14");
      },
      typed: "14",
      presses: [/^Add to /],
      request: "POST /api/song-admin/pending-songs/",
      shows: "Remove Double 14",
    },
  },
  "admin",
);
