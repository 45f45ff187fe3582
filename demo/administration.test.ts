/*
 * Checks two rules of the administration: running the venue doesn't open the pages of full
 * administrators, and an update touches only the fields it names. The second is tried on a form
 * and on a JSON body, since `ask` passes a FormData on as it is and turns other bodies into JSON.
 */
import type { AdminGroupBadge } from "@/api/records/adminGroups";
import type { ShopParcel } from "@/api/records/shop";
import { createAsk } from "./ask";
import { createService } from "./service";
import { groupsOf } from "./world/groups";

const service = createService();
const ask = createAsk(service);

test("whoever runs the venue is kept out of what only administrators do", async () => {
  const statusOf = async (path: string, name: string) => (await ask(path, name)).status;
  for (const path of [
    "moderation/reports",
    "auth/admin/users",
    "hero/all",
    "piugame/shoes/catalog/admin",
    "songs/admin/durations/missing",
    "auth/admin/features",
    "auth/admin/groups",
    "auth/admin/achievements",
    "piugame/admin/over-ranking/runs",
    "shop/admin/orders",
    "shop/admin/shipping",
    "song-admin/pending-songs",
    "song-admin/skill-suggestions/pending",
    "tournaments/archived",
  ]) {
    // The administrator's 200 shows that the path exists and works, so the 403 before it is about
    // the role.
    const answers = [
      await statusOf(`/api/${path}`, "bellhop"),
      await statusOf(`/api/${path}`, "admin"),
    ];
    // The path is compared along with the answers so that a failure names it.
    expect([path, ...answers]).toEqual([path, 403, 200]);
  }
});

test("what a change leaves out stays as it is", async () => {
  const [group] = groupsOf(service.world).all;
  const badges = `/api/auth/admin/groups/${group?.id}/badges`;
  const read = async () =>
    (await ask<{ badges: AdminGroupBadge[] }>(badges, "admin")).answer.badges[0];
  const badge = await read();
  const form = new FormData();
  form.append("description", "New");
  await ask(`${badges}/${badge?.id}`, "admin", "PUT", form);
  // Spreading the old badge makes every other field part of the comparison.
  expect(await read()).toEqual({ ...badge, description: "New" });

  const path = "/api/shop/admin/orders";
  const { answer } = await ask<{ orders: ShopParcel[] }>(path, "admin");
  // A parcel without a tracking reference couldn't show that the reference survives the update.
  const sent = answer.orders.find(({ tracking_ref }) => tracking_ref);
  const put = await ask(`${path}/${sent?.id}`, "admin", "PUT", { status: "paid" });
  expect(put.answer).toMatchObject({ order: { status: "paid", tracking_ref: sent?.tracking_ref } });
});
