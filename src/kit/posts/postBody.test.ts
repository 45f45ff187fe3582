/*
 * Checks how `readPostBody` takes a post apart: which records come out of its markers, what text
 * is left, and when a post counts as the news of a badge. The helpers build markers the way a
 * writer would, as Base64 of the UTF-8 bytes of JSON, and the cases then damage or repeat them.
 */
import { readPostBody } from "./postBody";

const encode = (value: unknown) => Buffer.from(JSON.stringify(value)).toString("base64");
const marker = (kind: string, value: unknown) => `[[TAVORO_${kind}_V1:${encode(value)}]]`;

/**
 * What an empty post gives. The cases below spread their own fields over it, so each also proves
 * that nothing else was filled in.
 */
const nothing = {
  live: null,
  wcSummary: null,
  wcPersonal: null,
  share: null,
  summary: null,
  plan: null,
  text: "",
  images: [],
  badge: null,
};

// The title "100%25" guards the escaping in `decode`: its percent sign becomes "%25" first, so the
// text survives `decodeURIComponent` instead of shrinking to "100%". The blank lines around six
// removed markers must shrink to a single one.
test("each kind of marker becomes its card's record and leaves the text", () => {
  const content = [
    "Good night",
    marker("SESSION_PLAN", { feeling: "great" }),
    marker("SUMMARY", { songCount: 3, sessionTitle: "100%25" }),
    marker("SHARE", { sessionTitle: "파이널 오디션" }),
    marker("WC_PERSONAL", { sssCount: 1 }),
    marker("WC_SUMMARY", { totalClears: 9 }),
    marker("LIVE", { sessionTitle: "첫 라이브 ♥" }),
    "everyone",
  ].join("\n\n");
  expect(readPostBody({ content, images: '["/a.jpg"]' })).toEqual({
    live: { sessionTitle: "첫 라이브 ♥" },
    wcSummary: { totalClears: 9 },
    wcPersonal: { sssCount: 1 },
    share: { sessionTitle: "파이널 오디션" },
    summary: { songCount: 3, sessionTitle: "100%25" },
    plan: { feeling: "great" },
    text: "Good night\n\neveryone",
    images: ["/a.jpg"],
    badge: null,
  });
});

/**
 * The JSON up to the opening quote of the value takes 6 bytes, so 7 keep just the first of the
 * character's three bytes. Decoding it as UTF-8 then throws.
 */
const cutCharacter = Buffer.from('{"a":"한"}').subarray(0, 7).toString("base64");

// Broken markers give no card, yet must not show up as text either. The one with a blank doesn't
// even match `findMarker`; the wider pattern of `withoutMarkers` removes it, as it does a second
// marker of the same kind.
test.each([
  ["no text at all", null, {}],
  ["bytes that are no text", `a [[TAVORO_SHARE_V1:${cutCharacter}]]`, { text: "a" }],
  ["a payload in another alphabet", "a [[TAVORO_LIVE_V1:e30-_w==]]", { text: "a" }],
  ["a payload with a blank", "a [[TAVORO_SHARE_V1:e3 0=]]", { text: "a" }],
  ["a payload that is no record", `a ${marker("SUMMARY", [1])}`, { text: "a" }],
  [
    "a picture from elsewhere, which would tell who reads it",
    marker("SHARE", { rows: [{ jacket_url: "https://theirs.example/a.png", level: 4 }] }) +
      marker("SESSION_PLAN", { passing: [{ jacket_url: "https://theirs.example/b.png" }] }),
    { share: { rows: [{ level: 4 }] }, plan: { passing: [{}] } },
  ],
  ["a payload of nothing", marker("LIVE", null), {}],
  ["a record without fields", marker("LIVE", {}), { live: {} }],
  [
    "a second marker",
    marker("LIVE", { songCount: 1 }) + marker("LIVE", {}),
    { live: { songCount: 1 } },
  ],
  [
    "a later version, an unknown kind",
    "[[TAVORO_LIVE_V2:e30=]] a [[TAVORO_X_V1:e30=]]",
    { text: "a" },
  ],
  [
    "a word that only looks like one",
    "[[tavoro_LIVE_V1:e30=]]",
    { text: "[[tavoro_LIVE_V1:e30=]]" },
  ],
])("reads %s", (_, content, expected) => {
  expect(readPostBody({ content })).toEqual({ ...nothing, ...expected });
});

test("the record's own weekly challenge wins over the marker", () => {
  const content = marker("WC_SUMMARY", { totalClears: 9 });
  const own = { content, wc_summary_payload: { totalClears: 4 } };
  expect(readPostBody(own)).toEqual({ ...nothing, wcSummary: { totalClears: 4 } });
});

test.each([
  ["New badge unlocked: Iron Legs", "Iron Legs"],
  ["NEW SKILL TITLE UNLOCKED:Expert Lv.5", "Expert Lv.5"],
  ["New badge unlocked: ", undefined],
  ["A new badge unlocked: Iron Legs", undefined],
])("%j announces %s", (news, badgeName) => {
  const content = `${news}\nFifty songs.\n\nIn one night.`;
  const { badge } = readPostBody({ content, images: [" /badge.png"] });
  expect(badge?.badgeName).toBe(badgeName);
  // The cases that announce nothing end here.
  if (!badge) return;
  expect(badge).toMatchObject({
    supportingCopy: "Fifty songs.\n\nIn one night.",
    image: "/badge.png",
  });
  // With two pictures, the same news is an ordinary post.
  expect(readPostBody({ content, images: ["/a.png", "/b.png"] }).badge).toBeNull();
});
