/*
 * Receives heart rates, serves the sessions and profile made from them, and offers pages that fill
 * a browser's preview store. The service routes work on one player's health object, which healthOf
 * finds in the world. An app would ask which plays lack heart rates, upload them, and then read
 * the sessions and profile. The preview pages leave that object alone: they write to localStorage
 * and move on to the cardio page.
 */
import { html, raw } from "hono/html";
import type {
  CardioSessions,
  HeartRateUpload,
  HrProfile,
  PlaysNeedingHr,
} from "@/api/records/health";
import type { PreviewHealth } from "@/platform/healthStore.web";
import { type Call, caller, type Endpoints, refuse } from "../call.ts";
import { menu, page } from "../page.ts";
import type { Account } from "../world/accounts.ts";
import { healthOf, watchOf } from "../world/health.ts";
import { serverTime } from "../world/time.ts";
import type { World } from "../world/world.ts";

const nothing: PreviewHealth = {
  available: true,
  granted: false,
  grantOnRequest: true,
  heartRate: [],
  workouts: [],
};

/**
 * Health that is undefined stands for a phone without a health store, unlike a store that is
 * merely empty.
 */
type Phone = [title: string, health: (world: World, player: Account) => PreviewHealth | undefined];

/** What the preview's health store can hold. */
const phones: Record<string, Phone> = {
  watch: ["A watch on the last evenings", watchOf],
  night: ["The same, with 10,000 records tonight", (world, player) => watchOf(world, player, 500)],
  empty: ["No data", () => nothing],
  refused: ["Access is refused", () => ({ ...nothing, grantOnRequest: false })],
  missing: ["No Health Connect", () => undefined],
};

/** Heart rates that phones upload. */
export const endpoints: Endpoints = (app, world) => {
  // Reads another player's health if user_id is given, and the caller's own otherwise. The routes
  // that write use the caller directly.
  const asked = (c: Call) => {
    const user = caller(c);
    const id = c.req.query("user_id");
    return healthOf(world())(id ? (world().account(id) ?? refuse(404, "No such player")) : user);
  };

  app.get("/api/health/cardio-sessions", (c) => {
    const limit = Number(c.req.query("limit") ?? 30);
    return c.json({ sessions: asked(c).sessions.slice(0, limit) } satisfies CardioSessions);
  });

  app.get("/api/health/hr-profile", (c) => c.json(asked(c).profile satisfies HrProfile));

  app.post("/api/health/max-hr", async (c) => {
    const health = healthOf(world())(caller(c));
    const { max_hr } = await c.req.json<{ max_hr?: unknown }>();
    const maximum = Number(max_hr);
    // Zero, null, a missing value and unreadable text all skip the range check and are stored as
    // 0. So 185 is kept, 90 is refused, and 0 is passed on as it is.
    if (maximum && !(maximum >= 120 && maximum <= 230)) {
      return refuse(400, "A maximum heart rate lies between 120 and 230");
    }
    health.setMaximum(maximum || 0);
    return c.json(health.profile satisfies HrProfile);
  });

  app.get("/api/health/plays-needing-hr", (c) => {
    const plays = healthOf(world())(caller(c)).lacking();
    return c.json({
      plays: plays
        .slice(0, Number(c.req.query("limit") ?? 10_000))
        .map(({ id, at }) => ({ id, played_at_utc: serverTime(at) })),
    } satisfies PlaysNeedingHr);
  });

  app.post("/api/health/heart-rate", async (c) => {
    const health = healthOf(world())(caller(c));
    const upload = await c.req.json<HeartRateUpload>();
    // Checked before receive, so a malformed upload leaves the stored data unchanged.
    if (!Array.isArray(upload.plays)) return refuse(400, "An upload has a list of plays");
    health.receive(upload);
    return c.json({ stored: upload.plays.length });
  });

  /** Not part of the service: these pages fill the health store of the browser that opens them. */
  app.get("/api/preview/health", (c) => c.html(menu("What is on this phone?", c.req.path, phones)));
  app.get("/api/preview/health/:phone", (c) => {
    const phone = phones[c.req.param("phone")] ?? refuse(404, "No such phone");
    const player = world().byName(c.req.query("player") ?? "mina") ?? refuse(404, "No such player");
    const health = phone[1](world(), player);
    // Stringified twice: the inner call makes the text to store, and the outer one turns that text
    // into a string literal for the script. An undefined health removes the key, so no earlier
    // choice lingers.
    const stored = health
      ? `localStorage.setItem("preview.health", ${JSON.stringify(JSON.stringify(health))})`
      : `localStorage.removeItem("preview.health")`;
    // The script is inserted raw because html would escape its quotes. It stores first and then
    // replaces the page, which keeps this one out of the browser's history.
    return c.html(
      page(phone[0], html`<script>${raw(stored)};location.replace("/cardio")</script>`),
    );
  });
};
