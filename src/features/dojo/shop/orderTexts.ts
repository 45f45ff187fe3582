import type { ShopOrder } from "@/api/records/shop";
import { dayAndMonth, timeOfDay } from "@/lib/time/dates";
import { readTime } from "@/lib/time/instants";
import type { Color } from "@/ui/colors";

const statuses = new Map<string, { label: string; color: Color }>([
  ["pending", { label: "Awaiting payment", color: "#FFB84D" }],
  ["paid", { label: "Paid — being packed", color: "accent" }],
  ["fulfilled", { label: "Sent / ready", color: "accentDeep" }],
  ["cancelled", { label: "Cancelled", color: "danger" }],
]);

/** Anybody can write a link: only what can be an order's reference is shown from one, and no sentence. */
export const isReference = (value: unknown) =>
  typeof value === "string" && /^[\w-]{1,40}$/.test(value);

export const orderStatus = (status: string) =>
  statuses.get(status) ?? { label: status, color: "#FFB84D" as const };

/** "4 Mar · 18:20"; empty for what isn't a time. */
export function dayAndClock(value: string | null | undefined) {
  const time = readTime(value);
  return Number.isNaN(time) ? "" : `${dayAndMonth(time)} · ${timeOfDay(time)}`;
}

export const deliveryText = (order: ShopOrder) =>
  order.fulfilment === "ship"
    ? [order.shipping_method || "Post", order.shipping_postcode, order.shipping_country]
        .filter(Boolean)
        .join(" · ")
    : "Collect at the dojo";
