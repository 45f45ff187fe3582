import type { Id } from "../address";

export type ShopProduct = {
  id: number;
  name: string;
  series?: string | null;
  description?: string | null;
  price_pence: number;
  stock: number;
  is_holographic?: boolean | number;
  image?: string | null;
  /** Administrators also get the cards that are hidden from everybody else. */
  active?: boolean | number;
};

export type ShopCountry = {
  code: string;
  label: string;
  postcode_label?: string;
  postcode_example?: string;
};

/** Postage for up to so many cards. */
export type ShippingRate = {
  id?: Id | null;
  /** Great Britain, if there is none. */
  country?: string | null;
  max_items: number;
  label: string;
  price_pence: number;
};

export type ShopPostage = {
  rates?: readonly ShippingRate[];
  countries?: readonly ShopCountry[];
};

export type ShopCatalogue = {
  products?: readonly ShopProduct[];
  countries?: readonly ShopCountry[];
  default_country?: string;
  /** A readable list of the destinations. */
  ships_to?: string;
  shipping_rates?: readonly ShippingRate[];
};

export type QuoteLine = {
  product_id: number;
  name: string;
  image?: string | null;
  qty: number;
  unit_pence: number;
  line_pence: number;
};

/** What a basket costs. */
export type ShopQuote = {
  lines?: readonly QuoteLine[];
  items_pence?: number;
  shipping_pence?: number;
  shipping_label?: string | null;
  total_pence?: number;
  /** There is no postage to the chosen country. */
  shipping_unavailable?: boolean;
  /** What can't be sold as asked. */
  problems?: readonly { name?: string | null; reason: string }[];
};

export type ShopOrder = {
  id: Id;
  reference: string;
  created_at?: string;
  /** "pending", "paid", "fulfilled" or "cancelled", or one yet to come. */
  status: string;
  items?: readonly { qty: number; name: string; unit_pence: number }[];
  total_pence?: number;
  /** "ship" or "collect". */
  fulfilment?: string;
  shipping_method?: string | null;
  shipping_postcode?: string | null;
  shipping_country?: string | null;
  tracking_ref?: string | null;
};

/** An order as the staff pack it. */
export type ShopParcel = ShopOrder & {
  username?: string;
  shipping_name?: string | null;
  shipping_line1?: string | null;
  shipping_line2?: string | null;
  shipping_city?: string | null;
  note?: string | null;
};
