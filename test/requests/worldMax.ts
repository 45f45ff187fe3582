/*
 * States the requests expected for venues, their installations, comments and photos, the last of
 * which go out as a form instead of JSON.
 */
import type { Requests } from "./types";

/**
 * A file described by its address on the device, a shape that React Native's `FormData` accepts in
 * place of a `Blob`.
 */
const photo = { uri: "file:///photo.png", name: "photo.png", type: "image/png" };
/**
 * A `Blob` has no name of its own, so the row that uses it expects one as the third entry of the
 * form field.
 */
const bytes = new Blob(["x"]);
/**
 * Latitude 0 is a valid place on the equator and must stay in the body.
 */
const venue = { name: "Arcade", latitude: 0, provider: "manual", installations: [] };
const setup = { cabinet_code: "lx", game_version_code: "p2", quantity: 1, price_per_credit: "" };

/**
 * `bbox` may be a string or four numbers; both end up with commas encoded as `%2C`, and a 0 among
 * the numbers stays. `searchPlaces` encodes a space as `%20`, unlike the `+` of the venue filters.
 * In `addPhoto` the number 7 becomes the string "7", an empty caption is still appended, and
 * without details the photo is the only field.
 */
export const worldMaxApi: Requests = [
  ["meta", [], "GET /api/world-max/meta"],
  ["venues", [], "GET /api/world-max/venues"],
  ["venues", [{ cabinet: "", game: "", q: "", bbox: "" }], "GET /api/world-max/venues"],
  ["venues", [{ bbox: "1,2,3,4" }], "GET /api/world-max/venues?bbox=1%2C2%2C3%2C4"],
  [
    "venues",
    [{ cabinet: "lx", game: "p2", q: "a b", bbox: [-180, 0, 180, 51.5] }],
    "GET /api/world-max/venues?bbox=-180%2C0%2C180%2C51.5&q=a+b&game=p2&cabinet=lx",
  ],
  ["venue", ["a/b"], "GET /api/world-max/venues/a%2Fb"],
  ["searchPlaces", ["a b&c"], "GET /api/world-max/place-search?q=a%20b%26c"],

  ["createVenue", [venue], "POST /api/world-max/venues", { body: venue }],
  [
    "updateVenue",
    ["a/b", { phone: "" }],
    "PATCH /api/world-max/venues/a%2Fb",
    { body: { phone: "" } },
  ],
  [
    "updateInstallation",
    ["a/b", "c/d", { quantity: 2 }],
    "PATCH /api/world-max/venues/a%2Fb/installations/c%2Fd",
    { body: { quantity: 2 } },
  ],
  [
    "addInstallation",
    ["a/b", setup],
    "POST /api/world-max/venues/a%2Fb/installations",
    { body: setup },
  ],

  [
    "addComment",
    ["a/b", "Hi"],
    "POST /api/world-max/venues/a%2Fb/comments",
    { body: { content: "Hi", parent_id: null } },
  ],
  [
    "addComment",
    [1, "Hi", 7],
    "POST /api/world-max/venues/1/comments",
    { body: { content: "Hi", parent_id: 7 } },
  ],
  [
    "addPhoto",
    ["a/b", photo, { installation_id: 7, kind: "venue", caption: "" }],
    "POST /api/world-max/venues/a%2Fb/photos",
    {
      form: [
        ["photo", photo],
        ["caption", ""],
        ["kind", "venue"],
        ["installation_id", "7"],
      ],
      timeoutMs: 30_000,
    },
  ],
  [
    "addPhoto",
    [1, bytes],
    "POST /api/world-max/venues/1/photos",
    { form: [["photo", bytes, "world-max-photo.jpg"]], timeoutMs: 30_000 },
  ],
  [
    "verify",
    ["a/b", { status: "closed" }],
    "POST /api/world-max/venues/a%2Fb/verify",
    { body: { status: "closed" } },
  ],
];
