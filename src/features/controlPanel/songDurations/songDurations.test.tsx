/*
 * Saves a length through the opened app, for a song with no title and for one its title doesn't
 * find.
 */
import { screen } from "@testing-library/react-native";
import { openApp, press, service, type } from "../../../../test/openApp";

const queue = "/api/songs/admin/durations";

test.each([
  ["without a title", undefined, "Unknown song"],
  ["that isn’t found by its title", "Ghost", "Ghost"],
])("a song %s gets its length", async (_, title, name) => {
  const song = { song_group_key: "7", title, artist: "Nobody" };
  const tell = (results: object[]) =>
    service.next(`GET ${queue}/missing`, {
      status: 200,
      body: { results, total: 1, total_pages: 1 },
    });
  // Answers are queued in the order of the requests: the list, the fruitless search by title if
  // there is one, then the search without it.
  tell([song]);
  if (title) tell([]);
  tell([song]);
  service.next(`PUT ${queue}`, { status: 200, body: {} });
  await openApp("/control-panel?section=songs", "admin");
  await type("2:03 or 123", "2:03");
  await press(`Save the length of ${name}`);
  expect(await screen.findByText(`Saved 2:03 for ${name}.`)).toBeOnTheScreen();
});
