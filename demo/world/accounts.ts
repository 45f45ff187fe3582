/*
 * Builds the accounts of the demo world: a few with fixed facts, then one for each name in a list,
 * whose facts are drawn at random. Once all of them exist, later steps change the same objects in
 * place, giving follows, titles that fit the skill, groups, rights and a block. Their order
 * matters, since some steps replace what an earlier one set and others add to it. The helpers at
 * the end cut an account down to what others may see and find whom a viewer must not meet.
 */
import type { User } from "@/api/records/account";
import { SYSTEM_USERNAME } from "@/kit/people/systemAccount";
import type { Random } from "./random.ts";
import { approved } from "./venue/approved.ts";

/** Without the rating, which is computed from plays. */
export type Account = Omit<User, "pumbility"> & {
  password: string;
  /**
   * In milliseconds, like the time of a block.
   */
  created_at: number;
  /** Accounts that this one has blocked. */
  blocked: { id: string; at: number }[];
  /**
   * Ids, not usernames. They can only be filled in once all accounts have theirs.
   */
  follows: Set<string>;
};

/** Accounts for trying out the app. All passwords are "tavoro". */
export const signIns = { player: "mina", newcomer: "newcomer", administrator: "admin" };

/**
 * Split at single spaces, so each line but the last must end with one. Names that createAccounts
 * looks up later, such as "otterly" or "bellhop", have to stay here.
 */
const names =
  "theo.pads kwon_ji luna-steps dax Saffron brickfoot otterly nine_lives marisol Haru.exe pixelgran " +
  "tobias yuna.k quietstorm Ravi_P bellhop santi mossy juniper_w okonkwo lemonade Siti.R zed.zed " +
  "holly_golightfoot anders cobalt mirae stompbox parkj faye.d walnut Indra_S night.bus twelve";

/** Titles that players wear, with the skill from which on their scores earn them. */
const titles = new Map([
  ["Advanced LV.7", 17],
  ["Expert LV.2", 19],
  ["Intermediate LV.9", 0],
  ["Advanced LV.3", 14],
  ["Beginner", 0],
  ["", 0],
]);
/** The title that somebody wears or, if it takes more than they have, the hardest that they could wear. */
function earnedTitle({ skill_title, skill_level }: Account) {
  const skill = Number(skill_level);
  // A title that the map lacks, such as "Expert LV.4", needs no skill and is kept.
  if ((titles.get(skill_title ?? "") ?? 0) <= skill) return skill_title;
  const earned = [...titles].filter(([, least]) => least <= skill);
  // With skill 15, "Expert LV.2" (19) is too hard and "Advanced LV.3" (14) is the best left. Below
  // 14 only titles from 0 remain; the sort leaves equals in the map's order, so "Intermediate
  // LV.9" wins.
  return earned.sort(([, a], [, b]) => b - a)[0]?.[0];
}

const countries = ["GB", "KR", "ES", "ID", "US", "FR", "JP", "BR"];

