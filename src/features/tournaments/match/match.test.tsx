/*
 * Runs the app against the demo service, from the deal to the result, and compares the screen with
 * the stored match and the requests sent. Failures are planned one request at a time, or an answer
 * is held back, to see what happens when reads fail, answers get lost or another administrator is
 * faster. Most tests pick a stored match by its status, open it and type level or decided scores.
 * The stored match is the live record: it changes as the service works, so what must be compared
 * later is noted first.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { router } from "expo-router";
import { createAsk } from "../../../../demo/ask";
import type { StoredMatch } from "../../../../demo/world/tournaments/records";
import { allMatchesOf } from "../../../../demo/world/tournaments/records";
import { tournamentsOf } from "../../../../demo/world/tournaments/tournaments";
import { openApp, press, sent, service } from "../../../../test/openApp";

/** A match of the first pools, which nobody else runs. */
function matchIn(status: StoredMatch["status"]) {
  const pads = tournamentsOf(service.world)
    .all()
    .find(({ id }) => id === 4);
  const match =
    pads && allMatchesOf(pads).find((each) => each.status === status && Number(each.pool_id) < 2);
  // Fails here with a clear message if the demo data no longer holds such a match.
  if (!match) throw new Error(`No match is ${status}`);
  return match;
}

const open = (match: StoredMatch, as = "admin") => openApp(`/match/${match.id}`, as);
const typeScores = async (chart: number, ...scores: [string, string]) => {
  for (const [side, score] of scores.entries()) {
    // Each chart shows two fields, first player first, so the second score of chart 3 is field 2 *
    // 3 + 1 = 7. A skipped chart has no fields and would shift those after it.
    const field = screen.getAllByLabelText(/ score$/)[2 * chart + side];
    if (field) await fireEvent.changeText(field, score);
  }
};
/**
 * Both clicks happen within one act, before the screen can render the button as disabled. The
 * counts of sent requests then show that a double tap acts once.
 */
const pressTwice = async (name: string | RegExp) => {
  const button = await screen.findByRole("button", { name });
  await act(async () => {
    button.props.onClick();
    button.props.onClick();
  });
};
/**
 * Some changes arrive with a later read of the page and not with the answer, which takes longer
 * than the usual wait.
 */
const soon = { timeout: 9_000 };

test("a match from the deal to its result, with a tiebreaker and a corrected score", async () => {
  const match = matchIn("PENDING");
  await open(match);
  // The read after the deal fails once, and the hand must still appear.
  service.next(`GET /api/matches/${match.id}`, { status: 500 });
  await pressTwice("Pull to draw 5 charts");
  await screen.findByText(/ — strike a chart$/, {}, soon);
  expect(sent(/draw/)).toHaveLength(1);

  // While the reads fail, the other player strikes all the same.
  for (const [index, chart] of match.drawn_songs.slice(0, 2).entries()) {
    service.next(`GET /api/matches/${match.id}`, { status: 500 });
    await pressTwice(new RegExp(chart.title));
    // The first strike, at index 0, leaves one; the second ends the vetoes.
    await screen.findByText(index ? "Vetoes done" : /1 veto left$/);
    expect(sent(/veto/)).toHaveLength(index + 1);
  }
  // Two different players: the turn passed on although the read in between had failed.
  expect(new Set(match.vetoed_songs.map(({ player_id }) => player_id)).size).toBe(2);

  await screen.findByText("ON THE TABLE", {}, soon);
  for (const chart of [0, 1, 2]) await typeScores(chart, "950000", "950000");
  screen.getByText(/^All 3 charts ended level/);
  await pressTwice("Pull to draw the tiebreaker");
  await screen.findByText("TIEBREAKER 1", {}, soon);
  expect(sent(/tiebreak/)).toHaveLength(1);
  // Decides the tiebreaker for the first player, and shows that a score may be typed with
  // separators.
  await typeScores(3, "1,000,000", "9");
  // This gives the second player a win on the first chart, so it stands 1–1 and the submit button
  // must ask for another tiebreaker. The next correction turns that chart to the first player, who
  // then leads 2–0.
  await typeScores(0, "1", "950000");
  await screen.findByRole("button", { name: "Draw the tiebreaker to decide it" });
  await typeScores(0, "950001", "950000");
  // Holds the answer back, so that the screen can be looked at while the result is on its way.
  const answer = service.hold(`POST /api/matches/${match.id}/result`);
  await pressTwice(/takes it — submit$/);
  // A correction would be lost.
  await waitFor(() => expect(screen.getAllByLabelText(/ score$/)[0]).toBeDisabled());
  await act(async () => answer());
  expect(sent(/result/)).toHaveLength(1);
  expect(match).toMatchObject({ status: "COMPLETED", winner_id: match.player1_id });
  expect(screen).toHavePathname("/tournament/4");
}, 40_000);

