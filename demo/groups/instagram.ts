/*
 * Plays the part of Instagram's login and keeps the state of one connection. The app starts a
 * request and gets the address of the login page; that page posts the chosen account, and the
 * browser is sent back with the outcome in the query. Requests wait in a map from state to return
 * path, and each can be answered once. Status, sync, subscription and disconnection all work on
 * the same connection object in the world.
 */
import { html } from "hono/html";
import type { InstagramStatus, InstagramSyncResult } from "@/api/records/instagram";
import { administrator, type Endpoints, refuse } from "../call.ts";
import { absoluteFor, askedConnection } from "../instagram.ts";
import { page } from "../page.ts";
import { connectTo, instagramOf, sync } from "../world/instagram.ts";
import { pass } from "../world/pace.ts";
import { day, serverTime } from "../world/time.ts";

const insights = "instagram_business_manage_insights";
const scopes = [
  "instagram_business_basic",
  "instagram_business_manage_messages",
  "instagram_business_manage_comments",
  "instagram_business_content_publish",
  insights,
];

/**
 * A moment that hasn't come yet gives empty text instead of a time.
 */
const timeOf = (instant?: number) => (instant ? serverTime(instant) : "");

/** The connection to the venue's Instagram account, with a login page in place of Instagram's. */
export const endpoints: Endpoints = (app, world) => {
  const known = () => instagramOf(world());

  app.get("/api/instagram/status", (c) => {
    administrator(c);
    const absolute = absoluteFor(c);
    const { isConfigured, connection } = known();
    // The part of the status that doesn't need a connection. It is the whole answer while nothing
    // is connected.
    const always = {
      configured: isConfigured,
      connected: !!connection,
      missing_configuration: isConfigured ? [] : ["INSTAGRAM_APP_SECRET", "WEBHOOK_VERIFY_TOKEN"],
      callback_url: absolute("/api/instagram/connect/callback"),
      webhook_url: absolute("/api/instagram/webhook"),
      requested_scopes: scopes,
      reply_window_hours: 24,
      graph_api_version: "v23.0",
    } satisfies InstagramStatus;
    if (!connection) return c.json(always);
    const { business, lacksPermission } = connection;
    const available = { available: true };
    // A lacking permission shows in two places that have to agree: the insights scope is left out,
    // so four of five are granted, and the insights capability is unavailable. The expiry is
    // derived as 60 days after the connection was made.
    return c.json({
      ...always,
      webhook_subscribed: connection.isSubscribed,
      last_error: connection.problem,
      last_webhook_at: timeOf(connection.deliveredAt),
      last_synced_at: timeOf(connection.syncedAt),
      token_expires_at: serverTime(connection.since + 60 * day),
      granted_scopes: scopes.filter((scope) => !lacksPermission || scope !== insights),
      capabilities: {
        profile: available,
        messaging: available,
        messaging_profile: available,
        comments: available,
        publishing: available,
        insights: { available: !lacksPermission },
      },
      account: {
        username: business.username,
        display_name: business.display_name,
        profile_picture_url: absolute(`/pictures/avatar/${business.username}.svg`),
      },
    } satisfies InstagramStatus);
  });

  app.post("/api/instagram/connect/start", async (c) => {
    administrator(c);
    if (!known().isConfigured) return refuse(409, "Instagram isn’t set up on the server.");
    const { next_path: next } = await c.req.json<{ next_path?: string }>();
    if (!next) return refuse(400, "Where should the login page lead back to?");
    // The return path stays on the server under this key, so the login page has to carry only the
    // state.
    const state = world().random.uuid();
    known().asked.set(state, next);
    return c.json({ auth_url: absoluteFor(c)(`/instagram-login?state=${state}`) });
  });

  app.get("/instagram-login", (c) => {
    const state = c.req.query("state") ?? "";
    // Looking at the page doesn't use up the request, so it can be reloaded. Only the posted form
    // ends it.
    if (!known().asked.has(state)) {
      return c.html(page("This request is over", html`<p>Start again in the app.</p>`));
    }
    const button = "font:inherit;padding:.6em 1.6em;margin:0 1em 1em 0";
    return c.html(
      page(
        "Continue with Instagram",
        html`<p>Tavoro wants to read and answer messages and comments, to publish, and to see the figures of your account.</p>
          <form method="post">
            <input type="hidden" name="state" value="${state}">
            ${known().businesses.map(
              ({ username }) =>
                html`<button name="account" value="${username}" style="${button}">Allow for @${username}</button>`,
            )}
            <button name="account" value="" style="${button}">Refuse</button>
          </form>`,
      ),
    );
  });

  app.post("/instagram-login", async (c) => {
    const state = known();
    const { asked, businesses } = state;
    const form = await c.req.formData();
    const request = String(form.get("state"));
    // The path is read before the entry is deleted. A second submission of the same form finds
    // nothing and gets 400.
    const next = asked.get(request) ?? refuse(400, "This request is over");
    asked.delete(request);
    // The Refuse button sends an empty name, which is meant to match no business. An existing
    // connection then stays as it was, and the outcome is an error.
    const business = businesses.find(({ username }) => username === form.get("account"));
    if (business) state.connection = connectTo(business, state.connection);
    const outcome = new URLSearchParams({
      instagram: business ? "connected" : "error",
      instagram_message: business
        ? `Instagram is connected as @${business.username}.`
        : "You didn’t allow Tavoro to use an Instagram account.",
    });
    // Joins the outcome to a path with or without a query: "/a" becomes "/a?instagram=…", and
    // "/a?b=1" becomes "/a?b=1&instagram=…".
    return c.redirect(`${next}${next.includes("?") ? "&" : "?"}${outcome}`);
  });

  app.post("/api/instagram/sync", async (c) => {
    const connection = askedConnection(c, world());
    await pass(2_000);
    // Runs after the wait, so whatever sync finds is as of the end of the request. The figures
    // below are counted from the threads it returns.
    const found = sync(world(), connection);
    return c.json({
      threads_synced: found.length,
      messages_added: found.reduce((sum, { messages }) => sum + messages.length, 0),
      profiles_refreshed: found.filter(({ customer }) => customer.username).length,
    } satisfies InstagramSyncResult);
  });

  // Answers at once, while the subscription shows in the status only later. The delayed change
  // goes to the object found here, so it doesn't bring back a connection that was removed
  // meanwhile.
  app.post("/api/instagram/webhook/subscribe", (c) => {
    const connection = askedConnection(c, world());
    // Instagram confirms it a little later.
    void pass(3_000).then(() => Object.assign(connection, { isSubscribed: true, problem: "" }));
    return c.json({ ok: true });
  });

  app.delete("/api/instagram/connection", (c) => {
    askedConnection(c, world());
    // Clearing this is enough to disconnect: the status falls back to its short form, and the
    // inbox, which reads its threads through the connection, becomes empty.
    known().connection = undefined;
    return c.json({ ok: true });
  });
};
