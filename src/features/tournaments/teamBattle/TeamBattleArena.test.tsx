/*
 * Plays whole battles through the tournament page, signed in as a captain or as the operator. What
 * happens elsewhere in the meantime is done with createAsk, which sends requests past the page.
 * The tests hold back or fail answers of the service to create races, then check both the text on
 * the screen and the requests that were sent.
 */
import { screen, userEvent, waitFor } from "@testing-library/react-native";
import type { TeamBattleState } from "@/api/records/teamBattle";
import { createAsk } from "../../../../demo/ask";
import { openApp, press, sent, service } from "../../../../test/openApp";

const open = (id: number, username: string) => openApp(`/tournament/${id}`, username);

/**
 * Each sent request is a pair, of which only the body is kept. The pattern is matched against the
 * first part, so it can pick out a method at its start or the end of a path.
 */
const bodies = (form: RegExp) => sent(form).map(([, body]) => body);

test("a captain changes the pick until it is confirmed", async () => {
  await open(22, "mina");
  const row = await screen.findByRole("radio", { name: "Field Ravi_P for Harbour side" });
  // The answer has to be held before the first tap. The second tap then falls into the time when
  // the picker is busy and must not send another selection.
  const release = service.hold("PUT /api/team-battles/22");
  await userEvent.press(row);
  await userEvent.press(row);
  release();
  await press("CONFIRM RAVI_P");
  expect(bodies(/selection$/)).toHaveLength(1);
  await press("Confirm player");
  // The other side had confirmed before.
  await screen.findByText("Players to the pads.");
});

// The question is opened for Otterly, then the pick changes to Ravi_P behind it. Confirming must
// neither lock the new pick nor pass silently.
test("a captain confirms nobody else than the player in the question", async () => {
  await open(22, "mina");
  await press("CONFIRM OTTERLY");
  const ask = createAsk(service);
  const { answer } = await ask<TeamBattleState>("/api/team-battles/22", "admin");
  const [team] = answer.teams;
  const other = team?.members.find(({ name }) => name === "Ravi_P");
  // The round's id is read from the current state, so the test doesn't depend on which round the
  // battle has reached.
  const path = `/api/team-battles/22/rounds/${answer.active_round_id}/selection`;
  await ask(path, "admin", "PUT", { team_id: team?.id, player_id: other?.id });

  await press("Confirm player");
  await screen.findByText(/^Somebody else has changed this round/);
  await screen.findByText("CONFIRM RAVI_P");
  // The button already names the new pick, yet no lock request may have gone out.
  expect(sent(/lock$/)).toEqual([]);
});

// While the question is open, the round gets a result. Voiding it now would throw that result
// away, so no DELETE may be sent.
test("a round isn't voided with a result that has come since the question", async () => {
  await open(24, "admin");
  await press("Void this round");
  const ask = createAsk(service);
  const { answer } = await ask<TeamBattleState>("/api/team-battles/24", "admin");
  const path = `/api/team-battles/24/rounds/${answer.active_round_id}/result`;
  const winner_team_id = answer.teams[0]?.id;
  await ask(path, "admin", "PUT", { winner_team_id, is_draw: false, scores: {} });

  await press("Void round");
  await screen.findByText(/^Somebody else has changed this round/);
  expect(sent(/^DELETE/)).toEqual([]);
});

test("a result that got lost isn't taken for sent because a colleague has recorded another", async () => {
  await open(24, "admin");
  await userEvent.press(await screen.findByRole("radio", { name: "HBR WIN" }));
  const ask = createAsk(service);
  const { answer } = await ask<TeamBattleState>("/api/team-battles/24", "admin");
  const path = `/api/team-battles/24/rounds/${answer.active_round_id}/result`;
  await ask(path, "admin", "PUT", { winner_team_id: null, is_draw: true, scores: {} });
  // Planned after the colleague's PUT, so that the failure meets the page's own request. The round
  // has a result by then, but a draw and not the chosen win, so the error must be shown.
  service.next("PUT /api/team-battles/24", { status: 502 });
  await press("RECORD GAME 4");
  await screen.findByText("Planned failure 502");
});

test("of two captains who are appointed one after the other, the second one stays", async () => {
  await open(24, "admin");
  await press(/^ROSTER TOOLS/);
  const members = await screen.findAllByRole("button", { name: /^Make .* captain$/ });
  // Holds the first appointment's answer while the second member is already being appointed.
  const answer = service.hold("POST /api/team-battles/24");
  for (const member of members.slice(0, 2)) {
    await userEvent.press(member);
    await press("Appoint captain");
  }
  answer();
  // Waits for the count, because the second request need not have left at the moment of the
  // release.
  await waitFor(() => expect(sent(/captain$/)).toHaveLength(2));
});

test("the header hears of a battle that begins", async () => {
  await open(10, "mina");
  await screen.findByText("Line-ups sealed");
  await createAsk(service)("/api/team-battles/10/rounds/draw", "admin", "POST");
  // The page has to learn of the draw by itself, which can take longer than the default wait of
  // one second.
  await screen.findByText("● Live battle", {}, { timeout: 4_000 });
  await screen.findByText("8/8 players");
});

// Tapping a member of a full pair changes nothing. A tap on a third player then drops the first
// one, and the remaining two are sent in a single request.
test("a third player takes the place of whoever was chosen first for the closer", async () => {
  await open(23, "mina");
  const [first, second] = await screen.findAllByRole("checkbox", { checked: true });
  const [other] = screen.getAllByRole("checkbox", { checked: false });
  if (!first || !second || !other) throw new Error();
  await userEvent.press(first);
  expect(bodies(/selection$/)).toEqual([]);
  await userEvent.press(other);
  await screen.findByRole("button", { name: /^CONFIRM \S+ \+ \S+$/ });
  expect(bodies(/selection$/)).toHaveLength(1);
});

test("the operator's entries survive a failure, and nothing is done twice", async () => {
  await open(24, "admin");
  const score = await screen.findByLabelText("Harbour side score");
  await userEvent.type(score, "9856321");
  await userEvent.press(screen.getByRole("radio", { name: "HBR WIN" }));
  // A winner is chosen, so it is the overlong score that keeps the button disabled.
  expect(screen.getByRole("button", { name: "RECORD GAME 4" })).toBeDisabled();
  await userEvent.clear(score);
  await userEvent.type(score, "012");
  service.next("PUT /api/team-battles/24", { status: 500, body: { error: "Out of order" } });
  await press("RECORD GAME 4");
  await screen.findByText("Out of order");
  await press("OK");
  await press("RECORD GAME 4");

  const draw = await screen.findByRole("button", { name: "DRAW THE CO-OP CLOSER · SET 1" });
  // The first body belongs to the attempt that failed. The second was sent without entering
  // anything again.
  const [, recorded] = bodies(/result$/);
  expect(recorded).toMatchObject({ is_draw: false });
  // "012" is sent as the number 12, and the score left blank as null.
  expect(Object.values(recorded.scores)).toEqual([12, null]);

  const release = service.hold("POST /api/team-battles/24/rounds/draw");
  await userEvent.press(draw);
  // The second tap comes while the first draw is still unanswered, and must not lead to a second
  // request.
  await userEvent.press(draw);
  release();
  await screen.findByText("CO-OP · 2 PLAYERS");
  expect(sent(/draw$/)).toHaveLength(1);
});
