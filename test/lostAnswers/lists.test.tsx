/*
 * Puts writes to song lists, watchlists and training plans through loseAnswers, with mina signed
 * in. Lists are told by the text that appears, while saved plans are told by the page that
 * follows. The sessions need a known plan for tomorrow, which is written into the demo world
 * before the page opens.
 */
import { screen, userEvent } from "@testing-library/react-native";
import { defaultDay } from "@/features/training/setup/week";
import { addDays, weekdayOf } from "@/lib/time/days";
import { ukTodayKey } from "@/lib/time/venueClock";
import { links } from "@/shell/links";
import { songListsOf } from "../../demo/world/songs/lists";
import { trainingPlansOf } from "../../demo/world/training/plan/plans";
import { account, press, service, type } from "../openApp";
import { loseAnswers, type Write } from "./loseAnswers";

/**
 * Worked out once from the UK date, so that the weekday changed in the plan and the day in the
 * link agree.
 */
const tomorrow = addDays(ukTodayKey(), 1);

const planOf = (username: string) => trainingPlansOf(service.world).of(account(username)).plans[0];

/**
 * Overwrites the template for tomorrow's weekday with an easy session. Whatever day the tests run
 * on, "Swapped from Easy" and "Easy · skipped" then hold.
 */
function openTomorrow() {
  const plan = planOf("mina");
  if (plan) plan.template.days[weekdayOf(tomorrow)] = defaultDay("easy", "both", 45);
  return links.planDay(tomorrow);
}

/**
 * Returns a check to be run later, because shows is called several times: it must throw on the
 * form and pass after the move.
 */
const isAt = (path: string) => () => expect(screen).toHavePathname(path);

const writes: Record<string, Write> = {
  "a list": {
    at: links.lists,
    async first() {
      await press("New list");
      await type(/^e\.g\. /, "Later");
    },
    typed: "Later",
    presses: ["Create"],
    request: "POST /api/songs/lists",
    shows: "Later",
  },
  "a copy of a list": {
    at: links.lists,
    first: () => press("Clone list Warm-up"),
    presses: ["Clone"],
    request: "POST /api/songs/lists/",
    shows: "Warm-up copy",
  },
  "charts added in bulk": {
    // Starts from a list without items, so that one added chart makes the count read "1 chart". A
    // chart added twice would not.
    at() {
      const empty = songListsOf(service.world).all.find(({ items }) => !items.length);
      return links.bulkAdd(empty?.id ?? 0);
    },
    async first() {
      // Takes the first chart that isn't ticked yet. With none, the search itself fails, so the
      // condition below only satisfies the type.
      const [chart] = await screen.findAllByRole("checkbox", { checked: false });
      if (chart) await userEvent.press(chart);
    },
    presses: ["Add 1 chart"],
    request: "POST /api/songs/lists/",
    shows: /^1 chart/,
  },
  "a watchlist": {
    at: links.lists,
    async first() {
      await press("Watchlists", "tab");
      // The tab with song lists has a "New list" button too. Waiting for a watchlist makes sure
      // that the next press opens the right form.
      await screen.findByText("Doubles night");
      await press("New list");
      await type(/^e\.g\. /, "Rivals");
    },
    typed: "Rivals",
    presses: ["Create"],
    request: "POST /api/watchlists",
    shows: "Rivals",
  },
  "a started plan": {
    at: () => links.planSetup(),
    // She has one, which the question is about.
    presses: ["Start the plan", "Start the new plan"],
    request: "POST /api/training-plans",
    shows: isAt("/training"),
  },
  "a changed plan": {
    at: () => links.planSetup({ edit: 1 }),
    async first() {
      const field = await screen.findByLabelText("PLAN NAME");
      // Typing adds to what is there, so the old name has to be cleared for the field to hold just
      // "Mine".
      await userEvent.clear(field);
      await userEvent.type(field, "Mine");
    },
    typed: "Mine",
    presses: ["Save changes"],
    request: `PUT /api/training-plans/${planOf("mina")?.id}`,
    shows: isAt("/training"),
  },
  "a changed band": {
    // Same page as for the name, but a changed band is saved by a request to the settings, which
    // is the one to fail here.
    at: () => links.planSetup({ edit: 1 }),
    first: () => press("Increase Threshold up to, Singles"),
    presses: ["Save changes"],
    request: "PUT /api/training-plans/settings",
    shows: isAt("/training"),
  },
  "a swapped session": {
    at: openTomorrow,
    presses: ["Swap type", "Technique"],
    request: "POST /api/training-plans/",
    shows: "Swapped from Easy",
  },
  "a skipped session": {
    at: openTomorrow,
    presses: ["Skip this day"],
    request: "POST /api/training-plans/",
    shows: "Easy · skipped",
  },
  "a set list": {
    at: openTomorrow,
    presses: ["Build the set list"],
    request: "POST /api/training-plans/",
    shows: /^SET LIST · \d/,
  },
};

loseAnswers(writes);
