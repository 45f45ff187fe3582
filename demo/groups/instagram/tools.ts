/*
 * Manages the saved replies and the messaging profile of the demo's Instagram. The saved-reply
 * routes ask for an administrator first, then find the reply or check the body, and only then
 * change the stored list. The profile belongs to the connected business instead, so its two routes
 * go through the connection.
 */
import type { InstagramMessagingProfileInput, SavedReplyInput } from "@/api/groups/instagram";
import type { InstagramSavedReply } from "@/api/records/instagram";
import { administrator, type Call, type Endpoints, refuse } from "../../call.ts";
import { askedConnection } from "../../instagram.ts";
import { withId } from "../../world/ids.ts";
import { createReply, instagramOf } from "../../world/instagram.ts";

const place = "/api/instagram/saved-replies";

/** Saved replies, and what customers see before they write. */
export const endpoints: Endpoints = (app, world) => {
  const known = () => instagramOf(world());

  // The administrator check precedes the lookup, so others are refused whether or not the reply
  // exists.
  function asked(c: Call) {
    administrator(c);
    return withId(known().savedReplies, c.req.param("id")) ?? refuse(404, "This reply is gone.");
  }

  async function written(c: Call) {
    const { title, content, shortcut } = await c.req.json<SavedReplyInput>();
    if (!title || !content) return refuse(400, "A saved reply has a title and a text.");
    // Picks out three fields, so that a body can't overwrite the id when a change is assigned onto
    // a stored reply.
    return { title, content, shortcut };
  }

  app.get(place, (c) => {
    administrator(c);
    const replies: InstagramSavedReply[] = known().savedReplies;
    return c.json({ replies });
  });

  app.post(place, async (c) => {
    administrator(c);
    const reply = createReply(world(), await written(c));
    known().savedReplies.push(reply);
    return c.json({ reply });
  });

  app.patch(`${place}/:id`, async (c) => {
    // The reply is found before the body is read, and changed only once the body has passed. A
    // body without a shortcut assigns undefined and so clears the old one.
    const reply = Object.assign(asked(c), await written(c));
    return c.json({ reply });
  });

  app.delete(`${place}/:id`, (c) => {
    const reply = asked(c);
    known().savedReplies = known().savedReplies.filter((each) => each !== reply);
    return c.json({ ok: true });
  });

  app.get("/api/instagram/messaging-profile", (c) =>
    c.json(askedConnection(c, world()).business.profile),
  );

  app.put("/api/instagram/messaging-profile", async (c) => {
    const { business } = askedConnection(c, world());
    const profile = await c.req.json<InstagramMessagingProfileInput>();
    // There is no return here: the code counts on refuse to throw. Four questions pass, five
    // don't.
    if (profile.ice_breakers.length > 4) refuse(400, "Instagram shows four questions at most.");
    // Replaces the whole profile, so whatever the request leaves out is gone.
    business.profile = profile;
    return c.json(profile);
  });
};
