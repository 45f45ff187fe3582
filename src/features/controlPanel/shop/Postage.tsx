import { useQueryClient } from "@tanstack/react-query";
import type { ShippingRate } from "@/api/records/shop";
import { shopApi } from "@/api/registry";
import { AdminSubsection } from "@/kit/admin/AdminSubsection";
import { readWhole } from "@/lib/numbers";
import { Card } from "@/ui/Card";
import { QueryView } from "@/ui/QueryView";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { usePageQuery } from "@/ui/usePageQuery";
import { CompactField } from "./CompactField";
import { shippingQuery, showSaved } from "./queries";
import { groupRates, inPounds, poundsToPence } from "./rules";

export function Postage() {
  const query = usePageQuery(shippingQuery);
  return (
    <Card>
      <Txt kind="small" color="textMuted">
        Bands are matched cheapest-first by item count, per destination. The last band of each
        country catches everything above it.
      </Txt>
      <QueryView query={query} errorText="Could not load the postage.">
        {({ rows, countries }) =>
          groupRates(rows, countries).map(({ code, name, bands }) => (
            <AdminSubsection key={code} title={name}>
              {bands.map((rate, at) => (
                <Band key={rate.id ?? `${code} ${at}`} rate={rate} />
              ))}
            </AdminSubsection>
          ))
        }
      </QueryView>
    </Card>
  );
}

function Band({ rate }: { rate: ShippingRate }) {
  const client = useQueryClient();
  const { id, label, max_items } = rate;
  const shared = {
    item: id ?? "",
    save: (changes: { price_pence?: number; max_items?: number }) =>
      shopApi.adminUpdateShipping(id ?? "", changes),
    onSaved: (changes: object) => showSaved(client, "shipping", id ?? "", changes),
  };
  // The service couldn't tell which band without an id is meant.
  const ifKnown = <T,>(changes: T) => (id ? changes : undefined);
  return (
    <Column gap="s">
      <Column>
        <Txt kind="label" numberOfLines={1}>
          {label}
        </Txt>
        <Txt kind="small" color="textMuted">{`up to ${max_items} cards`}</Txt>
      </Column>
      <Row gap="m" align="flex-start">
        <CompactField
          {...shared}
          label="£"
          accessibilityLabel={`Price of ${label} in pounds`}
          name="shop-postage-price"
          stored={inPounds(rate.price_pence)}
          read={(text) => {
            const price_pence = poundsToPence(text);
            return price_pence === undefined ? undefined : ifKnown({ price_pence });
          }}
        />
        <CompactField
          {...shared}
          label="max"
          accessibilityLabel={`Most cards of ${label}`}
          name="shop-postage-size"
          stored={String(max_items)}
          read={(text) => ifKnown({ max_items: Math.max(1, readWhole(text)) })}
        />
      </Row>
    </Column>
  );
}
