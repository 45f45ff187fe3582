import { screen, userEvent } from "@testing-library/react-native";
import { loseAnswers } from "../../../../test/lostAnswers/loseAnswers";
import { press } from "../../../../test/openApp";

const at = () => "/control-panel?section=achievements";

loseAnswers(
  {
    "a new tier": {
      at,
      async first() {
        await userEvent.type(await screen.findByLabelText("Tier name"), "Barefoot");
        await userEvent.type(screen.getByLabelText("Threshold"), "9000");
        await press("Choose tier badge");
      },
      typed: "Barefoot",
      presses: ["Create tier"],
      request: "POST /api/auth/admin/achievements/",
      shows: "Barefoot",
    },
    "a deleted tier": {
      at,
      presses: ["Delete Resoled", "Confirm"],
      request: "DELETE /api/auth/admin/achievements/",
      shows: "Achievement tier deleted.",
    },
    "a deleted series": {
      at,
      presses: ["Delete Dedication", "Confirm"],
      request: "DELETE /api/auth/admin/achievements/",
      shows: "Achievement series deleted.",
    },
  },
  "admin",
);
