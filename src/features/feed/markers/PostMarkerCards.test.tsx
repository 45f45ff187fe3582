/*
 * Renders cards from post texts built the way the app reads them, and checks what they show, open
 * and request. Records are encoded into markers, parsed by readPostBody and drawn for a signed-in
 * player against a test service whose answers can be set, failed or held back. The openers of
 * plays and replays are mocked, so the tests see what would be opened without leaving the screen.
 * Other tests feed the cards junk values, or let answers arrive too late.
 */
import { act, screen, userEvent, waitFor } from "@testing-library/react-native";
import { queryClient } from "@/api/queryClient";
import { readPostBody } from "@/kit/posts/postBody";
import { openPlay, openReplay } from "@/kit/score/shownPlay";
import { feedOf } from "../../../../demo/world/feed/feed";
import { sent, service } from "../../../../test/openApp";
import { renderFor } from "../../../../test/renderFor";
import { PostMarkerCards } from "./PostMarkerCards";

/**
 * Jest lifts mock factories above the imports and lets them use outer variables only if their
 * names begin with "mock". Sharing one object also lets a test change isFocused for the component.
 */
const mockNavigation = { isFocused: () => true };
jest.mock("expo-router", () => ({
  ...jest.requireActual("expo-router"),
  useNavigation: () => mockNavigation,
}));

jest.mock("@/kit/score/shownPlay", () => ({ openPlay: jest.fn(), openReplay: jest.fn() }));

const kinds = {
  live: "LIVE",
  wcSummary: "WC_SUMMARY",
  wcPersonal: "WC_PERSONAL",
  share: "SHARE",
  summary: "SUMMARY",
  plan: "SESSION_PLAN",
};
/**
 * Keyed by the names that readPostBody gives the cards, so the same keys serve to write markers
 * and to pick records out of a body.
 */
type Records = { [Card in keyof typeof kinds]?: object };

/** A post as anybody could write it. */
const contentWith = (records: Records) =>
  Object.entries(records)
    .map(([card, record]) => {
      const payload = Buffer.from(JSON.stringify(record)).toString("base64");
      // With the key `plan` this gives [[TAVORO_SESSION_PLAN_V1:...]], the payload being base64 of
      // the record's JSON.
      return `[[TAVORO_${kinds[card as keyof Records]}_V1:${payload}]]`;
    })
    .join("\n");

/**
 * The author's id ends up in the lookup's query, and name and avatar in the play that is opened.
 */
const post = { id: 7, user_id: 5, username: "mina", avatar: "/mina.png" };
// Drops recorded calls, since the tests count how often the mocked openers ran.
beforeEach(() => jest.clearAllMocks());

const cards = (records: Records, place?: "feed" | "page" | "list") => (
  <PostMarkerCards
    body={readPostBody({ content: contentWith(records) })}
    post={post}
    place={place}
  />
);
const press = (name: string | RegExp) => userEvent.press(screen.getByRole("button", { name }));
/**
 * Keeps only requests for play lookups and live sessions, so that others don't disturb the
 * comparisons.
 */
const asked = () => sent(/lookup|live/).map(([line]) => line);

/**
 * The score is a text on purpose: cards must show it as "985,000", while the lookup sends it as it
 * stands.
 */
const play = { song_title: "Fireflies", mode: "Double", level: 12, score: "985000", grade: "SS+" };

// Each row holds a name, the records to draw and texts that must appear. In the share, a song
// count of "1200" with null clears gives "0/1,200", and an average of "none" gives a dash.
test.each<[string, Records, string[]]>([
  [
    "a co-hosted session",
    {
      live: {
        hostUsername: "mina",
        participantRole: "CoHost",
        sessionDateLabel: "Mon",
        sessionTimeRange: " ",
        sessionDurationLabel: "1 h",
        songCount: 12,
        clearCount: 9,
        perfectRate: 87.5,
      },
    },
    ["Tavoro Live", "Co-hosted by mina", "Mon · 1 h", "9/12", "87.5%"],
  ],
  ["a session without songs", { live: { clearCount: 3 } }, ["Live session recap", "3", "0%"]],
  [
    "a share whose figures are texts",
    {
      share: {
        songCount: "1200",
        clearCount: null,
        clearRate: 75,
        averageScore: "none",
        averageRatingPoints: 123.6,
        filterMode: "Double",
        minGradeLabel: "AA",
        levelRangeLabel: "18-22",
      },
    },
    ["Session share", "1,200", "0/1,200", "75%", "—", "124", "Double · ≥ AA · 18-22"],
  ],
  [
    "an hour's run",
    { share: { shareType: "hour_of_power", filterMode: "Both" } },
    ["Vive de Devuv", "TOTAL RP"],
  ],
  [
    "a summary",
    { summary: { estimatedKcal: 1234, totalSteps: null, topSongsByScore: [play] } },
    ["—/—", "0", "1,234 kcal", "Fireflies", "985,000"],
  ],
  [
    "a plan",
    {
      plan: { adjustedScoringLevel: 0, scoringLevel: "17", passingLevel: -1, chartMode: "singles" },
    },
    ["Feeling normal · Singles only", "L17"],
  ],
  [
    "a week whose figures are texts",
    {
      wcSummary: {
        participantCount: "5",
        topOverallPodium: [],
        awards: { overall: [{ rank: 1, points: 1000 }] },
        nextWeek: { previewCharts: [1] },
      },
    },
    ["—", "@anonymous", "1,000 pts", "Next week: preview · 1 chart"],
  ],
  [
    "a player's week",
    {
      wcPersonal: {
        averageRank: 3.5,
        podiums: [
          { rank: 4, awardKey: "advanced", awardLabel: "Other" },
          { rank: 1, awardKey: "x" },
        ],
        rankings: { overall: { rank: 2, total: 9 }, doubles: { rank: 1, total: 3 } },
        bracketComparison: {},
      },
    },
    ["#4 Advanced", "🥇 x", "#4", "#2 of 9", "Doubles #1 of 3", "of — clears", "BRACKET"],
  ],
])("the card of %s", async (_, records, texts) => {
  // A list leaves out the recaps, so the texts found come from the cards themselves.
  await renderFor("mina", cards(records, "list"));
  for (const text of texts) expect(screen.getAllByText(text).length).toBeGreaterThan(0);
});

