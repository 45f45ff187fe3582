/*
 * Renders the access tab against the demo service and checks what a member and an administrator
 * get to see and do. The canned answer covers the viewer's own access; the applications come from
 * the demo world. Each decision is followed from the button to the list on screen and to the
 * requests sent, and the last test lets a second administrator decide while the first still has a
 * question open.
 */
import { screen, waitFor } from "@testing-library/react-native";
import type { VenueAccess } from "@/api/records/venueAccess";
import { VENUE_SLUG } from "@/kit/venue/venue";
import { createAsk } from "../../../../demo/ask";
import { accessOf } from "../../../../demo/world/venue/access";
import { account, press, sent, service } from "../../../../test/openApp";
import { renderFor } from "../../../../test/renderFor";
import { AccessTab } from "./AccessTab";

/**
 * The answer has to be queued before the tab renders, since rendering is what asks for it. Only
 * the name "admin" gets the administrator's part.
 */
async function open(username: string, access: VenueAccess) {
  service.next("/api/venue-access/my-access", { status: 200, body: access });
  const isAdmin = username === "admin";
  await renderFor(username, <AccessTab venueSlug={VENUE_SLUG} isAdmin={isAdmin} />);
}

test("passes and discounts are listed as the venue names them", async () => {
  await open("otterly", {
    has_access: true,
    day_passes: [
      { id: 1, pass_date: "2026-03-05", status: "active" },
      { id: 2, pass_date: "2026-02-01", status: "used" },
      { id: 3 },
    ],
    discounts: [{ discount_percent: 10, applies_to: "monthly" }],
  });
  // The pass that has nothing but an id counts too, so a missing date or status must not drop it.
  expect(await screen.findByText("3 day passes")).toBeOnTheScreen();
  for (const text of ["Active access", "ACTIVE", "USED", "10% off monthly"]) {
    expect(screen.getByText(text)).toBeOnTheScreen();
  }
  expect(screen.queryByText(/^VISIT APPLICATIONS/)).toBeNull();
});

test("an administrator approves at once, and declines after a question", async () => {
  await open("admin", { has_access: false });
  expect(await screen.findByText("VISIT APPLICATIONS · 3")).toBeOnTheScreen();
  expect(screen.getByText("No details given")).toBeOnTheScreen();
  await press("Approve faye.d");
  expect(await screen.findByText("VISIT APPLICATIONS · 2")).toBeOnTheScreen();
  // Looks into the service's world as well, since a shorter list alone wouldn't prove that the
  // approval arrived.
  expect(accessOf(service.world).of(account("faye.d")).isApproved).toBe(true);

  await press("Decline tobias");
  // Still the one request from the approval: the first press on Decline has only opened the
  // question.
  expect(sent(/decide$/)).toHaveLength(1);
  await press("Decline");
  await waitFor(() => expect(screen.queryByText("@tobias")).toBeNull());
  expect(sent(/decide$/).at(-1)?.[1]).toEqual({ approve: false });
});

test("a colleague's decision isn't taken for one's own", async () => {
  await open("admin", { has_access: false });
  await press("Decline faye.d");
  const { answer } = await createAsk(service)<{ applications: { id: number; username: string }[] }>(
    `/api/venue-access/admin/applications/${VENUE_SLUG}?status=pending`,
    "bellhop",
  );
  // Deciding goes by id, while the buttons go by username, so the id is looked up in the pending
  // list first.
  const id = answer.applications.find(({ username }) => username === "faye.d")?.id;
  await createAsk(service)(`/api/venue-access/admin/applications/${id}/decide`, "bellhop", "POST", {
    approve: true,
  });
  // Answers the question that was opened before the colleague approved.
  await press("Decline");
  expect(await screen.findByText("@bellhop has already approved @faye.d.")).toBeOnTheScreen();
  expect(sent(/decide$/)).toHaveLength(1);
});
