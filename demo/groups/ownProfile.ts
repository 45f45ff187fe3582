/*
 * Lets the caller change their own account through one PUT route. The body is cut down to a fixed
 * list of fields, the e-mail address, birth date and avatar are checked or rewritten, and only
 * then is the account updated in place and sent back.
 */
import type { User } from "@/api/records/account";
import { caller, type Endpoints, refuse } from "../call.ts";
import { keepFile } from "../world/files.ts";
import { asUser } from "../world/users.ts";

/**
 * Anything else in the body is dropped without an error, so a field becomes changeable by being
 * listed here.
 */
const editable = [
  "avatar",
  "profile_hero",
  "email",
  "description",
  "gender",
  "nationality",
  "date_of_birth",
  "show_age",
  "age",
  "height_cm",
  "weight_kg",
  "location_country",
  "location_country_code",
  "location_city",
] as const;

/**
 * Counts decoded bytes; the base64 text that carries them is about a third longer.
 */
const maxPhoto = 8_000_000;

/** The picture in a data URL. */
function photoIn(url: string) {
  // Without a match the defaults leave data empty, which ends in the refusal for zero bytes below.
  const [, type = "", data = ""] = /^data:(image\/[\w.+-]+);base64,(.+)$/.exec(url) ?? [];
  const bytes = Buffer.from(data, "base64");
  if (!bytes.length) return refuse(400, "That is not a picture");
  if (bytes.length > maxPhoto) return refuse(400, "That picture is too large. 8 MB is the most.");
  return new Blob([bytes], { type });
}

/** What players change about themselves. */
export const endpoints: Endpoints = (app, world) => {
  app.put("/api/auth/me", async (c) => {
    const account = caller(c);
    const sent = await c.req.json<Partial<User>>();
    // Testing with "in" keeps a field that was sent as null or empty, so it can be cleared, while
    // an absent one stays as it is.
    const changes: Partial<User> = Object.fromEntries(
      editable.filter((field) => field in sent).map((field) => [field, sent[field]]),
    );
    const { email, avatar, date_of_birth } = changes;
    if (email) {
      if (!/^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(email)) {
        return refuse(400, "That is not an e-mail address");
      }
      // Leaving out the caller's own account lets the form send an unchanged address again.
      const isTaken = world().accounts.some((other) => other !== account && other.email === email);
      if (isTaken) return refuse(409, "Another account has that e-mail address");
    }
    // A bare day, or the app would refuse it at the next save.
    if (date_of_birth) changes.date_of_birth = date_of_birth.slice(0, 10);
    if (avatar?.startsWith("data:")) changes.avatar = keepFile(world(), photoIn(avatar));
    // Comes after the checks, so a refused request changes nothing on the account.
    Object.assign(account, changes);
    return c.json(asUser(account, world()));
  });
};
