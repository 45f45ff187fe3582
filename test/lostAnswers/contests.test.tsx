/*
 * Runs a table of contest writes, from a new tournament to a photo of a result, through two shared
 * checks. For an entry, at prepares the demo world and returns the path to open, first does what
 * must come before, and presses sends the request. loseAnswers fails that request once, then lets
 * the repeat do its work but loses its answer, and expects one result. sendLater presses the same
 * buttons offline. The helpers above the table read ids from service.world, so they run inside at,
 * before the app opens.
 */
import { screen, userEvent } from "@testing-library/react-native";
import { battlesOf } from "../../demo/world/battles";
import { allMatchesOf } from "../../demo/world/tournaments/records";
import { findTournament, tournamentsOf } from "../../demo/world/tournaments/tournaments";
import { press, service, type } from "../openApp";
import { loseAnswers, sendLater, type Write } from "./loseAnswers";

/**
 * Takes the first match of tournament 4 with this status and a pool number below 2. Number(null)
 * is 0, so a match whose pool_id is null passes too, while "2" doesn't. If none fits, nothing
 * throws here and the path ends in "undefined".
 */
const matchIn = (status: string) => {
  const pads = findTournament(service.world, 4);
  const match =
    pads && allMatchesOf(pads).find((each) => each.status === status && Number(each.pool_id) < 2);
  return `/match/${match?.id}`;
};

/**
 * Adds the phase straight to the world, without a request, so that the page opens with a stage to
 * start.
 */
function readyToStart() {
  const tournaments = tournamentsOf(service.world);
  const tournament = tournaments.all().find(({ id }) => id === 2);
  if (tournament) tournaments.addPhase(tournament, {});
  return "/tournament/2";
}

/**
 * The order of the names counts: battleOf("dax", "walnut") doesn't find a battle in which walnut
 * is player1.
 */
const battleOf = (one: string, other: string) => {
  const found = battlesOf(service.world).find(
    ({ player1_name, player2_name }) => player1_name === one && player2_name === other,
  );
  return `/battle/${found?.id}`;
};

const openRoster = () => press(/^\+ Manage roster/);

/**
 * The key becomes part of the test's title, and request is matched as a prefix of the method and
 * path.
 */
const writes: Record<string, Write> = {
  "a tournament": {
    at: () => "/tournaments",
    async first() {
      await press("New tournament");
      await userEvent.type(await screen.findByLabelText("NAME"), "Cup");
    },
    presses: ["Create tournament"],
    request: "POST /api/tournaments",
    shows: "Add at least 2 players before starting.",
  },
  "a stage's start": {
    at: readyToStart,
    presses: [/^▶ Start/],
    request: "POST /api/phases",
    shows: /matches played/,
  },
  "a player on the roster": {
    at: () => "/tournament/2",
    async first() {
      await openRoster();
      await type("Search Tavoro users by name…", "frontdesk");
    },
    presses: [/@frontdesk.*Add$/],
    request: "POST /api/players",
    shows: /@frontdesk.*Added$/,
  },
  "a player off the roster": {
    at: () => "/tournament/2",
    first: openRoster,
    presses: ["Remove mossy", "Remove"],
    request: "DELETE /api/players",
    shows: "Manage roster (8)",
  },
  "a dealt hand": {
    at: () => matchIn("PENDING"),
    presses: ["Pull to draw 5 charts"],
    request: "POST /api/matches",
    shows: /— strike a chart$/,
  },
  "a strike": {
    // The pattern fits several charts, of which pressLast strikes the last.
    at: () => matchIn("VETOING"),
    presses: [/(Single|Double) \d+/],
    request: "POST /api/matches",
    shows: /1 veto left$/,
  },
  "a placing": {
    at: () => "/tournament/21",
    presses: ["Place mina on Harbour side"],
    request: "POST /api/team-battles",
    shows: "Make mina captain",
  },
  "a pick": {
    as: "mina",
    at: () => "/tournament/22",
    presses: ["CONFIRM OTTERLY", "Confirm player"],
    request: "POST /api/team-battles",
    shows: "Players to the pads.",
  },
  "a chart between two teams": {
    at: () => "/tournament/25",
    presses: [/^DRAW /],
    request: "POST /api/team-battles",
    shows: /SEALED PICKS$/,
  },
  "a message to a tournament": {
    as: "mina",
    at: () => "/tournament/2",
    async first() {
      await press("Discussion", "tab");
      // The draft has the same words as the result. A text query doesn't see the value of a field,
      // so the result still counts as absent while the draft stands there after a failure.
      await type("Add to the discussion…", "See you there");
    },
    typed: "See you there",
    presses: ["Post"],
    request: "POST /api/tournaments",
    shows: "See you there",
    waits: true,
  },
  "a pumped message": {
    as: "mina",
    at: () => "/tournament/2",
    // The message is posted and shown before the failure is planned, so it is the pump that fails
    // and not the post.
    async first() {
      await press("Discussion", "tab");
      await type("Add to the discussion…", "See you there");
      await press("Post");
      await screen.findByText("See you there");
    },
    presses: [/0 pumps$/],
    request: "POST /api/tournaments/2/discussion/",
    shows: "Remove pump, 1 pump",
    waits: true,
  },
  "a battle": {
    as: "mina",
    at: () => "/battle/new",
    async first() {
      await type("Search for player 2", "walnut");
      await press(/walnut.*Seat/);
    },
    presses: ["Start battle"],
    request: "POST /api/duels",
    shows: "Draw round 1",
  },
  "a battle's chart": {
    as: "mina",
    at: () => battleOf("dax", "walnut"),
    presses: ["Draw round 1"],
    request: "POST /api/duels",
    shows: "Enter both cabinet scores",
  },
  "a battle's end": {
    as: "mina",
    at: () => battleOf("mina", "okonkwo"),
    presses: ["End", "End battle"],
    request: "POST /api/duels",
    shows: "mina wins",
  },
  "a photo of a result": {
    as: "mina",
    // A failed photo is kept, so the second try opens that one through again and doesn't take
    // another. "1/6" then stands for a single photo.
    at: () => "/v1a-voz",
    first: () => press(/Doorbell Jive, Single 15/),
    presses: ["Add a photo", "Take a photo"],
    again: ["Photo that has not been added", "Add it"],
    request: "POST /api/v1a-voz/photos",
    shows: "1/6",
    waits: true,
  },
};

// Admin signs in for the entries that have no as of their own.
loseAnswers(writes, "admin");
// Entries with waits must be sent exactly once after the connection returns. The others must show
// the offline notice and send nothing, even then.
sendLater(writes, "admin");
