/*
 * Checks the plain functions behind the tournament page with tables of cases. The first table
 * follows a tournament from having no stages to being over, and checks the opening tab, the list
 * of tabs and the progress lines together. The second does the same for the labels of a team
 * battle, where the viewer's role matters too.
 */
import type { Tournament, TournamentPhase } from "@/api/records/tournaments";
import { firstTab, progressLines, tabsFor, teamBattleProgress } from "./stages";

const phase = (id: number, status: string, name = ""): TournamentPhase => ({
  id,
  status,
  name,
  format: "pools",
});

// Each row holds a name, the stages, the tab to open on and the progress lines.
test.each<[string, TournamentPhase[], string, string[]]>([
  ["without stages", [], "players", ["9 players", "Round 2/?"]],
  [
    "before its start",
    [phase(1, "PENDING"), phase(2, "PENDING")],
    "phase-1",
    ["9 players", "0/2 stages complete"],
  ],
  [
    "in its second stage",
    [phase(1, "COMPLETED"), phase(2, "ACTIVE", "Playoffs"), phase(3, "PENDING")],
    "phase-2",
    ["9 players", "1/3 stages complete", "Playoffs live"],
  ],
  ["over", [phase(1, "COMPLETED")], "final", ["9 players", "1/1 stages complete"]],
])("a tournament %s opens on a tab that it has", (_, phases, tab, progress) => {
  expect(firstTab(phases)).toBe(tab);
  // The opening tab must also be in the list, or the page would begin on a tab that can't be shown
  // as chosen.
  expect(tabsFor(phases, 9).map(({ key }) => key)).toContain(tab);
  expect(progressLines({ id: 1, current_round: 2 }, phases, 9)).toEqual(progress);
});

const sealed = { hide_rosters_until_start: true };

// Three players are passed each time. Without a team_size there are 2 × 4 = 8 places, and with a
// size of 2 there are 4. The first two rows differ only in the administrator flag, which lifts the
// seal.
test.each<[Partial<Tournament>, boolean, string, string]>([
  [{ phase: "SETUP", config: sealed }, false, "Line-ups sealed", "8 players · line-ups sealed"],
  [{ phase: "SETUP", config: sealed }, true, "Team setup", "3/8 players"],
  [{ phase: "ROUND_1", config: { ...sealed, team_size: 2 } }, false, "Live battle", "3/4 players"],
  [{ phase: "COMPLETED" }, false, "Battle complete", "3/8 players"],
])("team battle %j (administrator: %s) is told as %j", (facts, isAdmin, statusLabel, players) => {
  const told = teamBattleProgress({ id: 1, ...facts }, 3, isAdmin);
  expect([told.statusLabel, told.stats[0]]).toEqual([statusLabel, players]);
});
