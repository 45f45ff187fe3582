/*
 * Renders the sheet as the player mina against the test service, and checks which rows are marked,
 * where a press leads and how incomplete data is shown. The first test uses the players of the
 * service's own world, the second queues an answer by hand.
 */
import { screen, userEvent } from "@testing-library/react-native";
import { openPath } from "@/shell/openPath";
import { service } from "../../../../test/openApp";
import { renderFor } from "../../../../test/renderFor";
import { LevelLeaderboardSheet } from "./LevelLeaderboardSheet";

// Jest hoists this call above the imports, so the sheet's rows already get the mocked openPath and
// a press can be checked without real navigation.
jest.mock("@/shell/openPath", () => ({ openPath: jest.fn() }));

const path = "/api/songs/analytics/level-leaderboard";
const idOf = (name: string) => service.world.byName(name)?.id ?? "";

test("the board marks the viewer and the visited player, and leads to profiles", async () => {
  const onClose = jest.fn();
  const facts = { visible: true, mode: "Single", viewerUserId: idOf("mina"), onClose };
  const visited = { ...facts, profileUserId: idOf("theo.pads") };
  // A level of 0 is falsy, so nothing is rendered although visible is true.
  const { show } = await renderFor("mina", <LevelLeaderboardSheet {...visited} level={0} />);
  expect(screen.queryByText("LEADERBOARD")).toBeNull();

  await show(<LevelLeaderboardSheet {...visited} level={18} />);
  expect(await screen.findByText("mina (you)")).toBeOnTheScreen();
  expect(screen.getByText("S18 · Top players")).toBeOnTheScreen();
  await userEvent.press(screen.getByText("theo.pads (profile)"));
  expect(onClose).toHaveBeenCalledTimes(1);
  expect(openPath).toHaveBeenCalledWith(`/profile/${idOf("theo.pads")}`);
  // Exactly one request for the board means that the render at level 0 asked for nothing and that
  // the one at level 18 asked once.
  const sent = service.requests.filter((request) => JSON.stringify(request).includes(path));
  expect(sent).toHaveLength(1);
});

test("odd entries and missing figures leave the others alone", async () => {
  // The null entry must not keep dax from showing, and his numeric id 7 has to match the profile's
  // "7". His count of 1 checks the singular, and his missing average the dash.
  const leaderboard = [
    null,
    { user_id: 7, username: "dax", rank: 1, chart_count: 1, avg_score: null },
  ];
  service.next(path, { status: 200, body: { leaderboard, total_users: 1 } });
  // "UCS" is not in the board's table of modes, hence the "?" before the 9.
  const facts = { visible: true, mode: "UCS", level: 9, profileUserId: "7", onClose: jest.fn() };
  await renderFor("mina", <LevelLeaderboardSheet {...facts} />);
  expect(await screen.findByText("dax (profile)")).toBeOnTheScreen();
  for (const text of ["?9 · Top players", "1 chart cleared", "—", "1 player ranked"]) {
    expect(screen.getByText(text)).toBeOnTheScreen();
  }
});
