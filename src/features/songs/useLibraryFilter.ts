import { useLocalSearchParams, useNavigation } from "expo-router";
import { useEffect, useState } from "react";
import type { LibraryFilter, ModeFilter, ReleaseFilter } from "./library";

type Params = { q?: string | string[]; release?: string };

/**
 * What the tab shows. The release is part of the address. A link may also bring a text to search for, or an empty one to
 * show all songs; then what was narrowed before must not hide them.
 */
export function useLibraryFilter() {
  const params = useLocalSearchParams<Params>();
  // Not the router's `setParams`: while the app starts, that one changes another screen's parameters.
  const { setParams } = useNavigation<{ setParams: (params: Params) => void }>();
  const linked = typeof params.q === "string" ? params.q : undefined;
  const release: ReleaseFilter = params.release === "phoenix2" ? "phoenix2" : "all";
  const [search, setSearch] = useState(linked ?? "");
  const [mode, setMode] = useState<ModeFilter>("");
  const [remainingOnly, setRemainingOnly] = useState(false);

  useEffect(() => {
    if (linked === undefined) return;
    setSearch(linked);
    setMode("");
    setRemainingOnly(false);
    // Cleared from the address, so that the same link works again after the player has typed something else.
    setParams({ q: undefined });
  }, [linked, setParams]);

  // Only the Phoenix 2 view can be narrowed to what is left, and it always opens with everything.
  if (remainingOnly && release === "all") setRemainingOnly(false);

  const filter: LibraryFilter = {
    search: linked ?? search,
    release,
    mode,
    progress: remainingOnly ? "remaining" : "all",
  };
  return {
    filter,
    setSearch,
    setMode,
    setRelease: (value: ReleaseFilter) => setParams({ release: value === "all" ? "" : value }),
    toggleRemaining: () => setRemainingOnly(!remainingOnly),
  };
}
