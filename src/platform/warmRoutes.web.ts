import { ctx } from "expo-router/_ctx";

const rest = ctx.keys();

/** Safari has no such function. */
const whenIdle: typeof requestIdleCallback =
  window.requestIdleCallback ?? ((call) => window.setTimeout(call, 200));

/** Preloads the code of all pages while the browser is idle. Without it, a page opens with a gap of at least 0.3 s. */
export function warmRoutes() {
  const next = async () => {
    await Promise.allSettled(rest.splice(0, 10).map(ctx));
    if (rest.length) whenIdle(next);
  };
  whenIdle(next, { timeout: 2_000 });
}

export const areRoutesWarm = () => !rest.length;
