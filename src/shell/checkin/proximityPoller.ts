type PollerOptions = {
  /** One report. It asks after each wait whether it still counts, and drops its outcome when it doesn't. */
  ping: (isCurrent: () => boolean) => Promise<void>;
  active: boolean;
  intervalMs?: number;
};

export type ProximityPoller = { setActive: (active: boolean) => void; stop: () => void };

/** Pings at once and then at an interval while it is active, never twice at a time. */
export function startCheckinProximityPoller({
  ping,
  active,
  intervalMs = 5 * 60_000,
}: PollerOptions): ProximityPoller {
  let state: "active" | "paused" | "stopped" = active ? "active" : "paused";
  /** Counts the changes of state, so that a ping can tell that one came in between. */
  let generation = 0;
  let pinging = false;
  let timer: ReturnType<typeof setTimeout> | undefined;

  async function tick() {
    if (state !== "active" || pinging) return;
    pinging = true;
    const begun = generation;
    await ping(() => generation === begun).catch(() => undefined);
    pinging = false;
    if (state === "active") timer = setTimeout(tick, generation === begun ? intervalMs : 0);
  }

  function enter(next: typeof state) {
    if (state === next || state === "stopped") return;
    state = next;
    generation++;
    clearTimeout(timer);
    void tick();
  }

  void tick();
  return {
    setActive: (isActive) => enter(isActive ? "active" : "paused"),
    stop: () => enter("stopped"),
  };
}
