/*
 * Pairs the training plan methods with their requests, first for a user's own plans and last for
 * the coach's part.
 */
import type { Requests } from "./types";

/**
 * The zeros must reach the body; a check for truthiness on the way would drop them.
 */
const settings = { timezone: "Europe/London", reminders: 0, reminder_hour: 0 };
const plan = { name: "Plan", template: { days: { 0: null }, mode: "both" }, goal: null };
const assignment = { user_id: "u", template_id: null };

/**
 * What happens to missing input differs by method. `progress` drops a 0 just like a missing
 * number, while 12 yields `?weeks=12`. `fill` turns a missing third argument into `reshuffle:
 * false`. `setBenchmark` leaves `chart_ids` out for an empty list as for none, while [5, 6] is
 * sent whole.
 */
export const trainingPlansApi: Requests = [
  ["overview", [], "GET /api/training-plans/overview"],
  ["progress", [], "GET /api/training-plans/progress"],
  ["progress", [0], "GET /api/training-plans/progress"],
  ["progress", [12], "GET /api/training-plans/progress?weeks=12"],
  ["saveSettings", [settings], "PUT /api/training-plans/settings", { body: settings }],
  ["create", [plan], "POST /api/training-plans", { body: plan }],
  ["update", ["a/b", plan], "PUT /api/training-plans/a%2Fb", { body: plan }],
  [
    "end",
    ["a/b", "abandoned"],
    "POST /api/training-plans/a%2Fb/end",
    { body: { status: "abandoned" } },
  ],
  ["day", ["a/b"], "GET /api/training-plans/day/a%2Fb"],
  [
    "swap",
    ["a/b", "c/d", "easy"],
    "POST /api/training-plans/a%2Fb/day/c%2Fd/swap",
    { body: { type: "easy" } },
  ],
  [
    "skip",
    ["a/b", "c/d", false],
    "POST /api/training-plans/a%2Fb/day/c%2Fd/skip",
    { body: { skipped: false } },
  ],
  [
    "fill",
    ["a/b", "c/d"],
    "POST /api/training-plans/a%2Fb/day/c%2Fd/fill",
    { body: { reshuffle: false } },
  ],
  [
    "fill",
    [1, "2030-01-02", true],
    "POST /api/training-plans/1/day/2030-01-02/fill",
    { body: { reshuffle: true } },
  ],
  ["benchmark", ["a b"], "GET /api/training-plans/benchmark?mode=a%20b"],
  ["setBenchmark", ["single"], "POST /api/training-plans/benchmark", { body: { mode: "single" } }],
  [
    "setBenchmark",
    ["single", []],
    "POST /api/training-plans/benchmark",
    { body: { mode: "single" } },
  ],
  [
    "setBenchmark",
    ["double", [5, 6]],
    "POST /api/training-plans/benchmark",
    { body: { mode: "double", chart_ids: [5, 6] } },
  ],

  ["coach", [], "GET /api/training-plans/coach"],
  ["assign", [assignment], "POST /api/training-plans/coach/assign", { body: assignment }],
  ["coachEnd", ["a/b"], "POST /api/training-plans/coach/a%2Fb/end"],
];