/** Puts the same thing in the place of every field, or of every single value. */
const spoil = (record: object, junk: unknown, deep = false): object =>
  Object.fromEntries(
    Object.entries(record).map(([field, value]) => {
      // Shallow spoiling of {a: {b: 1}} with null gives {a: null}; deep spoiling gives {a: {b:
      // null}}.
      if (!deep || typeof value !== "object" || !value) return [field, junk];
      // Object() wraps plain list entries, since Object.entries would throw on null. The number 1
      // thus becomes an empty object.
      const list = Array.isArray(value) && value.map((each) => spoil(Object(each), junk, deep));
      // `list` is false for anything but an array; even an empty array is truthy and is kept.
      return [field, list || spoil(value, junk, deep)];
    }),
  );

test("every card survives whatever somebody has written into its fields", async () => {
  const items = feedOf(service.world).recent();
  const body = items
    .map(({ fields }) => readPostBody(fields))
    .find(({ live, plan }) => live && plan);
  const records = Object.entries(body ?? {}).filter(([card]) => Object.hasOwn(kinds, card));
  // Makes sure that the demo post carries all six kinds; otherwise the loop below would quietly
  // test fewer.
  expect(records).toHaveLength(6);
  const { show } = await renderFor("mina", null);
  for (const junk of [
    "text",
    -7.5,
    true,
    null,
    {},
    [],
    [null, "a", [{}]],
    { toString: 1, a: {} },
  ]) {
    for (const deep of [false, true]) {
      const spoilt = records.map(([name, record]) => [name, spoil(record as object, junk, deep)]);
      // Unmounts the last round's cards, so each round mounts anew instead of inheriting state.
      await show(null);
      // On the page the live recap starts open and the summary's recap is left out, so "RECAP"
      // occurs once, as getByText demands.
      await show(cards(Object.fromEntries(spoilt), "page"));
      // Some junk leaves no heart rate to show, hence a query that may find nothing.
      const hearts = screen.queryByText("♥ HEART RATE");
      if (hearts) await userEvent.press(hearts);
      for (const name of [
        "Tavoro Live Recap",
        "RECAP",
        "WEEKLY CHALLENGE",
        "WEEKLY CHALLENGE RECAP",
        "SESSION SHARE",
        "SESSION SUMMARY",
        "SESSION PLAN",
      ]) {
        expect(screen.getByText(name)).toBeOnTheScreen();
      }
    }
  }
});

test("a long share opens and closes; a stream is a web page or nothing", async () => {
  const rows = Array.from({ length: 6 }, (_, index) => ({ ...play, song_title: `Song ${index}` }));
  // Five rows are the most that show without a button; the sixth brings it.
  const { show } = await renderFor("mina", cards({ share: { rows: rows.slice(1) } }));
  expect(screen.queryByText(/^Show/)).toBeNull();
  expect(screen.getAllByText(/^Song/)).toHaveLength(5);

  // Only the address differs from the https one below: a script address, even behind a space, must
  // bring no stream button.
  await show(cards({ share: { rows, streamUrl: " javascript:alert(1)" } }));
  await press("Show all 6 songs");
  expect(screen.getAllByText(/^Song/)).toHaveLength(6);
  await press("Show top 5 songs");
  expect(screen.getAllByText(/^Song/)).toHaveLength(5);
  expect(screen.queryByText("STREAM")).toBeNull();

  await show(cards({ share: { rows, streamUrl: "https://v.example/1" } }));
  expect(screen.getByText("STREAM")).toBeOnTheScreen();
});

