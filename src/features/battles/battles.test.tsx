/*
 * Runs the app's battle and randomizer pages against the demo service, from a press to the request
 * it sends and the text it leads to. Each test opens a route, signed in as a named player or
 * signed out, and finds its battle in the demo world by the players' names. Failures and delays
 * are set on `service` just before the step they should hit, so the order of these lines matters.
 * Some tests also change the demo world directly, as if somebody else had acted.
 */
import { act, screen, userEvent } from "@testing-library/react-native";
import { router } from "expo-router";
import { createAsk } from "../../../demo/ask";
import { battlesOf } from "../../../demo/world/battles";
import { openApp, press, sent, service } from "../../../test/openApp";

/**
 * The order of the names counts: the first must be player 1. A missing battle throws here, with
 * both names, rather than failing later on an undefined id.
 */
const battleBetween = (one: string, other: string) => {
  const found = battlesOf(service.world).find(
    ({ player1_name, player2_name }) => player1_name === one && player2_name === other,
  );
  if (!found) throw new Error(`${one} and ${other} have no battle`);
  return found;
};

/**
 * Pastes the score as one change instead of key by key, after emptying the field, so a second call
 * for the same player replaces the first score.
 */
const typeScore = async (player: string, score: string) => {
  const field = screen.getByLabelText(`${player} score`);
  await userEvent.clear(field);
  await userEvent.paste(field, score);
};

// The level and mode in the address must survive the form: they come back in the body of the first
// draw, as 25 and "Single".
test("a host seats two others, and runs their battle to its end", async () => {
  await openApp("/battle/new?initial_level=25&initial_mode=single", "mina");
  expect(await screen.findByText("INCOMPLETE")).toBeOnTheScreen();
  // The host has the first seat from the start. Pressing it brings up the search, so somebody else
  // can take the seat.
  await press(/^Player 1 @mina/);
  await userEvent.type(screen.getByLabelText("Search for player 1"), "dax");
  await press(/dax.*Seat/);
  await userEvent.type(await screen.findByLabelText("Search for player 2"), "dax");
  // The search for the second seat doesn't offer dax, who already has the first.
  expect(await screen.findByText("No available player matches “dax”.")).toBeOnTheScreen();
  await userEvent.clear(screen.getByLabelText("Search for player 2"));
  await userEvent.type(screen.getByLabelText("Search for player 2"), "walnut");
  await press(/walnut.*Seat/);
  expect(screen.getByText("SET")).toBeOnTheScreen();
  await userEvent.press(screen.getByRole("switch", { name: "Public battle" }));
  await press("Start battle");

  await press("Draw round 1");
  expect(sent(/draw/)[0]?.[1]).toEqual({ level: 25, draw_mode: "Single" });
  const record = await screen.findByRole("button", { name: "Record result" });
  expect(record).toBeDisabled();
  await typeScore("dax", "1,000,000");
  // One point over a million keeps the button disabled, while exactly 1,000,000 is accepted, with
  // its commas, and is sent as a plain number.
  await typeScore("walnut", "1000001");
  expect(record).toBeDisabled();
  await typeScore("walnut", "987654");
  await userEvent.press(record);
  expect(sent(/score/)[0]?.[1]).toMatchObject({ player1_score: 1_000_000, player2_score: 987_654 });
  await press("End");
  expect(screen.getByText("dax 1–0 walnut. The result will be final.")).toBeOnTheScreen();
  await press("End battle");
  expect(await screen.findByText("dax wins")).toBeOnTheScreen();
  expect(screen.getByText("1 chart played")).toBeOnTheScreen();
});

// The form stays in the stack below the other page, so the answer reaches it while it is covered.
// On return the battle must be open, without a second request to create it.
test("a battle that starts while another page covers its form opens on return", async () => {
  await openApp("/battle/new", "mina");
  await userEvent.type(await screen.findByLabelText("Search for player 2"), "walnut");
  await press(/walnut.*Seat/);
  // Keeps the answer back until `release` is called, which puts the change of page between request
  // and answer.
  const release = service.hold("POST /api/duels");
  await press("Start battle");
  await act(async () => router.push("/chart-search"));
  await act(async () => release());
  await act(async () => router.back());
  expect(await screen.findByRole("button", { name: "Draw round 1" })).toBeOnTheScreen();
  expect(sent(/duels$/)).toHaveLength(1);
});

