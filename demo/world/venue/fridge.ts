/*
 * Keeps a tab of drinks for each account and turns it into payments. A drink is added as an unpaid
 * line; settling opens one payment and ties the present lines to it; reconciling, once that
 * payment has succeeded, removes those lines and notes the sum as settled. The payment object on
 * the lines is the only link between the steps, so lines must keep it until then.
 */
import type { FridgeItem } from "@/api/records/fridge";
import type { Account } from "../accounts.ts";
import { createIds } from "../ids.ts";
import { kept } from "../kept.ts";
import type { World } from "../world.ts";
import { type Payment, paymentsOf } from "./payments.ts";

export type Line = {
  id: number;
  drink: FridgeItem;
  quantity: number;
  at: number;
  payment?: Payment;
};
/**
 * What is settled keeps its own sum, latest first; open lines take their price from the drink.
 */
type Tab = { lines: Line[]; settled: { id: number; pence: number; at: number }[] };

const minimumPence = 1_000;

/**
 * The order matters: the drinks taken below are given by their position here.
 */
const sorts: readonly (readonly [name: string, pence: number, emoji: string, picture?: string])[] =
  [
    ["Yuzu soda", 250, "🍋", "can-yuzu"],
    ["Melon cream", 300, "🍈", "can-melon"],
    ["Corvane Volt", 350, "⚡", "can-volt"],
    ["Green tea", 200, "🍵", "bottle-tea"],
    ["Still water", 100, "💧", "bottle-water"],
    ["Strawberry milk from the farm shop", 300, "🍓"],
    ["Mystery ice", 150, ""],
  ];

/** What was taken before the world began: the drink, how many, and how many hours ago. */
const taken: Record<
  string,
  readonly (readonly [drink: number, quantity: number, hours: number])[]
> = {
  mina: [
    [2, 1, 50],
    [3, 2, 26],
    [4, 2, 1.4],
  ],
  kwon_ji: [[5, 1, 3]],
  holly_golightfoot: [
    [5, 3, 20],
    [1, 1, 6],
  ],
  frontdesk: [
    [2, 4, 70],
    [0, 3, 30],
    [6, 1, 4],
  ],
  admin: [
    [2, 4, 90],
    [1, 3, 5],
  ],
};

/**
 * Counts lines with a begun payment too. For mina's seeded tab: 350 + 2 × 200 + 2 × 100 = 950
 * pence.
 */
const total = (lines: readonly Line[]) =>
  lines.reduce((pence, { drink, quantity }) => pence + drink.price_pence * quantity, 0);

export const drinksIn = (lines: readonly Line[]) =>
  lines.reduce((count, { quantity }) => count + quantity, 0);

/** The drinks at the venue, and who has yet to pay for one. */
export const fridgeOf = kept((world: World) => {
  const nextId = createIds("fridge");
  const drinks: FridgeItem[] = sorts.map(([name, price_pence, emoji, picture]) => ({
    id: nextId(),
    name,
    emoji,
    image: picture && `/pictures/drink/${picture}.svg`,
    price_pence,
  }));
  const tabs = new Map<Account, Tab>();
  // Even a mere look creates the tab, so an account in the map may have no lines. The tab returned
  // is the live one.
  const of = (member: Account) => {
    const tab = tabs.get(member) ?? { lines: [], settled: [] };
    tabs.set(member, tab);
    return tab;
  };
  const add = (member: Account, drink: FridgeItem, quantity: number, at = Date.now()) =>
    of(member).lines.push({ id: nextId(), drink, quantity, at });

  /** The payment that somebody has begun, until the fridge has seen its money. */
  const openPayment = (member: Account) => of(member).lines.find(({ payment }) => payment)?.payment;

  /** One payment for all that is on the tab. Whoever has begun one gets it again. */
  function settle(member: Account) {
    const begun = openPayment(member);
    // The earlier payment keeps its sum, so drinks added since are not in it and wait for the
    // next.
    if (begun) return begun;
    const { lines } = of(member);
    const payment = paymentsOf(world).open({
      payer: member,
      title: "Dojo fridge",
      pence: total(lines),
      paidPath: "/dojo/fridge?payment=success",
      leftPath: "/dojo/fridge",
      // Being paid changes nothing by itself; reconcile has to be called for the tab to clear.
      onPaid: () => {},
    });
    for (const line of lines) line.payment = payment;
    return payment;
  }

  /** Looks whether the money is there, and tells how many payments it has found. */
  function reconcile(member: Account) {
    const payment = openPayment(member);
    if (payment?.status !== "succeeded") return 0;
    const tab = of(member);
    // Drinks taken after settling carry no payment and stay. With the paid lines gone, a second
    // call finds nothing and returns 0.
    tab.lines = tab.lines.filter((line) => line.payment !== payment);
    tab.settled.unshift({ id: payment.id, pence: payment.pence, at: payment.updated });
    return 1;
  }

  for (const [name, lines] of Object.entries(taken)) {
    const member = world.byName(name) as Account;
    for (const [drink, quantity, hours] of lines) {
      add(member, drinks[drink] as FridgeItem, quantity, world.start - hours * 3_600_000);
    }
  }
  // Nearest first for each name, to match the order that reconcile keeps.
  for (const [name, days, pence] of [
    ["mina", 12, 1_450],
    ["mina", 41, 2_200],
    ["theo.pads", 3, 1_800],
    ["holly_golightfoot", 27, 1_050],
  ] as const) {
    const at = world.start - days * 86_400_000;
    of(world.byName(name) as Account).settled.push({ id: nextId(), pence, at });
  }
  const staff = world.byName("frontdesk") as Account;
  // Must come before the next drink: the payment covers 4 × 350 + 3 × 250 + 150 = 2,300 pence, and
  // the tea stays outside it.
  settle(staff);
  add(staff, drinks[3] as FridgeItem, 1, world.start - 1_800_000);

  return { drinks, minimumPence, tabs, of, add, total, openPayment, settle, reconcile };
});
