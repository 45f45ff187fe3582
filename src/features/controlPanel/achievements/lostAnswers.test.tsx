/*
 * Gives loseAnswers three admin actions, each with its page, its presses, its request and the text
 * expected in the end, and adds a test of a deletion while the list is still loading.
 */
import { screen, userEvent } from "@testing-library/react-native";
import { loseAnswers } from "../../../../test/lostAnswers/loseAnswers";
import { openApp, press, service } from "../../../../test/openApp";

const at = () => "/control-panel?section=achievements";

/**
 * Stops one press short of sending. The badge is needed because a new tier is refused without one.
 */
async function typeTier() {
  await userEvent.type(await screen.findByLabelText("Tier name"), "Barefoot");
  await userEvent.type(screen.getByLabelText("Threshold"), "9000");
  await press("Choose tier badge");
}

loseAnswers(
  {
    "a new tier": {
      at,
      first: typeTier,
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

test("a series can be deleted right after it has got a tier", async () => {
  await openApp(at(), "admin");
  await press(/^Dedication/);
  await typeTier();
  // Held before the tier is created, so the reading of the list that follows stays open until
  // `answer()` at the end. The deletion has to succeed in between.
  const answer = service.hold("GET /api/auth/admin/achievements");
  await press("Create tier");
  await screen.findByText("Achievement tier created.");
  await press("Delete Dedication");
  await press("Confirm");
  expect(await screen.findByText("Achievement series deleted.")).toBeOnTheScreen();
  answer();
});