// Also covers a chart that can't be returned at first: the message shows, the typed score stays,
// and a second try clears the message.
test("a press counts once, and the battle goes on with the next answer that arrives", async () => {
  const battle = battleBetween("dax", "walnut");
  await openApp(`/battle/${battle.id}`, "mina");
  const draw = await screen.findByRole("button", { name: "Draw round 1" });
  // Makes the next read of the battle fail, so the drawn chart can't show at once. The wait of
  // 4000 ms below outlasts the 3000 ms between two polls.
  service.next(`GET /api/duels/${battle.id}`, { status: 500 });
  // Both clicks happen before the screen is drawn again, so a disabled button can't stop the
  // second one. The write itself has to drop it.
  await act(async () => {
    draw.props.onClick();
    draw.props.onClick();
  });
  expect(sent(/draw/)).toHaveLength(1);
  expect(
    await screen.findByText("Enter both cabinet scores", {}, { timeout: 4000 }),
  ).toBeOnTheScreen();
  // Counted again after the chart has arrived, as the failed read must not lead to a second draw.
  expect(sent(/draw/)).toHaveLength(1);

  await typeScore("dax", "950000");
  await act(async () => router.push("/chart-search"));
  await act(async () => router.back());
  service.next("DELETE /api/duels", { status: 500, body: { error: "The deck is stuck" } });
  await press("Return chart to deck");
  await press("Return chart");
  expect(await screen.findByText("The deck is stuck")).toBeOnTheScreen();
  // The score has by now outlasted both a visit to another page and the failed return.
  expect(screen.getByLabelText("dax score").props.value).toBe("950000");
  await press("Return chart to deck");
  await press("Return chart");
  expect(await screen.findByRole("button", { name: "Draw round 1" })).toBeOnTheScreen();
  expect(screen.queryByText("The deck is stuck")).toBeNull();
});

// Round 2 may ask for the same level and mode as round 1, so the move alone can't tell them apart.
// `useMove` adds the progress of the battle to the identity of a move for this.
test("a chart that comes late isn't taken for the next one", async () => {
  const { id } = battleBetween("dax", "walnut");
  await openApp(`/battle/${id}`, "mina");
  service.next("POST /api/duels", { status: 504 });
  await press("Draw round 1");
  await screen.findByText(/^No answer came/);
  const late = { level: 20, draw_mode: "Single" };
  // Draws straight at the service, without a press in the app, as if the unanswered request had
  // been carried out late.
  await createAsk(service)(`/api/duels/${id}/draw`, "mina", "POST", late);
  await screen.findByText("Enter both cabinet scores");
  await typeScore("dax", "950000");
  await typeScore("walnut", "940000");
  await press("Record result");
  await press("Draw round 2");
  await screen.findByText("Enter both cabinet scores");
});

// Without a second argument `openApp` signs nobody in. Such a viewer sees the battle, but neither
// the switch nor the scoring.
test("a public battle can be followed signed out, a private one only by its own", async () => {
  const battle = battleBetween("mina", "luna-steps");
  await openApp(`/duel/${battle.id}`);
  expect(await screen.findByText(/^Players are on the pads/)).toBeOnTheScreen();
  expect(screen.queryByRole("switch")).toBeNull();
  expect(screen.queryByRole("button", { name: "Record result" })).toBeNull();
  // Also checks that the battle shown before is gone, since a refusal must not leave the earlier
  // copy on the screen.
  const isRefused = async () => {
    const refusal = await screen.findByText("There is no such battle", {}, { timeout: 9000 });
    expect(refusal).toBeOnTheScreen();
    expect(screen.queryByText("Public battle")).toBeNull();
  };
  // Its host changes their mind, twice.
  battle.is_public = 0;
  // Nothing is pressed here: the page has to find the change by polling, which the long wait
  // allows for.
  await isRefused();
  battle.is_public = 1;
  await press("Try again");
  expect(await screen.findByText("Public battle")).toBeOnTheScreen();
  await act(async () => router.push(`/battle/${battleBetween("Haru.exe", "walnut").id}`));
  await isRefused();
  expect(screen.getByRole("button", { name: "Try again" })).toBeOnTheScreen();
});

// The deck of doubles at level 28 holds a single chart, so the second draw already finds it empty.
test("the randomizer deals until nothing is left, and starts over", async () => {
  await openApp("/chart-randomizer", "mina");
  await press("Doubles", "tab");
  // Nine presses lead from level 19 to 28, the level that the link at the end carries.
  for (let level = 19; level < 28; level++) await press("Raise level");
  await press("Draw a chart");
  await screen.findByText("DEALT");
  await press("Draw again");
  expect(await screen.findByText("Every chart of this deck has been dealt.")).toBeOnTheScreen();
  expect(screen.getByText("Your previous draws will stay here.")).toBeOnTheScreen();
  await press("Reset this deck");
  expect(screen.getByText("READY TO DEAL")).toBeOnTheScreen();
  expect(screen.queryByRole("alert")).toBeNull();
  await press("Draw a chart");
  await press("Start 1v1", "link");
  expect(screen).toHavePathnameWithParams("/battle/new?initial_level=28&initial_mode=double");
});
