/*
 * Offers a menu of situations the venue's Instagram can be in, and a route that puts the demo
 * world into the chosen one and then redirects to the Instagram messages. Each situation is a
 * title with a function that changes the shared state, so the effect stays until another is
 * chosen. One of them keeps running in the background and writes as a customer.
 */
import { type Endpoints, refuse } from "../../call.ts";
import { menu } from "../../page.ts";
import { createMessage } from "../../world/instagram/threads.ts";
import { type Connection, connectTo, instagramOf, sync } from "../../world/instagram.ts";
import { pass } from "../../world/pace.ts";
import type { World } from "../../world/world.ts";

/** The customer whose reply window closes soon after the start. */
function write(world: World, text: string) {
  const { connection } = instagramOf(world);
  const thread = connection?.threads.find(({ customer }) => customer.username?.includes("lena"));
  // Without a connection or a matching thread the round is skipped quietly. The state is looked up
  // anew on each call, so writing resumes once there is a connection again.
  if (!connection || !thread) return;
  const at = Date.now();
  thread.messages.push(createMessage(world, { text, at, isOurs: false }));
  thread.unread += 1;
  connection.deliveredAt = at;
}

/**
 * Ninety rounds of 40 seconds make an hour, after which the loop ends by itself.
 */
async function keepWriting(world: World) {
  for (let count = 1; count <= 90; count++) {
    // Rounds 1 and 2 leave a remainder and ask the short question, round 3 leaves 0 and sends the
    // numbered text.
    write(world, count % 3 ? "Are you there?" : `Hello? This is my message number ${count}.`);
    await pass(40_000);
  }
}

/**
 * Takes a function, not an object, so that Date.now() in a state is read when the state is chosen
 * and not when the module loads.
 */
const changed = (facts: () => Partial<Connection>) => (world: World) => {
  const state = instagramOf(world);
  state.isConfigured = true;
  if (!state.connection) {
    state.connection = connectTo(state.businesses[0]);
    sync(world, state.connection);
  }
  // Comes after sync, so the chosen facts have the last word. Fields not named keep their value
  // from an earlier choice, which is why "ready" sets all four.
  Object.assign(state.connection, facts());
};

const states: Record<string, [title: string, change: (world: World) => unknown]> = {
  ready: [
    "Connected, and all is well",
    changed(() => ({ isSubscribed: true, problem: "", lacksPermission: false, closedAt: 0 })),
  ],
  unconfigured: [
    "Not set up on the server",
    (world) => Object.assign(instagramOf(world), { isConfigured: false, connection: undefined }),
  ],
  disconnected: [
    "Not connected",
    (world) => Object.assign(instagramOf(world), { isConfigured: true, connection: undefined }),
  ],
  unsubscribed: ["The webhook isn’t subscribed", changed(() => ({ isSubscribed: false }))],
  problem: [
    "Instagram reports a problem",
    changed(() => ({
      problem: "Instagram refused the last 3 deliveries: the server’s certificate has expired.",
    })),
  ],
  permission: ["A permission is missing", changed(() => ({ lacksPermission: true }))],
  closed: ["All reply windows close now", changed(() => ({ closedAt: Date.now() }))],
  written: ["A customer writes now, and every 40 seconds", (world) => void keepWriting(world)],
};

/** Not part of the service: these pages bring the connection into a state that is worth looking at. */
export const endpoints: Endpoints = (app, world) => {
  app.get("/api/preview/instagram", (c) =>
    c.html(menu("How is the venue’s Instagram?", c.req.path, states)),
  );
  app.get("/api/preview/instagram/:state", (c) => {
    const [, change] = states[c.req.param("state")] ?? refuse(404, "No such state");
    // Not awaited, so a change that goes on for long must return at once, as "written" does with
    // void.
    change(world());
    return c.redirect("/messages?channel=instagram");
  });
};