test("a shared song opens with what the service knows of the play, else with what the post tells", async () => {
  // The second row has no title, and its 0 must survive as a score.
  const share = { rows: [{ ...play, replay_embed_url: " https://v.example/1 " }, { score: 0 }] };
  await renderFor("mina", cards({ share }));
  const lookup = "/api/social/plays/lookup";
  const author = { username: "mina", avatar: "/mina.png" };

  // The service names another user, yet the play must open under the post's author.
  service.next(lookup, { status: 200, body: { play_id: 3, username: "else" } });
  // [^W]* skips the button "Watch the replay of Fireflies", which contains the title as well.
  await press(/^[^W]*Fireflies, Double/);
  await waitFor(() => expect(openPlay).toHaveBeenCalledTimes(1));
  expect(openPlay).toHaveBeenLastCalledWith(
    expect.objectContaining({ ...play, play_id: 3, ...author }),
  );

  service.next(lookup, { status: 500 });
  await press(/^[^W]*Fireflies, Double/);
  await waitFor(() => expect(openPlay).toHaveBeenCalledTimes(2));
  expect(openPlay).toHaveBeenLastCalledWith(expect.objectContaining({ ...play, ...author }));

  await press(/Unknown/);
  expect(openPlay).toHaveBeenLastCalledWith(expect.objectContaining({ score: 0, ...author }));
  const query = "song_title=Fireflies&mode=Double&level=12&score=985000&user_id=5";
  // Two lookups for two presses on Fireflies; the untitled row opened without asking.
  expect(asked()).toEqual(Array(2).fill(`GET ${lookup}?${query}`));

  await press(/^Watch the replay of Fireflies/);
  expect(openReplay).toHaveBeenCalledWith({
    url: "https://v.example/1",
    title: "Fireflies · Double 12",
  });
});

test("a play that arrives after another play or a replay was opened stays closed", async () => {
  const drift = { song_title: "Drift", replay_embed_url: "https://v.example/1" };
  await renderFor("mina", cards({ share: { rows: [play, drift] } }));
  // The first pattern opens a play, the second a replay; either must cancel the Fireflies lookup
  // still under way.
  for (const other of [/^[^W]*Drift/, /^Watch the replay of Drift/]) {
    const answer = service.hold("/api/social/plays/lookup");
    await press(/^[^W]*Fireflies, Double/);
    await press(other);
    await act(async () => answer());
  }
  // One replay and one play, both of Drift: the two late answers opened nothing.
  expect(openReplay).toHaveBeenCalledTimes(1);
  expect(openPlay).toHaveBeenCalledTimes(1);
  expect(openPlay).toHaveBeenCalledWith(expect.objectContaining({ song_title: "Drift" }));
});

test("a play that arrives after the screen was left stays closed", async () => {
  await renderFor("mina", cards({ share: { rows: [play] } }));
  const answer = service.hold("/api/social/plays/lookup");
  await press(/^[^W]*Fireflies, Double/);
  // The dots stand while the lookup runs, so the screen is left only after the request has begun.
  await screen.findByText("…");
  jest.spyOn(mockNavigation, "isFocused").mockReturnValueOnce(false);
  await act(async () => answer());
  // Waiting for the dots to go proves that the answer was handled; without it the next check could
  // pass too early.
  await waitFor(() => expect(screen.queryByText("…")).toBeNull());
  expect(openPlay).not.toHaveBeenCalled();
});

test("a recap asks for the heart rate that its post lacks once it is opened, and keeps the session as it is", async () => {
  const session = { summary: { hr: { hr_avg: 150 }, postText: "Thanks!" } };
  service.next("/api/live/sessions/12", { status: 200, body: session });
  // The two ids differ so that the test can tell which one opens the play: it must be 8, with `id`
  // cleared. Likewise the 812 must not show beside a `_rating` of 0.
  const logged = { ...play, id: 3, recently_played_id: 8, rating: 812, _rating: 0 };
  const live = { sessionId: 12, topSongsByRating: [logged] };
  await renderFor("mina", cards({ live }));
  // A collapsed recap must not cost a request while the feed is merely scrolled.
  expect(asked()).toEqual([]);
  await press(/^TOP PLAYS/);
  await userEvent.press(await screen.findByText("♥ HEART RATE"));
  expect(screen.getByText("AVG BPM")).toBeOnTheScreen();
  await userEvent.press(screen.getByText("RECAP"));
  expect(screen.queryByText("812")).toBeNull();
  await press(/Fireflies/);
  expect(openPlay).toHaveBeenCalledWith(expect.objectContaining({ play_id: 8, id: undefined }));
  expect(screen.queryByText("Thanks!")).toBeNull();
  // The recap blanks the post's text in its own copy; the cached session must still hold
  // "Thanks!".
  expect(queryClient.getQueryData(["live-session", "12"])).toEqual(session);
});

test("a recap with a heart rate of its own asks nobody; a plain list has no recap", async () => {
  const live = { sessionId: 12, hr: { hr_avg: 150 } };
  const { show } = await renderFor("mina", cards({ live }, "page"));
  expect(screen.getByText("♥ HEART RATE")).toBeOnTheScreen();
  await show(cards({ live }, "list"));
  expect(screen.queryByText("RECAP")).toBeNull();
  expect(asked()).toEqual([]);
});
