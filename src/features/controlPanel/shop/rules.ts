import type { ProductFields } from "@/api/groups/shop";
import type { ShippingRate, ShopCountry, ShopParcel, ShopProduct } from "@/api/records/shop";
import { inPounds, readPence } from "@/lib/money";
import { readWhole } from "@/lib/numbers";
import type { PickedImage } from "@/platform/images";

/** The pence of whatever number a text begins with. Nothing for one without a digit, which can't mean that it is free. */
export function leadingPence(text: string) {
  const hasComma = text.lastIndexOf(",") > text.lastIndexOf(".");
  const plain = text.replace(hasComma ? /[^\d,]/g : /[^\d.]/g, "").replace(",", ".");
  const pounds = Number.parseFloat(plain);
  return readPence(text) ?? (Number.isNaN(pounds) ? undefined : Math.round(pounds * 100));
}

export const readStock = (text: string) => Math.max(0, readWhole(text));
export const readBandSize = (text: string) => Math.max(1, readWhole(text));

/** Flags come back as numbers, what is empty as nothing, and texts perhaps without blanks at their ends. */
const plain = (value: unknown) =>
  value === true ? 1 : (typeof value === "string" ? value.trim() : value) || 0;

export const isStored = (changes: object, row: object) =>
  Object.entries(changes).every(
    ([field, value]) => plain(value) === plain(row[field as keyof typeof row]),
  );

export type CardForm = {
  name: string;
  series: string;
  description: string;
  price: string;
  stock: string;
  isHolo: boolean;
  isVisible: boolean;
  picture?: PickedImage;
};

export const cardForm = (card?: ShopProduct): CardForm => ({
  name: card?.name ?? "",
  series: card?.series ?? "",
  description: card?.description ?? "",
  price: card ? inPounds(card.price_pence) : "",
  stock: String(card?.stock ?? 1),
  isHolo: !!card?.is_holographic,
  isVisible: !!(card?.active ?? true),
});

/** Only what is given, for the rest stays as it is stored. So does a price that nobody can read. */
export function cardFields(form: Partial<CardForm>): ProductFields {
  const { price = "", stock, isHolo, isVisible, picture, ...texts } = form;
  const price_pence = leadingPence(price);
  return {
    ...texts,
    ...(price_pence !== undefined && { price_pence }),
    ...(stock !== undefined && { stock: readStock(stock) }),
    ...(isHolo !== undefined && { is_holographic: isHolo }),
    ...(isVisible !== undefined && { active: isVisible }),
    ...(picture && { image: picture.upload }),
  };
}

const nameOf = (country: string, countries: readonly ShopCountry[]) =>
  countries.find(({ code }) => code === country)?.label || country;

/** To be copied onto the parcel. The country stands there if it is another one than the shop's. */
export function addressLines(
  order: ShopParcel,
  home = "GB",
  countries: readonly ShopCountry[] = [],
) {
  const country = order.shipping_country || home;
  return [
    order.shipping_name,
    order.shipping_line1,
    order.shipping_line2,
    order.shipping_city,
    order.shipping_postcode,
    country !== home && nameOf(country, countries),
  ]
    .filter(Boolean)
    .join("\n");
}

/** The bands of each destination, both in the order of the list. */
export function groupRates(rates: readonly ShippingRate[], countries: readonly ShopCountry[]) {
  const groups = new Map<string, ShippingRate[]>();
  for (const rate of rates) {
    const country = rate.country || "GB";
    groups.set(country, [...(groups.get(country) ?? []), rate]);
  }
  return [...groups].map(([code, bands]) => ({ code, name: nameOf(code, countries), bands }));
}
