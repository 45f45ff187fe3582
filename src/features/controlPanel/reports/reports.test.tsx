/*
 * Drives the reports section against the demo service and checks describeReport directly. The
 * first two tests press a card's buttons and follow the decision through a refusal, a lost reply
 * and a delayed list; both start from reportEvent, which sets the reports in the world.
 */
import { screen, userEvent } from "@testing-library/react-native";
import { eventsOf } from "../../../../demo/world/events";
import { reportsOf } from "../../../../demo/world/reports";
import { account, openApp, press, sent, service } from "../../../../test/openApp";
import { describeReport } from "./describeReport";

const page = "/control-panel?section=reports";

/** Leaves only reports of one event, and returns it. */
function reportEvent(...reporters: string[]) {
  const [event] = eventsOf(service.world);
  const { all, add } = reportsOf(service.world);
  // Empties the array in place rather than making a new one, so whoever holds it sees the change.
  all.splice(0);
  for (const name of reporters) {
    add(account(name), {
      target_type: "event",
      target_id: event?.id ?? 0,
      target_user_id: event?.host.id ?? null,
      reason: "spam",
      details: "",
      context: { source: "event-detail", platform: "android" },
    });
  }
  return event;
}

test("what is taken down is gone for everybody, also when the answer is lost", async () => {
  const event = reportEvent("mina");
  await openApp(page, "admin");

  // The first decision is refused outright, which must leave the card usable for another try.
  service.next("PATCH /api/moderation/reports", { status: 403 });
  await press(/^Reviewed, no action/);
  expect(await screen.findByText("Planned failure 403")).toBeOnTheScreen();

  // Here the removal takes effect although the answer is a 502, so the outcome has to be found by
  // reading.
  service.next("PATCH /api/moderation/reports", { status: 502, afterwards: true });
  await press(/^Remove content/);
  await press("Confirm");
  expect(await screen.findByText("Content removed and the report closed.")).toBeOnTheScreen();
  expect(await screen.findByText("No open reports. Nothing needs attention.")).toBeOnTheScreen();
  expect(eventsOf(service.world)).not.toContain(event);
  // One refused and one lost: the recovery must not send the removal again.
  expect(sent(/^PATCH/)).toHaveLength(2);
});

test("what is settled can't be decided again while the list is read anew", async () => {
  // Two reports on one event, so that removing it through the first must close the second too.
  reportEvent("mina", "theo.pads");
  await openApp(page, "admin");
  const removals = await screen.findAllByRole("button", { name: /^Remove content/ });
  // After the read that comes before each decision.
  service.next("GET /api/moderation/reports", {});
  const release = service.hold("GET /api/moderation/reports");
  await userEvent.press(removals[0] as (typeof removals)[number]);
  await press("Confirm");
  expect(await screen.findByText("Content removed and the report closed.")).toBeOnTheScreen();
  // The new list is still held back here, so the empty state has to come from the changed cache.
  expect(await screen.findByText("No open reports. Nothing needs attention.")).toBeOnTheScreen();
  release();
});

test("a card tells only what is known of its report", () => {
  // A target known to be gone outweighs removable: true.
  const gone = { target_exists: false };
  expect(
    describeReport({ id: 1, status: "open", reporter_user_id: 7, removable: true, context: gone }),
  ).toMatchObject({
    detail: "Author unknown · reported by 7 · —",
    link: undefined,
    canRemove: false,
  });
  const closed = { id: 1, status: "resolved", resolution_action: "none" };
  expect(
    describeReport({ ...closed, resolved_by_username: "admin", resolution_note: "Fine" }),
  ).toEqual(expect.objectContaining({ outcome: "resolved by @admin — Fine" }));
});
