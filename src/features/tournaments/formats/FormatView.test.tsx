/*
 * Renders FormatView in three formats with the same four matches, presses every match card and
 * compares which handler was called with which id.
 */
import { screen, userEvent } from "@testing-library/react-native";
import type { TournamentMatch } from "@/api/records/tournaments";
import { renderFor } from "../../../../test/renderFor";
import { FormatView } from "./FormatView";

const players = ["Ana", "Jo", "Sam"].map((name, place) => ({ id: place + 1, name }));

/**
 * One match for each case: finished, ready with both players, one player still missing, and a bye.
 */
const matches: TournamentMatch[] = [
  { id: "over", status: "COMPLETED", player1_id: 1, player2_id: 2, winner_id: 1 },
  { id: "ready", status: "PENDING", player1_id: 1, player2_id: 3 },
  { id: "half known", status: "PENDING", player1_id: 2 },
  { id: "bye", status: "BYE", player1_id: 3 },
].map((match) => ({ ...match, round_number: 1 }));

// The bracket is expected to leave "half known" alone while the two list formats run it. The bye
// is in none of the expected lists, so a handler called for it fails the test.
test.each([
  ["single_elim", ["open over", "run ready"]],
  ["round_robin", ["open over", "run ready", "run half known"]],
  ["pools", ["open over", "run ready", "run half known"]],
])("a press in %s opens what is over and runs what can be played", async (format, expected) => {
  const pressed: string[] = [];
  await renderFor(
    "mina",
    <FormatView
      phase={{ id: 1, format }}
      matches={matches}
      players={players}
      onMatchPress={({ id }) => pressed.push(`open ${id}`)}
      onRunMatch={({ id }) => pressed.push(`run ${id}`)}
    />,
  );
  for (const card of screen.getAllByRole("button", { name: / versus / })) {
    await userEvent.press(card);
  }
  expect(pressed).toEqual(expected);
});
