/*
 * Runs a shoe deletion and a choice of display image through loseAnswers, each with its presses,
 * its request and the message expected.
 */
import { shoesOf } from "../../../../demo/world/shoes";
import { loseAnswers } from "../../../../test/lostAnswers/loseAnswers";
import { service } from "../../../../test/openApp";

/**
 * Keeps the first two entries and returns the page to open.
 */
const at = () => {
  // One of them is the display image.
  shoesOf(service.world).catalog.splice(2);
  return "/control-panel?section=shoes";
};

loseAnswers(
  {
    "a deleted shoe": {
      at,
      presses: [/^Delete ./, "Confirm"],
      request: "DELETE /api/piugame/shoes/catalog/admin/",
      shows: "Catalog entry deleted.",
    },
    "a display image": {
      at,
      presses: [/^Use for Top Shoes/],
      request: "POST /api/piugame/shoes/catalog/admin/",
      shows: /is now the Top Shoes image/,
    },
  },
  "admin",
);
