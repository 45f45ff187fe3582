/*
 * Takes a change of rate through the staff's screen twice, once refused and once stored with its
 * answer lost, and then asks as the member what came of it.
 */
import { screen } from "@testing-library/react-native";
import type { BeltLadder } from "@/api/records/loyalty";
import type { VenuePlans } from "@/api/records/venueAccess";
import { createAsk } from "../../../../demo/ask";
import { openApp, press, service } from "../../../../test/openApp";

test("a rate that the staff choose is what the member pays", async () => {
  await openApp("/control-panel?section=customers", "bellhop");
  await press(/stompbox/);
  service.next("PUT /api/venue-access/admin/customers/", { status: 500 });
  await press("Founder", "tab");
  expect(await screen.findByText("Planned failure 500")).toBeOnTheScreen();
  // Here the failure comes after the change is stored. The screen has to find that out by reading
  // again and end with the new rate and no notice.
  service.next("PUT /api/venue-access/admin/customers/", { status: 502, afterwards: true });
  await press("Founder", "tab");
  expect(await screen.findByText(/^Pays £110 \(advertised £125\)/)).toBeOnTheScreen();
  expect(screen.queryByText(/^Planned failure/)).toBeNull();

  const plans = "/api/venue-access/plans/london-corvane";
  const { answer } = await createAsk(service)<VenuePlans>(plans, "stompbox");
  // Asked as the member, not as staff: 11,000 pence is the £110 told above.
  expect(answer.plans).toContainEqual(expect.objectContaining({ rate_amount: 11_000 }));
  const ladder = "/api/checkins/loyalty/ladder?venue=london-corvane";
  const { founder } = (await createAsk(service)<BeltLadder>(ladder, "stompbox")).answer;
  expect(founder?.is_founder).toBe(true);
});
