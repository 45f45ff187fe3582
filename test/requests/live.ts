/*
 * Lists the requests expected from a client for live sessions, their cohosts and a leaderboard.
 * Arguments flow into an escaped path, a query or a body, and slower operations also carry their
 * own timeout.
 */
import type { Requests } from "./types";

/**
 * Passed in and expected back unchanged, including the false flag.
 */
const session = { stream_url: "https://a.example/b", is_unlisted: false, session_type: "live" };

/**
 * A limit of 0 is dropped, while 6 gives ?limit=6. Calling createSession with nothing still sends
 * an empty object. Ids are escaped only in paths: addCohost sends "c/d" raw in its body, but
 * removeCohost puts c%2Fd in the URL.
 */
export const liveApi: Requests = [
  ["sessions", [], "GET /api/live/sessions"],
  ["sessions", [{ limit: 0 }], "GET /api/live/sessions"],
  ["sessions", [{ limit: 6 }], "GET /api/live/sessions?limit=6"],
  ["session", ["a/b"], "GET /api/live/sessions/a%2Fb"],
  ["profile", ["a/b"], "GET /api/live/profile/a%2Fb"],

  ["createSession", [], "POST /api/live/sessions", { body: {}, timeoutMs: 45_000 }],
  ["createSession", [session], "POST /api/live/sessions", { body: session, timeoutMs: 45_000 }],
  [
    "updateSession",
    ["a/b", { stream_url: "" }],
    "PATCH /api/live/sessions/a%2Fb",
    { body: { stream_url: "" } },
  ],
  ["endSession", ["a/b"], "POST /api/live/sessions/a%2Fb/end", { timeoutMs: 300_000 }],
  [
    "sendMessage",
    ["a/b", "Hi"],
    "POST /api/live/sessions/a%2Fb/messages",
    { body: { message: "Hi" } },
  ],
  [
    "sessionPresence",
    ["a/b"],
    "POST /api/live/sessions/a%2Fb/presence",
    { body: { session_id: "a/b" } },
  ],
  [
    "addCohost",
    ["a/b", "c/d"],
    "POST /api/live/sessions/a%2Fb/cohosts",
    { body: { user_id: "c/d" }, timeoutMs: 90_000 },
  ],
  [
    "removeCohost",
    ["a/b", "c/d"],
    "DELETE /api/live/sessions/a%2Fb/cohosts/c%2Fd",
    { timeoutMs: 90_000 },
  ],

  ["hopLeaderboard", [], "GET /api/live/hop/leaderboard"],
  ["hopLeaderboard", [{ limit: 100 }], "GET /api/live/hop/leaderboard?limit=100"],
];
