import type { Requests } from "./types";

export const youtubeApi: Requests = [
  ["status", [], "GET /api/youtube/status"],
  ["broadcasts", [], "GET /api/youtube/broadcasts"],
  [
    "connectStart",
    [{ next_path: "app://youtube-callback" }],
    "POST /api/youtube/connect/start",
    { body: { next_path: "app://youtube-callback" } },
  ],
  ["disconnect", [], "DELETE /api/youtube/connection"],
];
