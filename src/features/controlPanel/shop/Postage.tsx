/*
 * Shows what posting costs, as bands grouped by destination, with the price and the upper limit of
 * each band changed in place. The rates and country names come from shippingQuery, groupRates
 * sorts them under their destinations, and each InlineFigure saves its own figure to the
 * "shipping" list. Orders uses the same query for country names, so both share one cache entry.
 */
import type { ShippingRate } from "@/api/records/shop";
import { AdminSubsection } from "@/kit/admin/AdminSubsection";
import { Card } from "@/ui/Card";
import { QueryView } from "@/ui/QueryView";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { usePageQuery } from "@/ui/usePageQuery";
import { InlineFigure } from "./InlineFigure";
import { shippingQuery } from "./queries";
import { groupRates } from "./rules";

export function Postage() {
  // A band without an id takes its key from country and position: the second one of "IE" gets "IE
  // 1".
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

/**
 * A missing limit shows as a dash. The label also names both fields for screen readers.
 */
function Band({ rate }: { rate: ShippingRate }) {
  const label = rate.label || "Postage";
  return (
    <Column gap="s">
      <Column>
        <Txt kind="label" numberOfLines={1}>
          {label}
        </Txt>
        <Txt kind="small" color="textMuted">{`up to ${rate.max_items ?? "—"} cards`}</Txt>
      </Column>
      <Row gap="m" align="flex-start">
        <InlineFigure
          list="shipping"
          row={rate}
          field="price_pence"
          accessibilityLabel={`Price of ${label} in pounds`}
        />
        <InlineFigure
          list="shipping"
          row={rate}
          field="max_items"
          accessibilityLabel={`Most cards of ${label}`}
        />
      </Row>
    </Column>
  );
}
