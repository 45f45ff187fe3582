import { useMutation } from "@tanstack/react-query";
import { useNavigation } from "expo-router";
import type { SessionShareRow } from "@/api/records/social";
import { socialApi } from "@/api/registry";
import { openPlay } from "@/kit/score/playViewer";
import { type Poster, playFacts, sharedPlay } from "./plays";

/** Shows a shared song's play with all that the service knows of it, else with what the post tells. */
export function useSharedPlay(poster: Poster) {
  const navigation = useNavigation();
  const { mutate, reset, isPending, variables } = useMutation({
    // Offline it fails at once, rather than open the play whenever the phone is back.
    networkMode: "always",
    mutationFn: async (row: SessionShareRow) => {
      const facts = playFacts(row, poster);
      return facts && socialApi.lookupPlay(facts);
    },
  });
  const open = (row: SessionShareRow) => {
    // Only the last press is answered, and only while the answer can be seen.
    reset();
    if (!playFacts(row, poster)) return openPlay(sharedPlay(row, poster));
    mutate(row, {
      onSettled: (found) => navigation.isFocused() && openPlay(sharedPlay(row, poster, found)),
    });
  };
  return { open, forget: reset, loading: isPending ? variables : undefined };
}
