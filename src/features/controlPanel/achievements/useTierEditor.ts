/*
 * Sets up the shared record editor for the tiers of one series: where they sit in the cached list,
 * how they are read afresh, checked and sent. The values and rules come from the forms module, and
 * `writes` is handed through.
 */
import { isSameId } from "@/api/address";
import type { AchievementSeries, AdminAchievementTier } from "@/api/records/adminAchievements";
import { adminApi } from "@/api/registry";
import type { AdminWrites } from "@/kit/admin/useAdminWrites";
import { useRecordEditor } from "@/kit/admin/useRecordEditor";
import { checkTier, tierFields, tierForm, tierValues } from "./forms";
import { fetchTiers, seriesQuery } from "./queries";

const { createTier, updateTier } = adminApi.achievements;

/** The form for the tiers of a series. What is typed for a new one stays when another series is selected. */
export const useTierEditor = ({ id, tiers = [] }: AchievementSeries, writes: AdminWrites) =>
  useRecordEditor({
    name: "admin-achievement-tier",
    writes,
    of: id,
    records: {
      list: tiers,
      addsNew: true,
      query: seriesQuery,
      // The cache holds all series, but a change concerns the tiers of one. Just that series is
      // copied with its new list; the others stay the same objects.
      within: (all: AchievementSeries[], change) =>
        all.map((each) =>
          isSameId(each.id, id) ? { ...each, tiers: change(each.tiers ?? []) } : each,
        ),
      read: () => fetchTiers(id),
      fieldsOf: tierFields,
    },
    valuesOf: (tier?: AdminAchievementTier) => tierValues(tier),
    check: checkTier,
    // With a tier open this is an update under its id, otherwise a creation.
    save: (values, tier) =>
      tier ? updateTier(id, tier.id, tierForm(values)) : createTier(id, tierForm(values)),
    done: (tier) => `Achievement tier ${tier ? "updated" : "created"}.`,
    failed: "Could not save this tier.",
  });
