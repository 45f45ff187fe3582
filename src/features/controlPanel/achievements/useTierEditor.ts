import { lookForChanged, lookForNew } from "@/api/lostAnswers";
import type { AchievementSeries, AdminAchievementTier } from "@/api/records/adminAchievements";
import { adminApi } from "@/api/registry";
import type { AdminWrites } from "@/kit/admin/useAdminWrites";
import { useRecordEditor } from "@/kit/admin/useRecordEditor";
import { readWhole } from "@/lib/numbers";
import { checkTier, tierForm, tierValues } from "./forms";
import { fetchTiers } from "./queries";

const { createTier, updateTier } = adminApi.achievements;

const isSaved =
  ({ name, description, threshold }: ReturnType<typeof tierValues>) =>
  (tier: AdminAchievementTier) =>
    tier.name === name.trim() &&
    (tier.description ?? "") === description.trim() &&
    Number(tier.threshold) === readWhole(threshold);

/** The form for the tiers of a series. What is typed for a new one stays when another series is selected. */
export const useTierEditor = ({ id, tiers = [] }: AchievementSeries, writes: AdminWrites) =>
  useRecordEditor({
    name: "admin-achievement-tier",
    writes,
    of: id,
    list: tiers,
    read: () => fetchTiers(id),
    // The same text for another series is another tier, also after a lost answer.
    valuesOf: (tier) => ({ ...tierValues(tier), series: id }),
    check: checkTier,
    save: (values, tier) =>
      tier ? updateTier(id, tier.id, tierForm(values)) : createTier(id, tierForm(values)),
    recover: (values) => lookForNew(tiers, () => fetchTiers(id), isSaved(values)),
    // Another picture can't be told from the old one.
    recoverChange: (tier, values) =>
      values.image ? undefined : lookForChanged(() => fetchTiers(id), tier.id, isSaved(values)),
    done: (tier) => `Achievement tier ${tier ? "updated" : "created"}.`,
    failed: "Could not save this tier.",
  });
