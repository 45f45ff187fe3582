import { router, useLocalSearchParams } from "expo-router";
import { useEffect, useState } from "react";
import type { LibraryFilter, ReleaseFilter } from "./library";

const releaseOf = (param: unknown): ReleaseFilter => (param === "phoenix2" ? "phoenix2" : "all");

/** What the tab looks for. Links preset it with `q` and `release`; typing never writes back to them. */
export function useLibraryFilter() {
  const { q, release } = useLocalSearchParams<{ q?: string | string[]; release?: string }>();
  const wanted = typeof q === "string" ? q : "";
  const shownRelease = releaseOf(release);
  const [filter, setFilter] = useState<LibraryFilter>({
    search: wanted,
    release: shownRelease,
    mode: "",
    progress: "all",
  });
  const change = (part: Partial<LibraryFilter>) => setFilter((now) => ({ ...now, ...part }));

  useEffect(() => {
    if (!wanted) return;
    setFilter((now) => ({ ...now, search: wanted }));
    // Taken; or the same song opened a second time would change nothing.
    router.setParams<"/songs">({ q: undefined });
  }, [wanted]);

  useEffect(() => {
    setFilter((now) => ({
      ...now,
      release: shownRelease,
      progress: shownRelease === "all" ? "all" : now.progress,
    }));
  }, [shownRelease]);

  const pickRelease = (value: ReleaseFilter) => {
    change(value === "all" ? { release: value, progress: "all" } : { release: value });
    router.setParams<"/songs">({ release: value === "all" ? "" : value });
  };

  return { filter, change, pickRelease };
}
