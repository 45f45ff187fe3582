import { useNavigation } from "expo-router";
import { useRef, useState } from "react";
import type { SessionShareRow } from "@/api/records/social";
import { socialApi } from "@/api/registry";
import { currentSession } from "@/api/session";
import { readPlay } from "@/kit/score/readPlay";
import { openPlay } from "@/kit/score/shownPlay";
import { asRecord } from "@/lib/records";
import { type Poster, playFacts, sharedPlay } from "./plays";

/** Opens a shared song's play with all that the service knows of it, or else with what the post tells. */
export function useSharedPlay(poster: Poster) {
  const navigation = useNavigation();
  const [loading, setLoading] = useState<SessionShareRow>();
  const latest = useRef<SessionShareRow>(undefined);

  const forget = () => {
    latest.current = undefined;
    setLoading(undefined);
  };
  const open = async (row: SessionShareRow) => {
    const session = currentSession();
    const facts = playFacts(row, poster);
    latest.current = row;
    setLoading(facts && row);
    const found = facts && asRecord(await socialApi.lookupPlay(facts).catch(() => null));
    // Only the last press counts, and only while its result can be seen.
    if (latest.current !== row) return;
    forget();
    if (session.isOver() || !navigation.isFocused()) return;
    openPlay(sharedPlay(row, poster, found ? readPlay(found) : undefined));
  };
  return { open, forget, loading };
}
