/*
 * Serves a player's titles, avatars and rival as read through a linked PIUGame account, and lets
 * the player change them. A request first becomes a Visit, which checks the login and waits, and a
 * state function then turns that visit into the reply. Changes write to the account objects held
 * by the world and then answer with the whole part, built after the change. A map on each site
 * account remembers when a part was last read, so plain reads repeat the old time while refreshes
 * and changes set a new one.
 */
import type {
  PiugameAvatarState,
  PiugameRivalState,
  PiugameTitleState,
  RivalSearch,
} from "@/api/records/siteAccount";
import { type Call, caller, type Endpoints, refuse } from "../call.ts";
import type { Account } from "../world/accounts.ts";
import { pass } from "../world/pace.ts";
import { type GameId, piugameOf } from "../world/piugame.ts";
import { siteAccountsOf } from "../world/siteAccount.ts";
import { titlesFor } from "../world/siteTitles.ts";
import { serverTime } from "../world/time.ts";
import type { World } from "../world/world.ts";

type Visit = { world: World; account: Account; gameId: GameId };

const titlesOf = ({ world, account }: Visit) => titlesFor(siteAccountsOf(world).ratingOn(account));

/**
 * The title in use is found by comparing names with the account's skill_title, the same value that
 * selectTitle stores. Titles are worked out from the rating on each call, so the owned count
 * follows the rating.
 */
function titleState(visit: Visit): PiugameTitleState {
  const { skill_title } = visit.account;
  const titles = titlesOf(visit).map((title) => ({
    ...title,
    in_use: title.name === skill_title,
  }));
  return {
    titles,
    active: skill_title,
    owned_count: titles.filter(({ owned }) => owned).length,
    total: titles.length,
  };
}

function avatarState({ world, gameId }: Visit): PiugameAvatarState {
  // The game id stores its avatar as an image, so the image serves as the key for in_use. With no
  // match, active is undefined while the list is still sent.
  const avatars = siteAccountsOf(world)
    .avatarsOf(gameId)
    .map(({ image, ...avatar }) => ({
      ...avatar,
      image_url: image,
      in_use: image === gameId.avatar,
    }));
  const active = avatars.find(({ in_use }) => in_use)?.name;
  return { avatars, active, total: avatars.length };
}

/** The site's own wording. */
const registeredAt = (instant: number) => `${serverTime(instant).slice(0, 10)} (GMT+9)`;

function rivalState({ world, account }: Visit): PiugameRivalState {
  const { accountOf, playerOf, registeredBy } = siteAccountsOf(world);
  const { rivalsEnabled, rival } = accountOf(account);
  // Only the player's own rival carries a no, which deleteRival needs to match. A player without a
  // rival gets null, and one whom nobody registered gets an empty array.
  return {
    enabled: rivalsEnabled,
    rival: rival
      ? { ...playerOf(rival.account), no: rival.no, registered_at: registeredAt(rival.since) }
      : null,
    registered_me: registeredBy(account).map(({ other, since }) => ({
      ...playerOf(other),
      registered_at: registeredAt(since),
    })),
  };
}

const states = { titles: titleState, avatars: avatarState, rival: rivalState };

type Change = (visit: Visit, body: Record<string, unknown>) => void;

/**
 * Both sides are compared as text, so a no of 12 in the body matches "12" in the list. The callers
 * use the result at once, so they rely on refuse not returning.
 */
const chosen = <Item extends { no?: unknown }>(items: readonly Item[], { no }: { no?: unknown }) =>
  items.find((item) => String(item.no) === String(no)) ?? refuse(404, "PIUGame has no such entry");

const selectTitle: Change = (visit, body) => {
  const title = chosen(titlesOf(visit), body);
  if (!title.owned) refuse(409, "You haven’t earned this title yet");
  visit.account.skill_title = title.name;
};

const selectAvatar: Change = ({ world, gameId }, body) => {
  gameId.avatar = chosen(siteAccountsOf(world).avatarsOf(gameId), body).image;
};

