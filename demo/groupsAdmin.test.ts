/*
 * Checks that an account can have a feature through its group, through a grant of its own or both,
 * and that the list of holders shows grants only. The steps build on each other and can't be
 * reordered.
 */
import type { FeatureHoldersAnswer, GrantAnswer } from "@/api/records/adminFeatures";
import { hasFeature } from "@/shell/access";
import { createAsk } from "./ask";
import { createService } from "./service";
import { groupsOf } from "./world/groups";

const service = createService();
const ask = createAsk(service);

test("what a group gives isn't a grant of its members, and outlasts one that is taken back", async () => {
  const { world } = service;
  // Fetched once and reused, so hasFeature has to see later changes through this same object.
  const mina = world.byName("mina");
  const holders = "/api/auth/admin/features/optimise/users";
  const isListed = async () => {
    const { answer } = await ask<FeatureHoldersAnswer>(holders, "admin");
    return !!answer.users?.some(({ id }) => id === mina?.id);
  };
  const share = (enabled: boolean) => {
    const group = groupsOf(world).all[0]?.id;
    return ask(`/api/auth/admin/groups/${group}/permissions/optimise`, "admin", "PUT", { enabled });
  };
  await share(true);
  expect([hasFeature(mina, "optimise"), await isListed()]).toEqual([true, false]);

  const grant = await ask<GrantAnswer>(holders, "admin", "POST", { user_id: mina?.id });
  expect([grant.answer.added, await isListed()]).toEqual([true, true]);

  // With the grant gone, the group's share still gives the feature. Only withdrawing that share
  // ends it.
  await ask(`${holders}/${mina?.id}`, "admin", "DELETE");
  expect([hasFeature(mina, "optimise"), await isListed()]).toEqual([true, false]);
  await share(false);
  expect(hasFeature(mina, "optimise")).toBe(false);
});
