type PollerOptions = {
  /** Sends one report. After each `await` it checks `isCurrent`, and stops if that is false. */
  ping: (isCurrent: () => boolean) => Promise<void>;
  active: boolean;
  intervalMs?: number;
};

type ProximityPoller = { setActive: (active: boolean) => void; stop: () => void };

/** While active, pings at once and then at an interval. Pings never overlap. */
export function startCheckinProximityPoller({
  ping,
  active,
  intervalMs = 5 * 60_000,
}: PollerOptions): ProximityPoller {
  let state: "active" | "paused" | "stopped" = active ? "active" : "paused";
  /** Incremented on every change of state, so that a running ping notices. */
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
