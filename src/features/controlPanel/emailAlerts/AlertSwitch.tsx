/*
 * Draws one alert category as a switch and stores a press on it. The switch holds no state: `show`
 * writes the choice into the cached settings, from which the panel hands `category` down again.
 * Outcomes go to the panel through `tell`.
 */
import { useQueryClient } from "@tanstack/react-query";
import { changeCached } from "@/api/cache";
import type { EmailAlertCategory, EmailAlertSettings } from "@/api/groups/admin/emailAlerts";
import { lookWhether } from "@/api/lostAnswers";
import { adminApi } from "@/api/registry";
import type { Ending } from "@/kit/admin/useAdminWrites";
import { errorText } from "@/lib/errors";
import { SwitchRow } from "@/ui/SwitchRow";
import { useWrite } from "@/ui/useWrite";
import { emailAlertsQuery, readSettings } from "./queries";

type AlertSwitchProps = { category: EmailAlertCategory; tell: (outcome: Ending) => void };

/** One kind of e-mail. It shows as chosen at once, and as stored again if that fails. */
export function AlertSwitch({ category, tell }: AlertSwitchProps) {
  const { key, label, description, enabled } = category;
  const client = useQueryClient();
  const { queryKey } = emailAlertsQuery;
  // Replaces this category alone, so that a change under way on another switch keeps its place in
  // the cache.
  const show = (on: boolean) =>
    changeCached(client, { queryKey }, (now: ReturnType<typeof readSettings>) => ({
      ...now,
      categories: now.categories.map((each) =>
        each.key === key ? { ...each, enabled: on } : each,
      ),
    }));
  // Undefined if the answer doesn't list this category.
  const storedIn = (answer: EmailAlertSettings) =>
    readSettings(answer).categories.find((each) => each.key === key)?.enabled;
  const { write, isPending } = useWrite({
    name: "email-alert",
    item: key,
    nowOrNever: true,
    failureTitle: "Your alerts weren’t changed",
    mutationFn: (on: boolean) => adminApi.emailAlerts.set(key, on),
    // After a lost answer the settings are read again, and the press counts as done if they hold
    // the chosen value.
    recover: (on) => lookWhether(adminApi.emailAlerts.get, (answer) => storedIn(answer) === on),
    // Returns the way back. A switch has two positions, so the one before is `!on`.
    onPress(on) {
      tell({});
      show(on);
      return () => show(!on);
    },
    // `??` lets a stored `false` win over the choice; the choice stands in where the answer is
    // silent.
    onSuccess(answer, on) {
      // Of the others it may tell what was stored before their own changes.
      show(storedIn(answer) ?? on);
      tell({ message: on ? "Alert on. Test it with a real payment." : "Alert off." });
    },
    // The way back is a guess from the press, so the settings are fetched anew as well.
    onError(error) {
      tell({ error: errorText(error, "Could not save that.") });
      void client.invalidateQueries({ queryKey });
    },
  });
  return (
    <SwitchRow
      label={label || key}
      hint={description || undefined}
      on={enabled}
      disabled={isPending}
      onChange={write}
    />
  );
}
