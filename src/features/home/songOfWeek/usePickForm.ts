import { useQueryClient } from "@tanstack/react-query";
import { useState } from "react";
import { refusal } from "@/api/lostAnswers";
import type { SongOfWeekPick } from "@/api/records/songOfWeek";
import { socialApi } from "@/api/registry";
import { weekOf } from "@/lib/time/days";
import { useForm } from "@/shell/useForm";
import { formOf, isSaved, type PickForm } from "./pickForm";
import { fetchOwnPick, showSavedPick } from "./queries";

const inputOf = ({ chart, caption, isChallenge }: PickForm) => ({
  chart_id: chart?.id ?? 0,
  caption: caption.trim(),
  is_challenge: isChallenge,
});

/** The form for the player's pick of this week. Without one it begins with the pick that is `shown`, or empty. */
export function usePickForm(own: SongOfWeekPick | null, shown?: SongOfWeekPick | null) {
  const client = useQueryClient();
  // What is open at midnight goes on.
  const [week] = useState(() => weekOf(Date.now()));
  const form = useForm<PickForm>({
    name: "song-of-week",
    // One pick a player and week, so two presses save once, whichever page they are on.
    item: week,
    stored: formOf(own ?? shown ?? null),
    async present({ chart }) {
      const now = await fetchOwnPick();
      // An older chart that stays is no edit, and would give way without a word.
      const isOlder = !own && chart?.id === shown?.chart_id;
      if (now && isOlder && now.chart_id !== chart?.id) {
        // The form shows it from now on, however long the next read takes.
        client.setQueriesData({ queryKey: ["song-of-week", "me"] }, now);
        throw refusal("You have picked this song meanwhile, so nothing was saved.");
      }
      return formOf(now ?? own ?? shown ?? null);
    },
    inputOf,
    save: (values) => socialApi.setSongOfWeekMe(inputOf(values)),
    recover:
      ({ values }) =>
      async () =>
        isSaved(values, await fetchOwnPick()) || undefined,
    onSuccess: (_, { values }) => showSavedPick(client, own, values),
  });
  return { ...form, isNew: !own };
}
