/*
 * Holds the expected requests for choosing a title or avatar and managing a rival on a PIUGAME
 * account.
 */
import type { Requests } from "./types";

/**
 * A true refresh becomes refresh=1, and a false one leaves no query at all. Selections send the id
 * as a string under no. deleteRival without an argument still sends no as an empty string, so the
 * key is present either way.
 */
export const piugameAccountApi: Requests = [
  ["titles", [], "GET /api/piugame-account/titles"],
  ["titles", [{ refresh: true }], "GET /api/piugame-account/titles?refresh=1"],
  ["selectTitle", ["7"], "POST /api/piugame-account/titles/select", { body: { no: "7" } }],
  ["avatars", [{ refresh: false }], "GET /api/piugame-account/avatars"],
  ["avatars", [{ refresh: true }], "GET /api/piugame-account/avatars?refresh=1"],
  ["selectAvatar", ["7"], "POST /api/piugame-account/avatars/select", { body: { no: "7" } }],

  ["rival", [], "GET /api/piugame-account/rival"],
  ["rival", [{ refresh: true }], "GET /api/piugame-account/rival?refresh=1"],
  ["searchRivals", ["A B"], "POST /api/piugame-account/rival/search", { body: { game_id: "A B" } }],
  ["registerRival", ["7"], "POST /api/piugame-account/rival/register", { body: { no: "7" } }],
  ["deleteRival", ["7"], "POST /api/piugame-account/rival/delete", { body: { no: "7" } }],
  ["deleteRival", [], "POST /api/piugame-account/rival/delete", { body: { no: "" } }],
  [
    "setRivalEnabled",
    [false],
    "POST /api/piugame-account/rival/enabled",
    { body: { enabled: false } },
  ],
];
