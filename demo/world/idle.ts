/*
 * Fills the accounts up to 300 with made-up idle ones and lists them after the known accounts,
 * from which the system's own is left out. An idle account's details come from its place in the
 * list or from one random source. An idle account is dropped from the list once the world itself
 * knows its id.
 */
import { SYSTEM_USERNAME } from "@/kit/people/systemAccount";
import type { Account } from "./accounts.ts";
import { kept } from "./kept.ts";
import { createRandom } from "./random.ts";
import { signInsOf } from "./signIns.ts";
import { day } from "./time.ts";
import type { World } from "./world.ts";

const beginnings = "arrow pad tempo step jump hold neon turbo quiet lucky paper velvet".split(" ");
const endings = "fox heron_ .kim walker 77 moth _ltd otter.exe bee noodle".split(" ");

const known = ({ accounts }: World) =>
  accounts.filter(({ username }) => username !== SYSTEM_USERNAME);

/** Accounts that only the staff see: they registered, perhaps for the news, and did nothing since. */
const idleOf = kept((world) => {
  const random = createRandom("idle accounts");
  const model = world.byName("newcomer") as Account;
  return Array.from({ length: 300 - known(world).length }, (_, place): Account => {
    // Twelve beginnings times ten endings give 120 different names: place 13 is “padheron_”. From
    // place 120 on they repeat, so the username also gets the place, as in “arrowfox120”.
    const name = `${beginnings[place % 12]}${endings[Math.floor(place / 12) % 10]}`;
    const account = {
      ...model,
      id: random.uuid(),
      username: place < 120 ? name : `${name}${place}`,
      email: random.chance(0.9) ? `${name}${place}@players.example` : "",
      groups: place % 100 < 7 ? ["Community news"] : [],
      created_at: world.start - random.int(1, 900) * day,
      follows: new Set<string>(),
      blocked: [],
    };
    if (random.chance(0.8)) signInsOf(world).set(account, account.created_at);
    return account;
  });
});

/** Everybody with an account, the idle ones last. */
export const everybody = (world: World) => [
  ...known(world),
  ...idleOf(world).filter(({ id }) => !world.account(id)),
];