const registerRival: Change = ({ world, account }, body) => {
  const { accountOf, othersThan, playerOf, register } = siteAccountsOf(world);
  // Pairs each account with its no, so that chosen can search by number and still hand back the
  // account that register needs. An unknown number is refused before the check on the feature
  // switch.
  const others = othersThan(account).map((other) => ({ other, no: playerOf(other).no }));
  const { other } = chosen(others, body);
  if (!accountOf(account).rivalsEnabled) refuse(409, "Switch on the rival feature first");
  register(account, other, Date.now());
};

const deleteRival: Change = ({ world, account }, body) => {
  const site = siteAccountsOf(world).accountOf(account);
  // Wrapping the single rival in an array lets chosen refuse both a missing rival and a number
  // that isn't the current one, before anything is cleared.
  chosen(site.rival ? [site.rival] : [], body);
  site.rival = undefined;
};

const enableRivals: Change = ({ world, account }, { enabled }) => {
  const site = siteAccountsOf(world).accountOf(account);
  // Only the boolean true switches the feature on. Any other value switches it off, and that also
  // drops the registered rival.
  site.rivalsEnabled = enabled === true;
  if (!site.rivalsEnabled) site.rival = undefined;
};

/** The player's account on the score site. The service signs in there for each request, which takes a while. */
export const endpoints: Endpoints = (app, world) => {
  async function visitSite(c: Call): Promise<Visit> {
    // The world is read once and kept in the visit, so the steps after the wait use the same world
    // as the login check. An unlinked player is refused without waiting.
    const current = world();
    const account = caller(c);
    const login = piugameOf(current).loginOf(account);
    if (!login) return refuse(400, "Link your PIUGame account first");
    await pass(current.random.int(1_000, 2_000));
    return { world: current, account, gameId: login.active };
  }

  function answer(c: Call, part: keyof typeof states, visit: Visit, isNew: boolean) {
    const { readAt } = siteAccountsOf(visit.world).accountOf(visit.account);
    // A first read at time T stores T, and a later plain read reports T again, while isNew skips
    // the lookup and stores the present time. Only the time is remembered: the state is built anew
    // for each reply.
    const at = (!isNew && readAt.get(part)) || Date.now();
    readAt.set(part, at);
    return c.json({ ...states[part](visit), synced_at: serverTime(at) });
  }

  for (const part of ["titles", "avatars", "rival"] as const) {
    app.get(`/api/piugame-account/${part}`, async (c) =>
      answer(c, part, await visitSite(c), c.req.query("refresh") === "1"),
    );
  }

  /** Adds a change that responds with the whole record. */
  const addChange = (path: string, part: keyof typeof states, change: Change) =>
    app.post(`/api/piugame-account/${path}`, async (c) => {
      const body = await c.req.json<Record<string, unknown>>();
      const visit = await visitSite(c);
      // The change must run before answer, which reads the state it left. If the change refuses,
      // answer isn't reached and the remembered time stays as it was.
      change(visit, body);
      return answer(c, part, visit, true);
    });

  addChange("titles/select", "titles", selectTitle);
  addChange("avatars/select", "avatars", selectAvatar);
  addChange("rival/register", "rival", registerRival);
  addChange("rival/delete", "rival", deleteRival);
  addChange("rival/enabled", "rival", enableRivals);

  app.post("/api/piugame-account/rival/search", async (c) => {
    const { game_id } = await c.req.json<{ game_id?: unknown }>();
    // "ab#12" gives the name "AB" and the code "12". Without a "#" the code is empty, and since
    // each text starts with an empty one, the name alone decides.
    const [name = "", code = ""] = String(game_id).toUpperCase().split("#");
    const { account, world: current } = await visitSite(c);
    const { othersThan, playerOf } = siteAccountsOf(current);
    const found = othersThan(account)
      .map(playerOf)
      .filter((other) => other.name.includes(name.trim()))
      .filter((other) => other.game_id_code.startsWith(code.trim()));
    return c.json({
      rows: found.map(({ name: id, ...other }) => ({ ...other, game_id: id })),
    } satisfies RivalSearch);
  });
};
