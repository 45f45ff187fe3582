/*
 * Builds three texts that players paste elsewhere to read their data through the external API: a
 * prompt for a coding agent, curl commands and a server script. The addresses and the shared
 * pieces of code are fixed once, when the module loads, and integrationSnippets then puts a token
 * into the prompt and the commands. Its default parameter brings in the placeholder, so a caller
 * can pass undefined while there is no new token. The script takes no token, because it reads
 * TAVORO_TOKEN when it runs. The code inside these texts is plain text to the app, and the
 * integration test checks its syntax.
 */
import { SERVICE_ORIGIN } from "@/settings";

/**
 * The list keeps the order agent, curl, node. The test picks the texts by position, so a snippet
 * put in between shifts what it checks. Key, label and hint are the same for every token.
 */
type IntegrationSnippet = {
  key: "agent" | "curl" | "node";
  label: string;
  hint: string;
  text: string;
};

/** Stands in the texts as long as no new token is shown. */
export const PLACEHOLDER_TOKEN = "tavoro_PASTE_YOUR_TOKEN_HERE";

/**
 * Removes all slashes at the end, so an origin that ends in "//" loses both. The paths below begin
 * with a slash of their own, and would otherwise get a doubled one.
 */
const origin = SERVICE_ORIGIN.replace(/\/+$/, "");
/**
 * The base of every endpoint call in the three texts. The page and image addresses in the prompt's
 * sample answer build on origin instead, as they lie outside the API.
 */
const api = `${origin}/api/external`;

/**
 * Sets a heading between two rules and so adds three lines to the prompt. The test looks for
 * exactly 71 of these characters on a line and for six such lines, so a change of width or a
 * further heading must be made there as well.
 */
const titled = (title: string) => {
  const rule = "═".repeat(71);
  return `${rule}\n${title}\n${rule}`;
};

/** The two lookups that both scripts need. */
const lookups = `const modeChip = (mode, level) => {
  const known = schemes.modes[mode] ?? schemes.modes.Single;
  return { text: (mode === "CoOp" ? "C" : known.short) + level, color: known.color };
};
const gradeOf = (score) =>
  schemes.grades.find((grade) => score >= grade.min_score) ?? schemes.grades.at(-1);`;

/**
 * A line of the pasted code that expects a tz declared above it, which both users of it provide.
 * The en-CA locale writes dates as YYYY-MM-DD, the form that from and to take. The zone matters
 * around midnight: at 23:30 UTC on 14 May it is 00:30 on 15 May in London, so this gives the 15th,
 * where a date cut from the UTC time would give the 14th.
 */
const today = `const today = new Intl.DateTimeFormat("en-CA", { timeZone: tz }).format(new Date());`;

/**
 * The backslash after the opening backtick keeps an empty first line out of the text. The sample
 * numbers belong together, so change them together: 812 + 41 + 6 + 2 = 861 steps, and two such
 * plays make 1722. At 70 kg a minute costs 11.8 × 3.5 × 70 ÷ 200 = 14.455 kcal, so 120 s give
 * 28.91, 118 s give 28.43, and both add up to 57.34. The play at 19:42 UTC falls into hour 20
 * because London is an hour ahead in May. The test also fixes the number of lines.
 */
