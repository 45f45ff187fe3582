/*
 * Lays the administrators' work over the venue's conversations as it stood at the start: who wrote
 * the answers, who owns a thread, and its state, priority, tags and notes. startDesks changes the
 * given threads in place and returns nothing. It signs a thread's answers first, then adds either
 * the facts written down for that username or, if nothing is unread, random ones.
 */
import type { Account } from "../accounts.ts";
import { createRandom } from "../random.ts";
import { day, hour, minute } from "../time.ts";
import type { World } from "../world.ts";
import { nextIdOf } from "./ids.ts";
import type { Desk, Note, Thread } from "./threads.ts";

export const createNote = (world: World, facts: Omit<Note, "id">): Note => ({
  id: nextIdOf(world)(),
  ...facts,
});

/** What the administrators had done until the start. */
export function startDesks(world: World, threads: readonly Thread[]) {
  const { byName, start } = world;
  // The cast hides a missing account, so each name used here must be one that the world has.
  const named = (name: string) => byName(name) as Account;
  const [admin, frontdesk, former] = [named("admin"), named("frontdesk"), named("okonkwo")];
  const random = createRandom("Instagram desks");
  const linked = (name: string, ago: number) => ({ member: named(name), at: start - ago });

  const special: Record<string, Partial<Desk> & { notes?: Note[] }> = {
    "mina.on.pads": {
      owner: admin,
      priority: "high",
      linked: linked("mina", 40 * day),
      tags: ["open day", "booking"],
      notes: [
        createNote(world, {
          content: "Comes with two friends on Saturday. The brother wants the window cabinet.",
          at: start - 50 * minute,
          by: frontdesk,
        }),
        createNote(world, { content: "Prefers to be called Mina.", at: start - 30 * day }),
      ],
    },
    mum_of_two_dancers: { priority: "urgent", tags: ["family"] },
    "saffron.steps": {
      owner: frontdesk,
      linked: linked("Saffron", 200 * day),
      tags: "regular,league,vip,thursday,own shoes,birthday in May,friend of the house,speaks Korean".split(
        ",",
      ),
    },
    "faded.photo": { state: "pending", owner: former },
    "shy.shuffler": { priority: "low" },
    "last.minute.lena": { owner: admin, priority: "high" },
    "weekend.wanda": { owner: admin, state: "pending" },
    "silent.silas": { snoozedUntil: start + 18 * hour, owner: frontdesk },
    pixel_pam: { snoozedUntil: start + 3 * minute },
    "odette.moves": { snoozedUntil: start - hour, tags: ["call back"] },
  };
  const staff = [admin, frontdesk, former];
  // The signer goes by the thread's place, so threads 0 and 3 are both the admin's. The customer's
  // messages are counted too: numbers 6, 13 and 20 stay unsigned even if they are the venue's.
  for (const [place, thread] of threads.entries()) {
    for (const [number, message] of thread.messages.entries()) {
      // Some answers were written on Instagram itself.
      if (message.isOurs && number % 7 !== 6) message.by = staff[place % staff.length];
    }
    const facts = special[thread.customer.username ?? ""];
    if (facts) {
      // Only the fields named in the entry are replaced; the others stay as the thread brought
      // them.
      Object.assign(thread, facts);
    } else if (!thread.unread) {
      // Just these threads draw random numbers, so one more entry above shifts the picks of the
      // threads after it. An unread thread without an entry is left as it came.
      thread.state = random.pick(["open", "pending", "resolved", "resolved"]);
      thread.owner = random.pick([admin, frontdesk, undefined]);
      thread.priority = random.pick(["low", "normal", "normal", "normal", "high"]);
      thread.tags = random.sample(
        ["party", "prices", "lost and found", "league"],
        random.int(0, 2),
      );
    }
  }
}
