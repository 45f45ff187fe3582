/*
 * Acts as staff through the API and reads the outcome as the member concerned, for bookings and
 * for training plans. Both tests share one service without a reset, which works because they
 * change different members. Each one reads the member's state, lets bellhop change it and reads it
 * again with the same helper.
 */
import type { BookingsAdminView } from "@/api/records/adminBookings";
import type { BookingDay, BookingMonth } from "@/api/records/bookings";
import type { CoachOverview } from "@/api/records/coachPlans";
import type { TrainingPlanOverview } from "@/api/records/trainingPlans";
import { createAsk } from "./ask";
import { createService } from "./service";

const ask = createAsk(createService());
const bookings = "/api/venue-bookings/london-corvane";
const read = async () => (await ask<BookingsAdminView>(`${bookings}/admin`, "bellhop")).answer;

test("what the staff do with bookings shows to members", async () => {
  const { bookings: all, no_shows } = await read();
  // This is a copy from the first read: its id and day serve for the requests below, even after
  // the booking is cancelled.
  const own = all.find(({ user, status }) => user?.username === "mina" && status === "booked");
  const dayOf = async () =>
    (await ask<BookingDay>(`${bookings}/day?date=${own?.day}`, "mina")).answer;
  expect((await dayOf()).bookings?.some(({ mine }) => mine)).toBe(true);
  await ask(`${bookings}/admin/${own?.id}/cancel`, "bellhop", "POST", { note: "" });
  const after = await dayOf();
  // The place is free again, and the member may book the day anew.
  expect([after.viewer?.can_book, after.bookings?.some(({ mine }) => mine)]).toEqual([true, false]);

  const luna = no_shows.find(({ username }) => username === "luna-steps");
  const pauseOf = async () => {
    // The month is the first seven characters of the day, as 2027-01 of 2027-01-03.
    const month = own?.day.slice(0, 7);
    const { answer } = await ask<BookingMonth>(`${bookings}/month?month=${month}`, "luna-steps");
    return answer.viewer?.paused_until;
  };
  expect(await pauseOf()).toBe(luna?.paused_until);
  await ask(`${bookings}/admin/no-shows/clear`, "bellhop", "POST", { user_id: luna?.user_id });
  expect(await pauseOf()).toBeNull();
  // Clearing is for one member only, so mina's no-shows are still listed.
  expect((await read()).no_shows.map(({ username }) => username)).toContain("mina");
});

test("a plan that a coach sets or ends is the member's own", async () => {
  const planOf = async () =>
    (await ask<TrainingPlanOverview>("/api/training-plans/overview", "kwon_ji")).answer.plan;
  expect(await planOf()).toBeFalsy();
  const { answer: found } = await ask<{ id: number }>("/api/auth/me", "kwon_ji");
  // Takes the id from either shape of the answer, at the top or within user.
  const user_id = found.id ?? (found as unknown as { user: { id: number } }).user.id;
  const body = { user_id, preset_key: "base", template_id: null, name: "Autumn" };
  await ask("/api/training-plans/coach/assign", "bellhop", "POST", body);
  const plan = await planOf();
  // The plan starts in its first week, index 0, and names the coach who made it.
  expect(plan).toMatchObject({ name: "Autumn", created_by_name: "bellhop", week_index: 0 });
  const { answer } = await ask<CoachOverview>("/api/training-plans/coach", "bellhop");
  expect(answer.plans.some(({ plan_id }) => plan_id === plan?.id)).toBe(true);
  await ask(`/api/training-plans/coach/${plan?.id}/end`, "bellhop", "POST");
  // The member sees no plan once the coach has ended it, just as before it was set.
  expect(await planOf()).toBeFalsy();
});
