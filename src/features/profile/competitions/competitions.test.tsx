/*
 * Opens a profile in the running app and answers its requests with prepared replies, to see how
 * the Competitions tab deals with failures, gaps and long lists. The replies are lined up before
 * the tab is pressed, because that press mounts the tab and sends the requests.
 */
import { screen } from "@testing-library/react-native";
import { openApp, press, service } from "../../../../test/openApp";

const stats = "/api/auth/user/";
const history = "/api/weekly-challenges/users/";
const none = { tournamentPlayers: [], duelStats: [] };

test("weeks that can't be loaded are not told as none", async () => {
  const id = service.world.byName("newcomer")?.id;
  await openApp("/profile/@newcomer", "mina");
  service.next(`${stats}${id}/stats`, { status: 200, body: none });
  // The app tries three times by itself.
  for (let attempt = 0; attempt < 3; attempt++) {
    service.next(`${history}${id}`, { status: 500, body: { error: "No weeks today" } });
  }
  await press("Competitions", "tab");
  // Waits longer than the usual second, since the error shows only after the last attempt has
  // failed.
  const failure = await screen.findByText("No weeks today", {}, { timeout: 8000 });
  expect(failure).toBeOnTheScreen();
  expect(screen.queryByText("No competitions yet")).toBeNull();
  // The three failures are used up by now, so this attempt gets the service's usual answer, which
  // has no weeks for this player.
  await press("Try again");
  expect(await screen.findByText("No competitions yet")).toBeOnTheScreen();
});

test("long lists are counted whole, and a week opens its challenge", async () => {
  const id = service.world.byName("newcomer")?.id;
  await openApp("/profile/@newcomer", "mina");
  // `id` is there in every tournament, but only `tournament_id` makes the row a link, which is why
  // "Lost" is none.
  const entry = (tournament: object) => ({ tournament: { id: 1, ...tournament }, matches: [{}] });
  service.next(`${stats}${id}/stats`, {
    status: 200,
    body: {
      tournamentPlayers: [
        entry({ tournament_id: 5, tournament_name: "Open" }),
        entry({ name: "Lost" }),
        null,
        ...Array.from({ length: 23 }, () => entry({ tournament_name: { odd: true } })),
      ],
    },
  });
  service.next(`${history}${id}`, {
    status: 200,
    body: [{ week_key: "2026-W09", awards: [{ award_key: "co_op", rank: 1 }] }],
  });
  await press("Competitions", "tab");
  expect(await screen.findByRole("link", { name: /^Open/ })).toBeOnTheScreen();
  expect(screen.queryByRole("link", { name: /Lost/ })).toBeNull();
  // Of the 26 entries sent, the null is dropped and 25 are counted. Only the first 20 become rows,
  // hence "1 match" twenty times.
  expect(screen.getByText("25")).toBeOnTheScreen();
  expect(screen.getAllByText("1 match")).toHaveLength(20);
  expect(screen.getByText("CO OP #1")).toBeOnTheScreen();
  // The link's name is made of all the row's texts. Without `overall` the placings read
  // "Participated" and the clears are a dash.
  await press("2026-W09 Participated CO OP #1 —", "link");
  expect(screen).toHavePathnameWithParams("/weekly-challenges?weekKey=2026-W09");
});
