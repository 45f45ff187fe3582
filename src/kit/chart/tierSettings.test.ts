/*
 * Checks that stored settings of any shape come out complete, with unusable fields replaced by
 * their defaults.
 */
import { cleanTierSettings, DEFAULT_TIER_SETTINGS } from "./tierSettings";

// An opacity of 55 maps to 70, while 3.4 rounds to 3 and is raised to 10. The older hideCoOp
// counts only where showCoOp is no boolean.
test.each([
  [null, {}],
  [[7], {}],
  ["text", {}],
  [
    { jacketOpacity: 55, songsPerRow: 8, hideCoOp: true },
    { jacketOpacity: 70, showCoOp: false },
  ],
  [{ showCoOp: true, hideCoOp: true, forgotten: 1 }, {}],
  [
    { jacketOpacity: 3.4, overlaySize: 140, displayMode: "score", lastMode: "UCS", lastLevel: 21 },
    { jacketOpacity: 10, overlaySize: 100, displayMode: "score", lastLevel: 21 },
  ],
  [
    { jacketOpacity: "90", showPlaysLike: false, showUnplayed: 0, lastMode: "CoOp" },
    { showPlaysLike: false, lastMode: "CoOp" },
  ],
])("the stored settings %j keep what can be used", (stored, kept) => {
  expect(cleanTierSettings(stored)).toEqual({ ...DEFAULT_TIER_SETTINGS, ...kept });
});