export function createAccounts(random: Random, now: number) {
  // The facts come last and replace what was drawn. The draws are made all the same, so fixing one
  // more fact doesn't change how many an account takes.
  const account = (username: string, facts: Partial<Account> = {}): Account => ({
    id: random.uuid(),
    username,
    email: `${username.toLowerCase()}@players.example`,
    avatar: random.chance(0.7) ? `/pictures/avatar/${encodeURIComponent(username)}.svg` : null,
    description: "",
    gender: random.pick(["male", "female", null]),
    nationality: random.pick(countries),
    skill_title: random.pick([...titles.keys()]),
    skill_level: random.int(8, 24),
    height_cm: random.int(150, 196),
    is_admin: false,
    feature_access: {},
    groups: random.chance(0.4) ? ["Corvane"] : [],
    guidelines_accepted: true,
    password: "tavoro",
    created_at: now - random.int(30, 900) * 86_400_000,
    blocked: [],
    follows: new Set(),
    ...facts,
  });

  const accounts = [
    account("mina", {
      avatar: "/pictures/avatar/mina.svg",
      description: "Doubles on weekdays, singles when it rains.",
      nationality: "KR",
      gender: "female",
      skill_title: "Expert LV.4",
      skill_level: 22,
      height_cm: 168,
      profile_hero: "habitat-neon-alley.png",
      date_of_birth: "1998-05-14",
      show_age: true,
      location_country: "South Korea",
      location_country_code: "KR",
      location_city: "Busan",
      groups: [{ name: "Corvane" }],
    }),
    // Newly registered accounts are like this one.
    account("newcomer", {
      avatar: null,
      email: "",
      gender: null,
      nationality: null,
      height_cm: null,
      skill_title: "",
      skill_level: 1,
      groups: [],
      created_at: now - 3_600_000,
    }),
    account("admin", {
      avatar: "/pictures/avatar/admin.svg",
      is_admin: true,
      skill_title: "Staff",
    }),
    account("frontdesk", {
      is_admin: 1 as const,
      feature_access: { dojo_admin: 1, optimise: 1 },
      avatar: "/revaru-assets/sprites/hero-front-desk.png",
      date_of_birth: "1991-11-02",
      show_age: false,
    }),
    account("juno", { guidelines_accepted: false, groups: [] }),
    account("grumble", { description: "Everybody else is wrong.", groups: [] }),
    account(SYSTEM_USERNAME, { avatar: "system", skill_title: "", groups: [] }),
    ...names.split(" ").map((name) => account(name)),
  ];

  // The system account and the newcomer neither follow nor are followed, and join no group below.
  const people = accounts.filter(
    ({ username }) => ![SYSTEM_USERNAME, "newcomer"].includes(username),
  );
  for (const each of people) {
    // Nobody follows themselves, and nobody follows "grumble", who may still follow others.
    const others = people.filter((other) => other !== each && other.username !== "grumble");
    const count = each.username === "mina" ? 18 : random.int(2, 12);
    each.follows = new Set(random.sample(others, count).map(({ id }) => id));
    each.skill_title = earnedTitle(each);
  }
  // The cast hides a missing account: a misspelt name fails at the first property that is read or
  // set on it.
  const byName = (name: string) => accounts.find(({ username }) => username === name) as Account;
  // Has to come before "Community news" is added to everybody's groups, which is then the only one
  // left here.
  byName("otterly").groups = [];
  for (const name of approved.split(" ")) byName(name).feature_access = { checkin: 1 };
  byName("lemonade").groups = ["Zudi Dozudez"];
  for (const each of people) each.groups = [...(each.groups ?? []), "Community news"];
  for (const name of "mina santi faye.d walnut".split(" ")) {
    byName(name).groups = [...(byName(name).groups ?? []), "Open day crew"];
  }
  // Runs the venue and nothing else.
  byName("bellhop").feature_access = { dojo_admin: 1 };
  byName("mina").blocked = [{ id: byName("grumble").id, at: now - 9 * 86_400_000 }];
  // The draw above may have picked her. Somebody who is blocked must not go on following.
  byName("grumble").follows.delete(byName("mina").id);
  return accounts;
}

/** Who did, wrote or played something, in its record. */
export const bylineOf = ({ id, username, avatar }: Account) => ({ user_id: id, username, avatar });

/** The public part of an account. */
export const asPerson = ({ id, username, avatar, skill_title }: Account) => ({
  id,
  username,
  avatar,
  skill_title,
});

/** Everyone the viewer has blocked or been blocked by. */
export function hiddenFrom(viewer: Account | undefined, accounts: readonly Account[]) {
  if (!viewer) return [];
  const blocked = viewer.blocked.map(({ id }) => id);
  const blockedBy = accounts.filter((other) => other.blocked.some(({ id }) => id === viewer.id));
  // Two people who blocked each other would be listed twice without the set.
  return [...new Set([...blocked, ...blockedBy.map(({ id }) => id)])];
}
