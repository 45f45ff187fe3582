/*
 * Expected requests of eventsApi. Events themselves are saved as forms, while replies, signatures
 * and comments go as JSON.
 */
import type { Requests } from "./types";

/**
 * A file by reference. It is appended as it is, with no third argument.
 */
const photo = { uri: "file:///photo.png", name: "photo.png", type: "image/png" };
/**
 * A Blob has no name of its own, so the update below expects "cover.jpg" as a third argument.
 */
const bytes = new Blob(["x"]);
/**
 * The order of these keys matters, as the form carries them as JSON text that is compared letter
 * by letter.
 */
const rules = { kind: "rules", title: "House rules", needs_signature: true, sort_order: 2 };

/**
 * The object for `create` is deliberately in another order than the form, which shows that the
 * fields have a fixed one, with the cover last. Flags become "1" or "0", a capacity of 0 becomes
 * "0", and an empty text is still sent. In `update`, missing fields stay out, and so do a null
 * description and a false remove_cover, although a false is_cancelled is sent as "0". An empty
 * list of requirements goes as "[]". `upcoming` asks for 10 events unless told otherwise, and a
 * comment without a parent sends parent_id as null.
 */
export const eventsApi: Requests = [
  [
    "range",
    ["2030-01-01T00:00:00.000Z", "2030-02-01T00:00:00.000Z"],
    "GET /api/events?from=2030-01-01T00%3A00%3A00.000Z&to=2030-02-01T00%3A00%3A00.000Z",
  ],
  ["upcoming", [], "GET /api/events?upcoming=1&limit=10"],
  ["upcoming", [4], "GET /api/events?upcoming=1&limit=4"],
  ["get", ["a/b"], "GET /api/events/a%2Fb"],
  [
    "create",
    [
      {
        cover: photo,
        remove_cover: true,
        requirements: [rules],
        blocks_bookings: true,
        rsvp_enabled: false,
        is_featured: true,
        is_cancelled: false,
        capacity: 0,
        ends_at: "",
        starts_at: "2030-01-01T12:00:00.000Z",
        location_url: "https://map.example",
        location_address: "Private",
        location_name: "Dojo",
        description: "",
        title: "Open day",
      },
    ],
    "POST /api/events",
    {
      form: [
        ["title", "Open day"],
        ["description", ""],
        ["location_name", "Dojo"],
        ["location_address", "Private"],
        ["location_url", "https://map.example"],
        ["starts_at", "2030-01-01T12:00:00.000Z"],
        ["ends_at", ""],
        ["capacity", "0"],
        ["is_cancelled", "0"],
        ["is_featured", "1"],
        ["rsvp_enabled", "0"],
        ["blocks_bookings", "1"],
        [
          "requirements",
          '[{"kind":"rules","title":"House rules","needs_signature":true,"sort_order":2}]',
        ],
        ["remove_cover", "1"],
        ["cover", photo],
      ],
      timeoutMs: 30_000,
    },
  ],
  [
    "update",
    ["a/b", { title: "Open day", description: null, requirements: [], remove_cover: false }],
    "PUT /api/events/a%2Fb",
    {
      form: [
        ["title", "Open day"],
        ["requirements", "[]"],
      ],
      timeoutMs: 30_000,
    },
  ],
  [
    "update",
    [1, { cover: bytes }],
    "PUT /api/events/1",
    { form: [["cover", bytes, "cover.jpg"]], timeoutMs: 30_000 },
  ],
  ["delete", ["a/b"], "DELETE /api/events/a%2Fb"],

  ["rsvp", ["a/b", "going"], "POST /api/events/a%2Fb/rsvp", { body: { status: "going" } }],
  ["clearRsvp", ["a/b"], "DELETE /api/events/a%2Fb/rsvp"],
  [
    "setRsvpDays",
    ["a/b", ["2030-01-01"]],
    "PUT /api/events/a%2Fb/rsvp/days",
    { body: { days: ["2030-01-01"] } },
  ],
  [
    "signRequirement",
    ["a/b", "c/d", { agree: true, signed_name: "Ada" }],
    "POST /api/events/a%2Fb/requirements/c%2Fd/sign",
    { body: { agree: true, signed_name: "Ada" } },
  ],

  ["comments", ["a/b"], "GET /api/events/a%2Fb/comments"],
  [
    "addComment",
    ["a/b", "Hi"],
    "POST /api/events/a%2Fb/comments",
    { body: { content: "Hi", parent_id: null } },
  ],
  [
    "addComment",
    [1, "Hi", 7],
    "POST /api/events/1/comments",
    { body: { content: "Hi", parent_id: 7 } },
  ],
  ["deleteComment", ["a/b", "c/d"], "DELETE /api/events/a%2Fb/comments/c%2Fd"],
];
