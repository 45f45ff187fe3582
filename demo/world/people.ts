import { createAccounts } from "./accounts.ts";
import { chooseGuests, choosePlayers } from "./habits.ts";
import { createRandom } from "./random.ts";

/** Everybody who is there at the start. */
export function createPeople(start: number) {
  const random = createRandom(20_260_719);
  const accounts = createAccounts(random, start);
  // Chosen now, since people may register and follow others before the rest is created.
  const regulars = accounts.filter(({ follows }) => follows.size);
  const players = choosePlayers(accounts);
  const guests = chooseGuests(regulars, players);
  // Their few scores earn no more.
  for (const guest of guests) guest.skill_title &&= "Intermediate LV.1";
  return { random, accounts, regulars, players, guests };
}
