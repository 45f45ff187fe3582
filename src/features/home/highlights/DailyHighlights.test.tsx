/*
 * Opens the app on a day with upscores alone, among them a malformed one and a null, and follows a
 * card to its sheet.
 */
import { screen } from "@testing-library/react-native";
import { openApp, press, service } from "../../../../test/openApp";

test("a highlight opens its score card, and an odd one takes only its own place", async () => {
  const upscore = (username: unknown, song_title: string) => ({
    username,
    song_title,
    mode: "Double",
    level: 22,
    new_score: 987_654,
    old_score: 950_000,
    play_id: 7,
    chart_id: 5,
  });
  // Ten entries, of which nine are usable. The rail stops at six cards: the odd one and player0 to
  // player4.
  const topUpscores = [
    upscore({ name: "mina" }, "Halogen 404"),
    null,
    ...Array.from({ length: 8 }, (_, index) => upscore(`player${index}`, "Vook")),
  ];
  service.next("/api/social/daily-highlights", { status: 200, body: { topUpscores } });
  await openApp("/", "mina");
  expect(await screen.findByText("Best Upscores")).toBeOnTheScreen();
  // The other two lists are absent from the body, and an empty rail draws no heading.
  expect(screen.queryByText(/New Clears|Top Replays/)).toBeNull();
  expect(screen.getAllByRole("button", { name: /Double 22/ })).toHaveLength(6);
  // A username that is an object shows as a dash; the rest of its card stays.
  expect(screen.getByRole("button", { name: /^— Halogen 404/ })).toBeOnTheScreen();

  // The null takes no rank, so player0 is second. The gain is 987,654 − 950,000.
  await press(/^player0 Vook, Double 22 987,654 .* \+37,654 2/);
  expect(await screen.findByRole("button", { name: "Chart page" })).toBeOnTheScreen();
});
