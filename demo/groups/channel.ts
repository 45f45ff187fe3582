/*
 * Links a player's video channel and reports on it. Linking takes three steps: the start stores
 * the account and the way back under a random state, the consent page shows whose channel it is
 * about, and its form settles the request and returns to the app. The state alone carries the
 * account through the consent page, which asks for no signed-in caller. Links are kept by account,
 * and status and removal look them up there.
 */
import { html } from "hono/html";
import type { YoutubeBroadcast, YoutubeConsent, YoutubeStatus } from "@/api/records/youtube";
import { caller, type Endpoints, refuse } from "../call.ts";
import { page } from "../page.ts";
import { broadcastsFor, channelsOf } from "../world/channel.ts";
import { serverTime } from "../world/time.ts";

/** The player's video channel, with a consent page in place of the provider's. */
export const endpoints: Endpoints = (app, world) => {
  app.get("/api/youtube/status", (c) => {
    const channel = channelsOf(world()).linked.get(caller(c));
    // The picture is stored as a path, so the request's own address is used to make it a full one.
    return c.json({
      configured: true,
      linked: !!channel,
      channel_title: channel?.title ?? "",
      channel_thumbnail_url: channel ? new URL(channel.picture, c.req.url).href : "",
      updated_at: channel ? serverTime(channel.at) : null,
      last_error: channel?.problem ?? "",
    } satisfies YoutubeStatus);
  });

  app.get("/api/youtube/broadcasts", (c) => {
    const broadcasts: YoutubeBroadcast[] = broadcastsFor(world(), caller(c));
    return c.json({ broadcasts });
  });

  app.post("/api/youtube/connect/start", async (c) => {
    const account = caller(c);
    const { next_path: next } = await c.req.json<{ next_path?: string }>();
    if (!next) return refuse(400, "Where should the consent page lead back to?");
    const state = world().random.uuid();
    channelsOf(world()).asked.set(state, { account, next });
    const auth_url = new URL(`/channel-consent?state=${state}`, c.req.url).href;
    return c.json({ auth_url } satisfies YoutubeConsent);
  });

  app.get("/channel-consent", (c) => {
    const state = c.req.query("state") ?? "";
    // Showing the page leaves the request in place, so it can be reloaded until an answer is sent.
    const account = channelsOf(world()).asked.get(state)?.account;
    if (!account) return c.html(page("This request is over", html`<p>Start again in the app.</p>`));
    const button = "font:inherit;padding:.6em 1.6em;margin-right:1em";
    return c.html(
      page(
        "Link your channel?",
        html`<p>Tavoro wants to see the videos and streams of <b>${account.username}</b>’s channel.</p>
          <form method="post">
            <input type="hidden" name="state" value="${state}">
            <button name="answer" value="allow" style="${button}">Allow</button>
            <button name="answer" value="deny" style="${button}">Deny</button>
          </form>`,
      ),
    );
  });

  app.post("/channel-consent", async (c) => {
    const { asked, linked } = channelsOf(world());
    const form = await c.req.formData();
    const state = String(form.get("state"));
    const { account, next } = asked.get(state) ?? refuse(400, "This request is over");
    // A state is good for one answer, whether allowed or denied. Sending the form again gets a
    // 400.
    asked.delete(state);
    // Anything but "allow" counts as a denial, a missing answer included.
    const isAllowed = form.get("answer") === "allow";
    if (isAllowed) {
      const picture = `/pictures/avatar/${encodeURIComponent(account.username)}.svg`;
      linked.set(account, { title: `${account.username} on the pads`, picture, at: Date.now() });
    }
    const outcome = new URLSearchParams({ youtube: isAllowed ? "connected" : "error" });
    if (!isAllowed) outcome.set("youtube_message", "You didn’t allow Tavoro to see your channel.");
    // The way back may have a query already: "/settings?tab=video" becomes
    // "/settings?tab=video&youtube=connected", while a plain "/settings" gets a "?".
    return c.redirect(`${next}${next.includes("?") ? "&" : "?"}${outcome}`);
  });

  app.delete("/api/youtube/connection", (c) => {
    channelsOf(world()).linked.delete(caller(c));
    return c.json({ ok: true });
  });
};
