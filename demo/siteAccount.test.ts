/*
 * Tests what a player can set on their linked account of the score site: the title, the rival and
 * the avatar. Each choice is sent to the account's own endpoints and then looked up elsewhere,
 * such as in the profile or from the other player's side. The tests share one service without a
 * reset, so what one sets is still there for the next.
 */
import type { User } from "@/api/records/account";
import type { GoalRecommendationSet } from "@/api/records/goalPicks";
import type {
  PiugameAvatarState,
  PiugameRivalState,
  PiugameTitleState,
  RivalSearch,
} from "@/api/records/siteAccount";
import type { PlayerTitles } from "@/api/records/titles";
import { createAsk } from "./ask";
import { createService } from "./service";
import { pace } from "./world/pace";

const service = createService();
const ask = createAsk(service);
pace.factor = 0;

const read = async <T>(path: string, username = "mina") =>
  (await ask<T>(`/api/piugame-account/${path}`, username)).answer;
/**
 * Gives back the status too, which the tests of refusals need; the reading helper above returns
 * the answer alone.
 */
const send = <T>(path: string, body: object, username = "mina") =>
  ask<T>(`/api/piugame-account/${path}`, username, "POST", body);

test("an earned title is worn everywhere; others and unlinked players are refused", async () => {
  expect((await ask("/api/piugame-account/titles", "newcomer")).status).toBe(400);
  // The titles are split off, so that the rest of the state can be kept and compared after the
  // change.
  const { titles = [], ...state } = await read<PiugameTitleState>("titles");
  expect(titles).toHaveLength(118);
  expect(new Set(titles.map(({ family }) => family)).size).toBe(7);
  expect(state).toMatchObject({ active: "Expert LV.4", owned_count: 45, total: 118 });
  const locked = titles.find(({ owned }) => !owned);
  expect((await send("titles/select", { no: locked?.no })).status).toBe(409);

  // A title that is owned but not worn, so that the change can be seen.
  const wanted = titles.find(({ owned, in_use }) => owned && !in_use);
  const { answer } = await send<PiugameTitleState>("titles/select", { no: String(wanted?.no) });
  expect(answer.active).toBe(wanted?.name);
  expect(answer.owned_count).toBe(45);
  // Without its punctuation a time such as 2026-07-24 10:05:00 is the number 20260724100500, so
  // the later time is the larger number. A missing time gives NaN and fails.
  expect(Number(answer.synced_at?.replace(/\D/g, ""))).toBeGreaterThan(
    Number(state.synced_at?.replace(/\D/g, "")),
  );
  // The account may come inside "user" or as the answer itself; both are accepted.
  const { answer: me } = await ask<{ user?: User } & User>("/api/auth/me", "mina");
  expect((me.user ?? me).skill_title).toBe(wanted?.name);
});

test("the score site, the profile and the picks know one ladder of titles", async () => {
  const id = service.world.byName("theo.pads")?.id;
  const { titles = [] } = await read<PiugameTitleState>("titles", "theo.pads");
  // Titles are listed from low to high, so the last one owned in the family is the current one,
  // which the profile and the picks have to name as well.
  const earned = titles.filter(({ family, owned }) => family === "PHOENIX" && owned).at(-1)?.name;
  const profile = await ask<PlayerTitles>(`/api/piugame/titles/${id}`, "mina");
  expect(profile.answer.total?.current?.name).toBe(earned);
  const picks = await ask<GoalRecommendationSet>(
    "/api/songs/recommendations/goals?goal=title",
    "theo.pads",
  );
  expect(picks.answer.summary?.current_title?.name).toBe(earned);
});

test("a rival is found, sees who chose them, and goes when the feature is switched off", async () => {
  const before = await read<PiugameRivalState>("rival");
  expect(before.registered_me).toHaveLength(2);
  const { rows = [] } = (await send<RivalSearch>("rival/search", { game_id: "theo" })).answer;
  expect(rows).toHaveLength(1);
  // The row goes back just as the search returned it.
  await send("rival/register", rows[0] ?? {});
  expect((await read<PiugameRivalState>("rival")).rival?.name).toBe(rows[0]?.game_id);
  // Read as the other player: mina's choice must appear in the list of those who registered them.
  const theirs = await read<PiugameRivalState>("rival", "theo.pads");
  expect(theirs.registered_me?.map(({ name }) => name)).toContain("MINA");

  await send("rival/enabled", { enabled: false });
  expect((await send("rival/register", rows[0] ?? {})).status).toBe(409);
  const { answer } = await send<PiugameRivalState>("rival/enabled", { enabled: true });
  // Switching the feature on again doesn't bring the former rival back.
  expect(answer).toMatchObject({ enabled: true, rival: null });
});

test("a chosen avatar also shows beside the game id", async () => {
  const { avatars = [] } = await read<PiugameAvatarState>("avatars");
  expect(avatars).toHaveLength(64);
  await send("avatars/select", { no: avatars[9]?.no });
  const ids = await ask<{ game_ids: { avatar_url: string }[] }>("/api/piugame/game-ids", "mina");
  // The address may have more around the image's own path, so it only has to contain it.
  expect(ids.answer.game_ids[0]?.avatar_url).toContain(avatars[9]?.image_url);
});
