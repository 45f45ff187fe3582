import type { NewListItem } from "@/api/records/lists";
import type { Chart } from "@/api/records/songs";
import type { LibrarySong } from "@/kit/chart/songLibrary";
import { createStore } from "@/lib/store";

const newItem = (song: LibrarySong, chart: Chart): NewListItem => ({
  chartId: chart.chart_id,
  songTitle: chart.title || song.title || "",
  artist: chart.artist || song.artist || "",
  mode: chart.mode || "",
  level: chart.level || 0,
  jacketUrl: chart.jacket_url || song.jacket_url || "",
  target: "PASS",
  addedAt: Date.now(),
});

/** The ticked charts by id, in the order in which they were ticked. Each one tells only its own chip. */
export function createTicks() {
  const store = createStore<ReadonlyMap<number, NewListItem>>(new Map());
  return {
    ...store,
    toggle(song: LibrarySong, chart: Chart) {
      store.set((now) => {
        const next = new Map(now);
        if (!next.delete(chart.chart_id)) next.set(chart.chart_id, newItem(song, chart));
        return next;
      });
    },
    /** Without these: once they have been added, what was ticked meanwhile is left. */
    drop(added: ReadonlyMap<number, NewListItem>) {
      store.set((now) => new Map([...now].filter(([id]) => !added.has(id))));
    },
    clear: () => store.set(() => new Map()),
  };
}

export type Ticks = ReturnType<typeof createTicks>;