test("a lost answer is no failure if the match has moved on", async () => {
  const match = matchIn("READY");
  await open(match);
  await screen.findByText("ON THE TABLE");
  for (const chart of [0, 1, 2]) await typeScores(chart, "7", "7");
  const charts = match.played_songs.length;
  const fetchNow = globalThis.fetch;
  // The request reaches the service and takes effect; just the answer to a POST is thrown away.
  // Reads still work, so the app can find out that the match has moved on.
  globalThis.fetch = async (input, init) => {
    const answer = await fetchNow(input, init);
    if (init?.method === "POST") throw new Error("Network request failed");
    return answer;
  };
  await press("Pull to draw the tiebreaker");
  // One chart was added to the earlier ones and three are no tiebreakers: charts + 1 - 3. With
  // three charts before, that is the first.
  await screen.findByText(`TIEBREAKER ${charts - 2}`);
  expect(screen.queryByText("Network request failed")).toBeNull();
  expect(screen.getAllByLabelText(/ score$/)[0]?.props.value).toBe("7");
});

test("a tiebreaker that comes late isn't taken for the next one", async () => {
  const match = matchIn("READY");
  await open(match);
  await screen.findByText("ON THE TABLE");
  for (const chart of [0, 1, 2]) await typeScores(chart, "7", "7");
  const path = `/api/matches/${match.id}/tiebreak`;
  // The app's own request gets a 504, and the tiebreaker is then drawn directly at the service, as
  // if that request had arrived late.
  service.next(`POST ${path}`, { status: 504 });
  await press("Pull to draw the tiebreaker");
  await screen.findByText(/^No answer came/);
  await createAsk(service)(path, "admin", "POST");
  await screen.findByText("TIEBREAKER 1", {}, soon);
  // The late tiebreaker is drawn as well, so the next pull must bring a second one.
  await typeScores(3, "7", "7");
  await press("Pull to draw the tiebreaker");
  await screen.findByText("TIEBREAKER 2", {}, soon);
});

test("a colleague's tiebreaker is shown instead of a second one being drawn", async () => {
  const match = matchIn("READY");
  await open(match);
  await screen.findByText("ON THE TABLE");
  for (const chart of [0, 1, 2]) await typeScores(chart, "7", "7");
  const charts = match.played_songs.length;
  // Drawn behind the back of the open screen, which still offers the first tiebreaker.
  await createAsk(service)(`/api/matches/${match.id}/tiebreak`, "admin", "POST");
  await press("Pull to draw the tiebreaker");
  await screen.findByText(/^Somebody else has brought this match forward/);
  await screen.findByText(`TIEBREAKER ${charts - 2}`);
  // One more chart and not two: the pull on the outdated screen drew nothing.
  expect(match.played_songs).toHaveLength(charts + 1);
});

/**
 * Takes the scores first and returns a mapper, so that the cases below can give all their charts
 * the same ones.
 */
const scored = (p1_score: number, p2_score: number) => (song: StoredMatch["played_songs"][0]) => ({
  ...song,
  p1_score,
  p2_score,
});

// Each case changes the match as a colleague would. The second records a win for the second player
// by 9 to 7, the opposite of what the test types, so a completed match alone doesn't prove that
// this result arrived.
test.each<[string, (match: StoredMatch) => Partial<StoredMatch>]>([
  [
    "has dealt",
    ({ played_songs }) => ({ played_songs: [...played_songs, ...played_songs.slice(0, 1)] }),
  ],
  [
    "has recorded another one",
    ({ played_songs, player2_id }) => ({
      status: "COMPLETED",
      winner_id: player2_id,
      played_songs: played_songs.slice(0, 2).map(scored(7, 9)),
    }),
  ],
])(
  "a result that got lost isn't taken for sent because another administrator %s",
  async (_, deed) => {
    const match = matchIn("READY");
    await open(match);
    await screen.findByText("ON THE TABLE");
    for (const chart of [0, 1, 2]) await typeScores(chart, "9", "7");
    // Changes the stored record in place, so the open screen learns of it with its next read.
    Object.assign(match, deed(match));
    service.next("POST /api/matches", { status: 502 });
    await press(/takes it — submit$/);
    await screen.findByText("Planned failure 502");
    expect(screen).toHavePathname(`/match/${match.id}`);
  },
);

test("whoever was taken off the roster has cards struck for them all the same", async () => {
  const match = matchIn("VETOING");
  const ask = createAsk(service);
  // Both players are gone from the roster before the match is opened, yet the strikes need a
  // player for each turn.
  for (const id of [match.player1_id, match.player2_id]) {
    await ask(`/api/players/${id}`, "admin", "DELETE");
  }
  await open(match);
  for (const { title } of match.drawn_songs.slice(0, 2)) await press(new RegExp(title));
  await screen.findByText("Vetoes done");
});

test("everybody may follow, and a finished match leads back to the tournament below", async () => {
  const match = matchIn("VETOING");
  await openApp("/tournament/4", "mina");
  await act(async () => router.push(`/match/${match.id}`));
  await screen.findByText(/ — strike a chart$/);
  for (const { title } of match.drawn_songs) {
    // For a follower the cards are there, but none of them is a button.
    expect(screen.queryByRole("button", { name: new RegExp(title) })).toBeNull();
  }
  await act(async () => router.push(`/match/${matchIn("COMPLETED").id}`));
  await press("Back to the tournament");
  expect(screen).toHavePathname("/tournament/4");
  // One step back from the tournament is the list. Had a second tournament page been put on top,
  // this would lead to a match instead.
  await act(async () => router.back());
  expect(screen).toHavePathname("/tournaments");
});

test("an unknown match is told as such", async () => {
  await openApp("/match/99999", "mina");
  await screen.findByText("Match not found");
});
