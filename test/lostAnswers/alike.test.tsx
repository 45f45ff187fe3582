/*
 * Checks that the app doesn't mistake somebody else's entry for its own. The app's write is held
 * back, a similar one is sent straight to the service, and then the held one fails. The app has to
 * report that failure, although something that looks like success is there by now. `cases` holds
 * what differs, and the test at the end takes them all through the same steps.
 */
import { act, screen, userEvent } from "@testing-library/react-native";
import { createAsk } from "../../demo/ask";
import { account, openApp, press, sent, service, type } from "../openApp";
import { pressLast, settle, type Write } from "./loseAnswers";

/**
 * Asks the same service that the app uses, so what it sends lands in the same world.
 */
const ask = createAsk(service);

type Case = Pick<Write, "at" | "first" | "presses" | "request"> & {
  as: string;
  /** What is sent from elsewhere before the write fails. */
  other: () => readonly [by: string, body: object, path?: string];
};

/**
 * The end of the pattern is open, as the button's name may go on after the username.
 */
const pick = async (name: string) => {
  await type("Search by username…", name);
  await press(new RegExp(`^Choose @${name}`));
};

const cases: Record<string, Case> = {
  "a photo story": {
    as: "mina",
    at: () => "/messages",
    async first() {
      await press("Add a photo or status");
      await press("Choose");
      await type("Caption", "Look at this");
    },
    presses: ["Add to story"],
    request: "POST /api/messages/highlights/story",
    // It comes from Mina, too, with another caption, so the author alone doesn't tell the two
    // stories apart.
    other() {
      const form = new FormData();
      form.append("image", new File(["pixels"], "steps.png", { type: "image/png" }));
      form.append("caption", "Look at that");
      return ["mina", form];
    },
  },
  "a battle": {
    as: "mina",
    at: () => "/battle/new",
    async first() {
      await userEvent.type(await screen.findByLabelText("Search for player 2"), "walnut");
      await press(/walnut.*Seat/);
    },
    presses: ["Start battle"],
    request: "POST /api/duels",
    // Dax enters Mina against Walnut, so the two players alone don't show whose battle it is.
    other() {
      const [one, two] = [account("mina"), account("walnut")];
      const setup = { player1_name: one.username, player2_name: two.username, is_public: true };
      return ["dax", { ...setup, player1_user_id: one.id, player2_user_id: two.id }];
    },
  },
  "a training plan": {
    as: "newcomer",
    at: () => "/training-plan/setup",
    presses: ["Start the plan"],
    request: "POST /api/training-plans",
    // A coach gives the newcomer a plan through another address than the newcomer's own request,
    // hence the third entry.
    other: () => [
      "bellhop",
      { user_id: account("newcomer").id, preset_key: "base", name: "A coach’s" },
      "/api/training-plans/coach/assign",
    ],
  },
  "a coach’s plan": {
    as: "bellhop",
    at: () => "/control-panel?section=training-plans",
    first: () => pick("kwon_ji"),
    presses: ["Assign plan"],
    request: "POST /api/training-plans/coach/assign",
    // The same person gets a plan from another account, so its mere presence doesn't prove that
    // Bellhop's went through.
    other: () => ["frontdesk", { user_id: account("kwon_ji").id, preset_key: "base" }],
  },
  "a membership": {
    as: "bellhop",
    at: () => "/control-panel?section=venue-access",
    async first() {
      await press("Grant access", "tab");
      await press("Subscription", "tab");
      await pick("santi");
    },
    presses: ["Grant subscription"],
    request: "POST /api/venue-access/admin/grant-subscription",
    other: () => ["frontdesk", { user_id: account("santi").id, plan_id: 3, period_months: 12 }],
  },
  "a voucher": {
    as: "bellhop",
    at: () => "/control-panel?section=vouchers",
    async first() {
      await pick("mossy");
      await press(/^Reward/);
      await press("Gift month");
      await type("Why it's being issued", "For the towels");
    },
    presses: ["Issue voucher"],
    request: "POST /api/checkins/dojo/london-corvane/loyalty/grants",
    // The same member gets a voucher, but with another note than Bellhop's.
    other: () => ["frontdesk", { user_id: account("mossy").id, kind: "guest_month", note: "Belt" }],
  },
};

test.each(Object.entries(cases))(
  "%s that was never made isn't taken for one that came from elsewhere",
  async (_, { as, at, first, presses, request, other }) => {
    await openApp(at(), as);
    await first?.();
    await settle();
    // Has to be set up before the press. The request then waits until `fail` is called.
    const fail = service.hold(request, { status: 502 });
    for (const name of presses) await pressLast(name);
    await act(() => jest.advanceTimersByTimeAsync(500));
    expect(sent(new RegExp(`^${request}`))).toHaveLength(1);
    // Without a path of its own, the other write goes where the first went: "POST /api/duels"
    // gives "/api/duels".
    const [by, body, path = request.split(" ")[1] ?? ""] = other();
    // If this were refused, there would be nothing to mistake for the app's own write, and the
    // test would prove nothing.
    expect((await ask(path, by, "POST", body)).status).toBeLessThan(300);
    await act(async () => fail());
    await settle();
    // The failure must be told, and only once.
    expect(screen.getAllByText("Planned failure 502")).toHaveLength(1);
  },
);
