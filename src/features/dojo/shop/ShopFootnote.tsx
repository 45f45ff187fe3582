/*
 * Lists the shop's postage rates in the order they are given, followed by fixed lines on
 * collection and packing.
 */
import type { ShippingRate } from "@/api/records/shop";
import { formatPence } from "@/lib/money";
import { Column } from "@/ui/Row";
import { Txt } from "@/ui/Txt";

/**
 * A rate without `max_items` shows a dash in place of the number. With no rates at all, the
 * heading and the fixed lines remain.
 */
export const ShopFootnote = ({ rates }: { rates: readonly ShippingRate[] }) => (
  <Column gap="xs">
    <Txt kind="eyebrow" color="textMuted">
      POSTAGE & COLLECTION
    </Txt>
    {rates.map(({ max_items, label, price_pence }, at) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: two countries may have the same postage
      <Txt key={at} kind="small" color="textMuted">
        {`· Up to ${max_items ?? "—"} cards — ${label}: ${formatPence(price_pence)}`}
      </Txt>
    ))}
    <Txt kind="small" color="textMuted">
      · Collection at London Corvane: free
    </Txt>
    <Txt kind="caption" color="textDim">
      Cards ship in a rigid mailer from London. We only post within the United Kingdom.
    </Txt>
  </Column>
);