const agentPrompt = (token: string) => `\
You are integrating the Tavoro external API into a website.

AUTH (all endpoints)
Header: Authorization: Bearer <token>
Token: ${token}
Required scope: steps:read
Treat the token like a password. Never ship it in browser code.

DATE / TIMEZONE
/steps and /plays take from=YYYY-MM-DD and to=YYYY-MM-DD.
Also pass tz with an IANA zone name, for example tz=Europe/London.
Without tz, dates fall back to Asia/Seoul, the game's own zone: a query for
"today" made from London then misses that evening's plays.

${titled("ENDPOINT 1 — /steps : day totals + hourly buckets (chart-friendly)")}

GET ${api}/steps?from=YYYY-MM-DD&to=YYYY-MM-DD&tz=Europe/London

RESPONSE 200
{
  "user_id": "8c1f…",
  "from": "2026-05-01",
  "to": "2026-05-15",
  "tz": "Europe/London",              // null without tz
  "hour_basis": "Europe/London",      // "utc" without tz
  "kcal_weight_kg": 70,               // from the profile, else 70
  "kcal_weight_source": "default",    // "profile" or "default"
  "kcal_estimate_basis": "song_duration",
  "kcal_per_song_baseline_120s": 28.91,
  "days": [
    {
      "date": "2026-05-14",
      "steps": 1722,
      "plays": 2,
      "kcal": 57.34,
      "hours": [                      // hour is 0 to 23
        { "hour": 20, "steps": 861, "plays": 1, "kcal": 28.43 },
        { "hour": 21, "steps": 861, "plays": 1, "kcal": 28.91 }
      ]
    }
  ]
}

NOTES
- steps = perfect + great + good + bad. Misses are excluded.
- Days without plays are left out. Fill the gaps with 0.
- hours is sparse: a missing hour is 0.
- Older plays without played_at_utc are left out of hours, so the hours may
  add up to less than the day. The day totals are the source of truth.

${titled("ENDPOINT 2 — /plays : per-song detail (workout-view shape)")}

GET ${api}/plays?from=YYYY-MM-DD&to=YYYY-MM-DD&tz=Europe/London&limit=100

PARAMS
- from, to, tz: as for /steps
- limit: optional, default 100, at most 500

RESPONSE 200
{
  "user_id": "8c1f…", "from": "2026-05-14", "to": "2026-05-14", "tz": "Europe/London",
  "limit": 100, "count": 1,
  "total_kcal": 28.43,                // sum of the plays' kcal
  "total_steps": 861,                 // sum of the plays' steps
  "total_duration_seconds": 118,      // a missing duration counts 0
  "kcal_weight_kg": 70, "kcal_weight_source": "default",
  "kcal_estimate_basis": "song_duration", "kcal_per_song_baseline_120s": 28.91,
  "plays": [
    {
      "play_id": 48213,
      "played_at_utc": "2026-05-14 19:42:10",
      "date_played": "2026-05-15 04:42:10",  // the game's own time stamp, Korean time
      "song_title": "Paper Lantern",
      "mode": "Single",               // "Single", "Double", "CoOp" or "UCS"
      "level": 18,
      "score": 972410,
      "grade": "S",                   // such as "SSS+", "A", "F", or empty
      "plate": "MG",                  // such as "PG", "MG", "FG", or empty
      "steps": 861,                   // perfect + great + good + bad
      "duration_seconds": 118,        // song catalogue, about 98 % of charts, else null
      "kcal": 28.43,
      "kcal_source": "estimated_duration",   // or "estimated_baseline"
      "judgments": { "perfect": 812, "great": 41, "good": 6, "bad": 2, "miss": 7 },
      "max_combo": 512, "chart_id": 412,     // or null
      "chart_url": "${origin}/song/412",     // or null
      "play_url": "${origin}/play/48213",    // or null
      "jacket_url": "${origin}/jackets/pump/paper-lantern.jpg",  // or null
      "og_image_url": null,           // always null: reserved for share cards
      "replay_embed_url": "", "replay_video_id": ""
    }
  ]
}

CALORIES (do not read them from the game's screens)
- All kcal are derived from a metabolic equivalent:
  kcal = (11.8 × 3.5 × weight in kg ÷ 200) × minutes
- "estimated_duration": minutes from the chart's real length in the catalogue.
- "estimated_baseline": 120 s, when the chart is not catalogued.
- The weight comes from the user's profile, 70 kg by default.
- The plays' kcal add up to total_kcal, and to the days of /steps in that window.

DISPLAY HINTS (use with /schemes)
- Difficulty chip: the mode's short letter, then the level. Co-op: "C" + level.
- Grade badge: the first entry of the descending grades list whose min_score
  the score reaches, with its color and tier.
- Plate badge: look the plate code up in plates. Empty means a stage break.
- jacket_url is absolute: put it straight into an <img>.

ROW ORDER
Newest first (played_at_utc descending, then id descending).
To page, narrow the dates.

${titled("ENDPOINT 3 — /schemes : visual conventions catalog (cacheable)")}

GET ${api}/schemes
No parameters. The server answers with "Cache-Control: public, max-age=300".

RESPONSE 200
{
  "schemes_v": 1,                     // raised when the shape changes: fetch again
  "modes": {
    "Single": { "short": "S", "color": "#d93d62", "gradient": [], "label": "Single" },
    "Double": { "short": "D", "color": "#16b77f", "gradient": [], "label": "Double" },
    "CoOp": { "short": "C", "color": "#2b88de", "gradient": [], "label": "Co-op" },
    "UCS": { "short": "U", "color": "#7c3aed", "gradient": [], "label": "User custom step" }
  },
  "grades": [                         // descending, for a linear scan
    { "key": "SSS+", "min_score": 995000, "tier": "sss", "color": "#7dd3fc", "label": "SSS+" },
    // … sixteen in all …
    { "key": "F", "min_score": 0, "tier": "f", "color": "#525252", "label": "F" }
  ],
  "plates": [                         // eight codes, from PG to RG
    { "key": "PG", "label": "PERFECT GAME", "color": "#7dd3fc", "description": "No bad / no miss" },
    // … and the rest …
  ],
  "kcal": {
    "met": 11.8,
    "formula": "(MET × 3.5 × weight_kg ÷ 200) × song_minutes",
    "fallback_duration_seconds": 120,
    "sources": {
      "estimated_duration": "Minutes from the chart's length in the song catalogue.",
      "estimated_baseline": "120 s, because the chart is not catalogued."
    }
  }
}

ERRORS (all endpoints)
400  bad date form, from after to, or a zone name the service does not recognise
401  missing, invalid or revoked token
403  the token lacks the scope steps:read

INTEGRATION RULES
- Call from a server, not from a browser. Read the token from TAVORO_TOKEN.
- Cross-origin calls are allowed, so a browser call works, but a token written
  into browser code is exposed. Go through your own backend.
- No documented rate limit. One poll per user per minute is enough for syncing.

EXAMPLE (server)
const headers = { Authorization: "Bearer " + process.env.TAVORO_TOKEN };
const tz = "Europe/London";
${today}
const get = (path) => fetch("${api}" + path, { headers }).then((r) => r.json());
const [schemes, { plays }] = await Promise.all([
  get("/schemes"),
  get("/plays?from=" + today + "&to=" + today + "&tz=" + tz + "&limit=500"),
]);
${lookups}
const plateOf = (key) => schemes.plates.find((plate) => plate.key === key) ?? null;`;

