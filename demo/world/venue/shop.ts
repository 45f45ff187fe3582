/*
 * Keeps one world's card shop in memory: a catalogue, postage bands and orders, seeded with sample
 * purchases dated back from the world's start. A basket goes through `quote`, which trims it to
 * what is in stock and prices it; `place` stores that result as a pending order and opens a
 * payment for it. When the payment settles, its callback marks the order paid and lowers the
 * stock. Reading orders through `allOrders` or `ordersOf` first cancels pending ones that have
 * waited too long. The returned arrays are the live ones, so a change to a product or band shows
 * in the next quote.
 */
import type { BasketItem, Fulfilment, ShopCheckoutRequest } from "@/api/groups/shop";
import type { ShopCountry, ShopOrder, ShopProduct, ShopQuote } from "@/api/records/shop";
import type { Account } from "../accounts.ts";
import { createIds } from "../ids.ts";
import { kept } from "../kept.ts";
import { day, hour, minute, serverTime } from "../time.ts";
import { type Payment, paymentsOf } from "./payments.ts";

/** A card as the administrators keep it. */
export type Product = ShopProduct & {
  slug: string;
  series: string;
  description: string;
  image: string;
  /** Withdrawn cards stay in the orders that name them. */
  active: boolean;
  /**
   * Lower numbers come first in `active`. Seeded cards take their place in the list, from 0 to 12.
   */
  sort_order: number;
};

/** A band of postage: what a parcel to a country costs, up to so many cards. */
type Postage = {
  /** One without an id can't be changed. */
  id?: number;
  country: string;
  /**
   * Inclusive: a band of 3 still takes the third card, and the fourth needs the next band.
   */
  max_items: number;
  label: string;
  price_pence: number;
};

/** Without an address, if the cards are collected. */
type Purchase = Pick<ShopCheckoutRequest, "items" | "fulfilment"> & Partial<ShopCheckoutRequest>;

/**
 * `created` is in milliseconds, and `asOrder` swaps it for `created_at` while dropping the buyer
 * and the payment. Seeded orders have no payment, so code that reads it must allow for that.
 */
export type Order = Omit<ShopOrder, "created_at" | "items"> &
  Partial<Omit<ShopCheckoutRequest, "items" | "fulfilment">> & {
    id: number;
    buyer: Account;
    created: number;
    /**
     * Name and price are copied when the order is made, so later edits to the card leave old
     * orders and their totals alone. `product_id` serves to find the stock.
     */
    items: { product_id: number; name: string; qty: number; unit_pence: number }[];
    payment?: Payment;
  };

/**
 * Shorthand for a seeded product. Whatever stands in `more` is spread last and so beats the
 * defaults, as with `active: false`.
 */
type Card = [
  slug: string,
  name: string,
  series: string,
  pence: number,
  stock: number,
  text?: string,
  more?: Partial<Product>,
];

/**
 * The sample orders below find their cards by slug, so a renamed or removed slug makes `lineOf`
 * fail while the shop is being built.
 */
const cards: Card[] = [
  [
    "prism",
    "Prism Heart",
    "Season One",
    2_400,
    2,
    "Cut like a gem and printed on rainbow foil. Tilt it under the cabinet’s lights, and it answers.",
    { is_holographic: true },
  ],
  [
    "panels",
    "First Step",
    "Season One",
    650,
    20,
    "Five panels, freshly lit. Everybody’s first card, and the one that nobody gives away.",
  ],
  ["ember", "Ember Wing", "Season One", 900, 3, "Forty feathers of fire. For those who finish."],
  [
    "sunrise",
    "Corvane Sunrise",
    "The Dojo",
    850,
    20,
    "The view after the longest session of the year: Corvane Street at a quarter to five.",
  ],
  ["koi", "Koi Stream", "Season One", 900, 1, "Two koi that never stop turning. Nor should you."],
  [
    "bus",
    "Last Bus Home",
    "The Dojo",
    700,
    0,
    "One more song, and you have missed it. Printed once, for the people on the top deck.",
  ],
  ["moon", "Moon Rabbit", "Revaru", 950, 20, "It jumps on every off-beat, and lands on none."],
  ["storm", "Storm Front", "Season Two", 900, 12],
  [
    "founder",
    "Founder’s Rosette",
    "Number 1 of 10",
    120_000,
    1,
    "Engraved in gold on black, numbered by hand, and good for a lifetime of stories. Ten were made.",
  ],
  ["pixel", "Bonus Life", "", 600, 20, "One heart left. It was always enough."],
  [
    "wave",
    "The Long Stream, or: How I Learned to Stop Worrying and Love the Sixteenths",
    "Season Two",
    850,
    8,
    "Twelve lines, one breath.",
  ],
  ["blank", "Your Own", "Workshop", 500, 20, "A white card. Bring a pen.", { image: "" }],
  [
    "comet",
    "Night Comet",
    "Season Three",
    1_100,
    40,
    "Out in spring.",
    { active: false, image: "" },
  ],
];

