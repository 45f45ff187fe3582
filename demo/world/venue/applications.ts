/*
 * Holds the requests to visit the venue and carries each from pending to approved or declined. The
 * list starts with seeded requests and grows at its end, and the lookup of somebody's latest
 * request relies on that order. A decision changes the request in place, passes an approval on to
 * the venue's access records and notifies whoever asked.
 */
import type { VisitApplication } from "@/api/records/venueAccess";
import type { Account } from "../accounts.ts";
import { createIds } from "../ids.ts";
import { kept } from "../kept.ts";
import { notify } from "../notify.ts";
import { hour } from "../time.ts";
import type { World } from "../world.ts";
import { accessOf } from "./access.ts";

type Answers = Pick<VisitApplication, "experience" | "preferred_date" | "message">;

export type Application = Answers & {
  id: number;
  by: Account;
  status: "pending" | "approved" | "declined";
  note?: string;
  at: number;
  decidedBy?: string;
  decidedAt?: number;
};

/** Let in long ago, by those who ran the place then. */
const regulars = "mossy okonkwo lemonade cobalt parkj twelve zed.zed".split(" ");

/**
 * An entry without a decision is still pending. The entries have to stand oldest first, because
 * the list is built in this order and isn't sorted afterwards.
 */
const seeded: readonly (readonly [
  name: string,
  hoursAgo: number,
  answers: Answers,
  decision?: Pick<Application, "status" | "note">,
])[] = [
  ...regulars.map(
    (name, index) =>
      [
        name,
        5_000 - index * 500,
        { experience: `S${8 + index}` },
        { status: "approved", note: index % 3 ? undefined : "See you on Thursday!" },
      ] as const,
  ),
  [
    "walnut",
    900,
    { experience: "S9", preferred_date: "Tonight, with my whole course", message: "" },
    { status: "declined", note: "Thirty people don't fit in. Bring two friends!" },
  ],
  ["anders", 400, { message: "Do you sell cabinets?" }, { status: "declined" }],
  [
    "faye.d",
    51,
    {
      experience: "D18 on Phoenix, ten years of dancing before that",
      preferred_date: "Any weekday evening",
      message:
        "juniper_w told me about you. I'd come with my sister, who has never played and would love to see how it is done.",
    },
  ],
  ["tobias", 20, {}],
  ["night.bus", 3, { experience: "Total beginner", preferred_date: "Saturday afternoon" }],
];

/** Who would like to visit the venue, the oldest first. */
export const applicationsOf = kept((world: World) => {
  const nextId = createIds("visit application");
  // The decision is spread after the pending status so that it can replace it. Decisions fall 19
  // hours after the request: one made 900 hours before the start was decided 881 hours before it.
  // Only requests older than 4,500 hours lack a name for who decided, which here is the first
  // regular alone, at 5,000.
  const all = seeded.map(
    ([name, hoursAgo, answers, decision]): Application => ({
      ...answers,
      id: nextId(),
      by: world.byName(name) as Account,
      status: "pending",
      ...decision,
      at: world.start - hoursAgo * hour,
      decidedBy: decision && (hoursAgo > 4_500 ? undefined : "bellhop"),
      decidedAt: decision && world.start - (hoursAgo - 19) * hour,
    }),
  );
  return {
    all,
    /** Whoever was approved, and then taken off the list, can apply again. */
    latestOf(account: Account) {
      // Searching from the end finds the newest request. Accounts are compared by identity, so a
      // copy of an account would match nothing.
      const latest = all.findLast(({ by }) => by === account);
      // Only an approval can be over. A declined or pending request is still returned, whatever
      // the access records say.
      const isOver = latest?.status === "approved" && !accessOf(world).of(account).isApproved;
      return isOver ? undefined : latest;
    },
    apply(by: Account, answers: Answers) {
      const application: Application = {
        ...answers,
        id: nextId(),
        by,
        status: "pending",
        at: Date.now(),
      };
      // It has to go last, since the latest request is looked up from the end.
      all.push(application);
      return application;
    },
    // Without a note, an earlier one is cleared. Declining leaves the access records alone, so it
    // doesn't withdraw an approval that somebody already has.
    decide(application: Application, approve: boolean, note?: string, decidedBy?: string) {
      const { by } = application;
      Object.assign(application, { decidedBy, decidedAt: Date.now() });
      application.status = approve ? "approved" : "declined";
      application.note = note;
      // This is what lets the person buy and check in; the status of the application alone
      // doesn't.
      if (approve) accessOf(world).approve(by, decidedBy, note);
      notify(world, by, {
        title: approve ? "You can visit the dojo" : "Your visit to the dojo",
        message: approve
          ? "Your application is approved. Come on down!"
          : "Your application wasn't approved this time.",
        link: "/dojo/visit",
      });
    },
  };
});