/**
 * Puts the token into each of the three commands, so that any one of them can be copied and run
 * alone. The lines that start with # are comments to the shell, so the whole text can be pasted at
 * once too.
 */
const curlCommands = (token: string) => {
  // The doubled backslash leaves a single one at the end of the line, which makes the shell read
  // both lines as one command. The quotes around the address keep the shell from taking each & as
  // the end of a command.
  const call = (path: string) => `\
curl -H "Authorization: Bearer ${token}" \\
  "${api}${path}"`;
  // Shared by the two dated calls, so both ask for the same days. The call to /schemes takes no
  // parameters.
  const window = "from=2026-05-01&to=2026-05-15&tz=Europe/London";
  return `\
# Day totals with hourly buckets and daily kcal
${call(`/steps?${window}`)}

# Per-song detail: score, grade, plate, kcal, jacket and replay addresses. Newest first.
# Pass tz, so that dates are read in your own zone.
${call(`/plays?${window}&limit=200`)}

# Visual conventions: grade colours, mode chips, plate badges. Cache them.
${call("/schemes")}`;
};

/**
 * A constant, as no token goes into it. Its order counts: today needs tz, window needs both, and
 * the shared lookups read the schemes fetched just before them. Strings are joined with + because
 * backticks, or a dollar sign before a brace, would need escaping in here. Its get throws on a
 * failed status, so the sums never run over an error answer. Of the lookups, modeChip turns Single
 * and 18 into S18, and an unknown mode borrows the look of Single; gradeOf relies on descending
 * grades, so 996000 stops at SSS+, the first whose minimum it reaches.
 */
const serverScript = `\
const headers = { Authorization: "Bearer " + process.env.TAVORO_TOKEN };
const tz = "Europe/London";
${today}
const window = "from=" + today + "&to=" + today + "&tz=" + tz;

async function get(path) {
  const response = await fetch("${api}" + path, { headers });
  if (!response.ok) throw new Error("Tavoro answered " + response.status);
  return response.json();
}

// Today's totals
const { days } = await get("/steps?" + window);
const steps = days.reduce((sum, day) => sum + day.steps, 0);
const kcal = days.reduce((sum, day) => sum + day.kcal, 0);

// Today's songs. Each row already carries kcal, jacket_url, chart_url, play_url and
// og_image_url, so a workout view needs no second call.
// kcal_source: "estimated_duration" uses the chart's real length, "estimated_baseline" 120 s.
const { plays, total_kcal, total_steps, total_duration_seconds } = await get(
  "/plays?" + window + "&limit=500",
);
const kcalBySong = {};
for (const play of plays) {
  kcalBySong[play.song_title] = (kcalBySong[play.song_title] ?? 0) + play.kcal;
}

// A static catalogue that the server caches for five minutes.
// Fetch it again when schemes_v changes.
const schemes = await get("/schemes");
${lookups}`;

/** What players paste into programs of their own, with their new token while there is one. */
export const integrationSnippets = (token = PLACEHOLDER_TOKEN): IntegrationSnippet[] => [
  {
    key: "agent",
    label: "Agent prompt",
    hint: "Paste into Claude Code, Cursor, etc. The agent will know what to build.",
    text: agentPrompt(token),
  },
  {
    key: "curl",
    label: "curl",
    hint: "Quick smoke test from the terminal.",
    text: curlCommands(token),
  },
  {
    key: "node",
    label: "Node / fetch",
    hint: "Server-side. Set TAVORO_TOKEN in your env.",
    text: serverScript,
  },
];