/** The shop of player cards: what it sells, what posting costs, and who has ordered what. */
export const shopOf = kept((world) => {
  const nextProduct = createIds("card");
  const nextPostage = createIds("postage");
  const nextOrder = createIds("order");

  const products = cards.map(
    ([slug, name, series, price_pence, stock, description = "", more], at): Product => ({
      id: nextProduct(),
      slug,
      name,
      series,
      description,
      price_pence,
      stock,
      is_holographic: false,
      image: `/pictures/card/${slug}.svg`,
      active: true,
      sort_order: at,
      ...more,
    }),
  );

  /** Where the shop posts to; the others wait to be switched on. */
  const countries: (ShopCountry & { active: boolean })[] = [
    {
      code: "GB",
      label: "Great Britain",
      postcode_label: "Postcode",
      postcode_example: "N1 1AA",
      active: true,
    },
    {
      code: "IE",
      label: "Ireland",
      postcode_label: "Eircode",
      postcode_example: "D01 AB12",
      active: false,
    },
  ];
  const band = (max_items: number, label: string, price_pence: number): Postage => ({
    id: nextPostage(),
    country: "GB",
    max_items,
    label,
    price_pence,
  });
  // Within a country the bands must run from small to large: `quote` takes the first that fits and
  // treats the last as the largest.
  const postage: Postage[] = [
    band(3, "Tracked letter", 320),
    band(10, "Tracked parcel", 495),
    { ...band(3, "International letter", 890), country: "IE" },
    { ...band(10, "International parcel", 1_450), country: "IE", id: undefined },
  ];

  // Takes the card's seeded price and ignores its stock, which is how the sold-out "bus" can still
  // appear in an old order.
  const lineOf = (slug: string, qty: number) => {
    const product = products.find((each) => each.slug === slug) as Product;
    return { product_id: product.id, name: product.name, qty, unit_pence: product.price_pence };
  };
  // Only builds the order. The reference counts the orders already stored, so the caller has to
  // push this one before building the next: the nine samples get CARD-1000 to CARD-1008, and the
  // first one placed gets CARD-1009.
  const order = (given: Omit<Order, "id" | "reference">): Order => {
    const id = nextOrder();
    return { id, reference: `CARD-${1_000 + orders.length}`, ...given };
  };

  const orders: Order[] = [];
  const sum = (items: Order["items"]) =>
    items.reduce((pence, { qty, unit_pence }) => pence + qty * unit_pence, 0);
  const [first] = world.players as [Account];
  // Adds a sample order that is `ago` milliseconds older than the world's start. `more` is spread
  // last and can replace the buyer, the address or the computed total.
  const past = (
    ago: number,
    status: string,
    lines: [slug: string, qty: number][],
    more: Partial<Order> = {},
  ) => {
    const items = lines.map(([slug, qty]) => lineOf(slug, qty));
    const ships = more.fulfilment !== "collect";
    // This is `false` for collected cards, and spreading `false` adds nothing, so those orders
    // carry no address.
    const details = ships && {
      shipping_method: "Tracked letter",
      shipping_name: "Mina Seo",
      shipping_line1: "Flat 4",
      shipping_line2: "18 Lantern Yard",
      shipping_city: "London",
      shipping_postcode: "N1 1AA",
      shipping_country: "GB",
    };
    orders.push(
      order({
        buyer: first,
        created: world.start - ago,
        status,
        items,
        total_pence: sum(items) + (ships ? 320 : 0),
        fulfilment: "ship",
        ...details,
        ...more,
      }),
    );
  };
  past(190 * day, "returned", [["panels", 1]], { fulfilment: "collect" });
  past(121 * day, "cancelled", [["founder", 1]]);
  past(84 * day, "fulfilled", [["bus", 2]], {
    shipping_method: "",
    tracking_ref: "TV 4471 0925 GB",
  });
  past(33 * day, "fulfilled", [["moon", 1]], { tracking_ref: "TV 5108 3364 GB" });
  past(3 * day, "paid", [["wave", 1]], { fulfilment: "collect" });
  past(20 * hour, "paid", [
    ["ember", 1],
    ["sunrise", 2],
  ]);
  // Still pending and without a payment, so `dropUnpaid` cancels it once the clock is 26 minutes
  // past the start.
  past(4 * minute, "pending", [["koi", 1]], { fulfilment: "collect" });
  // The total is given by hand because `past` would add the British 320: two cards at 900 plus 890
  // for the international letter make 2,690.
  past(44 * hour, "paid", [["storm", 2]], {
    buyer: world.byName("theo.pads"),
    total_pence: 2_690,
    shipping_method: "International letter",
    shipping_name: "Theo Byrne",
    shipping_line1: "7 Quay Street",
    shipping_line2: "",
    shipping_city: "Galway",
    shipping_postcode: "H91 AB12",
    shipping_country: "IE",
    note: "For my sister’s birthday: please leave the invoice out.",
  });
  past(9 * day, "fulfilled", [["pixel", 3]], {
    buyer: world.byName("holly_golightfoot"),
    fulfilment: "collect",
  });

  // `filter` makes a new array, so the sort leaves `products` in its own order.
  const active = () =>
    products.filter((each) => each.active).sort((a, b) => a.sort_order - b.sort_order);
  const postageTo = (country: string) => postage.filter((each) => each.country === country);

  // Changes nothing and never throws over a shortage: it prices what can be had and lists the rest
  // under `problems`. Asking for five Ember Wings with three in stock gives a line of 3 × 900 =
  // 2,700 and "only 3 left."
  function quote(items: readonly BasketItem[], fulfilment: Fulfilment, country: string): ShopQuote {
    const problems: { name: string; reason: string }[] = [];
    const lines = items.flatMap(({ product_id, qty: wanted }) => {
      const product = active().find(({ id }) => id === product_id);
      const qty = Math.min(wanted, product?.stock ?? 0);
      if (!product) {
        // Looks through withdrawn cards too, so the message can still name one. An unknown id
        // leaves the name empty.
        const name = products.find(({ id }) => id === product_id)?.name ?? "";
        problems.push({ name, reason: "no longer for sale." });
      } else if (qty < wanted) {
        problems.push({ name: product.name, reason: qty ? `only ${qty} left.` : "sold out." });
      }
      if (!product || qty < 1) return [];
      const { name, image, price_pence } = product;
      return [
        { product_id, name, image, qty, unit_pence: price_pence, line_pence: qty * price_pence },
      ];
    });
    const count = lines.reduce((all, { qty }) => all + qty, 0);
    // A country that is switched off gets no bands even if some are stored for it, and shipping is
    // then reported as unavailable.
    const isServed = countries.some(({ code, active }) => active && code === country);
    const bands = fulfilment === "ship" && isServed ? postageTo(country) : [];
    // With the seeded British bands, 3 cards cost 320 and 4 cost 495. Twelve fit neither, so the
    // buyer is told of the limit and the largest band's price stands in.
    const fitting = bands.find(({ max_items }) => count <= max_items);
    const most = bands.at(-1);
    if (most && !fitting) {
      const reason = `one parcel holds ${most.max_items} cards. Collect them, or order twice.`;
      problems.push({ name: "Postage", reason });
    }
    const items_pence = lines.reduce((pence, { line_pence }) => pence + line_pence, 0);
    // An empty basket costs no postage, although the first band would fit a count of 0.
    const shipping_pence = (count && (fitting ?? most)?.price_pence) || 0;
    return {
      lines,
      items_pence,
      shipping_pence,
      shipping_label: (fitting ?? most)?.label ?? "",
      total_pence: items_pence + shipping_pence,
      shipping_unavailable: fulfilment === "ship" && !most,
      problems,
    };
  }

  /** Nobody pays after half an hour: the cards are free again. */
  function dropUnpaid() {
    // No timer does this. It runs when orders are read through `allOrders`, so an entry in
    // `orders` itself may still say "pending" after its time.
    const payments = paymentsOf(world);
    for (const each of orders) {
      if (each.status !== "pending" || each.created > Date.now() - 30 * minute) continue;
      // The buyer has paid and the money is on its way; cancelling now would clash with `onPaid`,
      // which is about to mark the order paid.
      if (each.payment?.status === "sent") continue;
      // A cancelled payment can't be paid any more, so `onPaid` won't revive the order.
      if (each.payment) payments.cancel(each.payment);
      each.status = "cancelled";
    }
  }

  /** Latest first. */
  function allOrders() {
    dropUnpaid();
    // Sorts a copy, as the samples aren't stored by date. The higher id wins between orders of the
    // same moment.
    return orders.toSorted((a, b) => b.created - a.created || b.id - a.id);
  }

  return {
    products,
    countries,
    postage,
    orders,
    active,
    postageTo,
    quote,
    // `given` overrides every default, the id included. Without a `sort_order` the card takes the
    // current number of products, which is 13 for the first one added to the seeds.
    add(given: Partial<Product>) {
      const id = nextProduct();
      const card: Product = {
        id,
        slug: `card-${id}`,
        name: "",
        series: "",
        description: "",
        price_pence: 0,
        stock: 0,
        image: "",
        active: true,
        sort_order: products.length,
        ...given,
      };
      products.push(card);
      return card;
    },
    allOrders,
    ordersOf: (buyer: Account) => allOrders().filter((each) => each.buyer === buyer),
    /** Notes the order and opens its payment. The cards leave the stock once the money is there. */
    place(buyer: Account, { items, fulfilment, ...details }: Purchase) {
      const {
        lines = [],
        shipping_label,
        total_pence = 0,
      } = quote(items, fulfilment, details.shipping_country ?? "");
      // `details` goes first so that the quoted total and postage label replace whatever the
      // request said about them. Quantities are the quoted ones too, already cut to the stock.
      const placed = order({
        ...details,
        buyer,
        created: Date.now(),
        status: "pending",
        items: lines.map(({ product_id, name, qty, unit_pence }) => ({
          product_id,
          name,
          qty,
          unit_pence,
        })),
        total_pence,
        fulfilment,
        shipping_method: shipping_label,
      });
      orders.push(placed);
      const payment = paymentsOf(world).open({
        payer: buyer,
        title: `Player cards, order ${placed.reference}`,
        pence: total_pence,
        paidPath: `/shop/orders?ref=${placed.reference}`,
        leftPath: "/shop/orders",
        settleMs: 6_000,
        onPaid() {
          placed.status = "paid";
          for (const { product_id, qty } of placed.items) {
            // Nothing is reserved while an order is pending, so two buyers can both pay for the
            // single Koi Stream. The floor keeps its stock at 0 instead of -1.
            const product = products.find(({ id }) => id === product_id);
            if (product) product.stock = Math.max(0, product.stock - qty);
          }
        },
      });
      // `dropUnpaid` needs this link to see whether the money is on its way and to cancel the
      // payment.
      placed.payment = payment;
      return payment;
    },
  };
});

/** What was called off or sent back has been refunded. */
export const isPaid = ({ status }: Order) => status === "paid" || status === "fulfilled";

/** An order as its buyer reads it. */
export const asOrder = ({ created, buyer, payment, ...order }: Order): ShopOrder => ({
  ...order,
  created_at: serverTime(created),
});
