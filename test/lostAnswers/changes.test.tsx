/*
 * Describes writes that change a setting, a choice or a role, and hands them to `loseAnswers` at
 * the end. An entry says where to go, what to do first, what to press, which request this sends
 * and what the page shows once the change has been made. What a page needs beforehand is put into
 * the service's world by `at`.
 */
import { screen, userEvent } from "@testing-library/react-native";
import { feedOf } from "../../demo/world/feed/feed";
import { conversationsOf } from "../../demo/world/messages/messages";
import { pace } from "../../demo/world/pace";
import { account, press, service } from "../openApp";
import { loseAnswers, type Write } from "./loseAnswers";

/** Otherwise the imports of the score site take as long as on a phone. */
beforeEach(() => {
  pace.factor = 0;
});

/**
 * Looked up when the page is about to open, so no id of the demo world has to be written down
 * here.
 */
const openChart = () => `/song/${service.world.songs.find("Paper Lantern", "Single", 9)?.id}`;
/**
 * The name alone isn't enough: the button must also be marked as selected.
 */
const isChosen = (name: string | RegExp) =>
  expect(screen.getByRole("button", { name, selected: true })).toBeOnTheScreen();

const writes: Record<string, Write> = {
  "a pump": {
    as: "newcomer",
    at() {
      // Put straight into the service's world, without a request from the app, so that there is a
      // post to pump.
      feedOf(service.world).post(account("newcomer"), { content: "Good evening", images: [] });
      return "/feed";
    },
    first: () => press("You feed", "tab"),
    presses: ["Zevo this"],
    request: "POST /api/social/posts",
    shows: () => isChosen("Remove your pump"),
  },
  "a vote": {
    at: openChart,
    presses: ["Hard"],
    request: "PUT /api/song-admin",
    shows: () => isChosen("Hard"),
  },
  "an official tier": {
    as: "admin",
    at: openChart,
    // This goes to the same address as the vote above, but through another control and as an
    // admin.
    first: () => press(/^Official tier/),
    presses: ["Unrecorded"],
    request: "PUT /api/song-admin",
    shows: () => isChosen("Unrecorded"),
  },
  "a pair of shoes to wear": {
    at: () => "/profile",
    first: () => press("Shoes", "tab"),
    presses: ["Wear Grandma House slippers"],
    request: "POST /api/piugame/shoes",
    // The label begins with the name of the shoes and ends with their state, so it matches only
    // while they are worn.
    shows: () => expect(screen.getByLabelText(/^Grandma.*Wearing$/)).toBeOnTheScreen(),
  },
  "a maximum heart rate": {
    at: () => "/account",
    first: async () => userEvent.type(await screen.findByLabelText("Max heart rate"), "188"),
    presses: ["Save"],
    request: "POST /api/health",
    shows: "188 BPM (manual)",
  },
  "the pick of the week": {
    at: () => "/",
    async first() {
      await press(/^Edit your pick/);
      await userEvent.type(await screen.findByLabelText("Caption (optional)"), " Thirteen");
    },
    presses: ["Update pick"],
    request: "PUT /api/social/song-of-week",
    // The form's button goes away once the change is known to have been made.
    shows: () => expect(screen.queryByRole("button", { name: "Update pick" })).toBeNull(),
  },
  "an avatar on the score site": {
    at: () => "/piugame-account?tab=avatar",
    presses: ["Sunny Pilot", "Use avatar"],
    request: "POST /api/piugame-account",
    shows: () => expect(screen.getByLabelText("Sunny Pilot, in use")).toBeOnTheScreen(),
  },
  "a rival on the score site": {
    at: () => "/piugame-account?tab=rival",
    async first() {
      const field = await screen.findByLabelText(/^Game ID/);
      await userEvent.type(field, "otterly", { submitEditing: true });
      // The presses need the player that was searched for, so the result has to be there first.
      await screen.findByText(/^OTTERLY/);
    },
    presses: [/OTTERLY|Set rival/, "Set rival"],
    request: "POST /api/piugame-account/rival/register",
    shows: "OTTERLY is now your PIUGAME rival.",
  },
  "an import that takes minutes": {
    at() {
      // Takes back the zero set before each test. The import has to be still running when the page
      // is checked, as the text expected is that of one under way.
      pace.factor = 1;
      return "/account";
    },
    presses: ["Sync best scores (full)", "Run sync"],
    request: "POST /api/piugame/sync",
    shows: /^Importing best scores/,
  },
  "a role in a squad": {
    at() {
      // The squad must exist before its page opens, since its id is part of the address.
      const people = [account("mina"), account("otterly")];
      return `/conversation/${conversationsOf(service.world).start(people, { title: "Crew" }).id}`;
    },
    first: () => press("Conversation options"),
    presses: ["Promote @otterly"],
    isQuiet: true,
    request: "PUT /api/messages/conversations",
    // The menu now offers the way back, which it does only for somebody who has the role.
    shows: () => expect(screen.getByRole("button", { name: "Demote @otterly" })).toBeOnTheScreen(),
  },
};

loseAnswers(writes);
