/*
 * Runs the shared lost-answer check on saving a song's length as an admin.
 */
import { loseAnswers } from "../../../../test/lostAnswers/loseAnswers";
import { service, type } from "../../../../test/openApp";

loseAnswers(
  {
    "a song's length": {
      at() {
        // Place 0 makes just the first song untimed, so the queue has one entry.
        for (const [place, song] of service.world.songs.songs.entries()) song.isUntimed = !place;
        return "/control-panel?section=songs";
      },
      first: () => type("2:03 or 123", "2:03"),
      typed: "2:03",
      presses: [/^Save the length/],
      request: "PUT /api/songs/admin/durations",
      shows: /^Saved 2:03 for/,
    },
  },
  "admin",
);
