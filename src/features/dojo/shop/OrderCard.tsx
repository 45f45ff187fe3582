/*
 * Draws one order as a card: reference, time and status on top, then the items, then the delivery
 * and the total. The wording of status, time and delivery comes from orderTexts, which leaves only
 * the layout here.
 */
import type { ShopOrder } from "@/api/records/shop";
import { formatPence } from "@/lib/money";
import { Card } from "@/ui/Card";
import { Pill } from "@/ui/Pill";
import { Column, Row } from "@/ui/Row";
import { Rule } from "@/ui/Rule";
import { Txt } from "@/ui/Txt";
import { dayAndClock, deliveryText, orderStatus } from "./orderTexts";

/**
 * An item's amount is worked out here, so 3 at 250 pence give 750. The order's total is shown as
 * it was received and isn't added up from the rows, so the two needn't match. An order without
 * `items` has no rows, and the tracking line appears only once there is a reference.
 */
export function OrderCard({ order }: { order: ShopOrder }) {
  const { label, color } = orderStatus(order.status);
  return (
    <Card small>
      <Row gap="s" align="flex-start">
        <Column fill>
          <Txt kind="heading">{order.reference || "Order"}</Txt>
          <Txt kind="small" color="textMuted">
            {dayAndClock(order.created_at)}
          </Txt>
        </Column>
        <Pill color={color}>{label}</Pill>
      </Row>
      <Column gap="xs">
        {order.items?.map(({ qty, name, unit_pence }, at) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two cards may have the same name
          <Row key={at} gap="m">
            <Txt numberOfLines={1} style={{ flex: 1 }}>{`${qty ?? "—"} × ${name ?? "Card"}`}</Txt>
            <Txt color="textMuted" tabular>
              {formatPence(unit_pence * qty)}
            </Txt>
          </Row>
        ))}
      </Column>
      <Rule />
      <Row gap="m">
        <Txt kind="small" color="textMuted" style={{ flex: 1 }}>
          {deliveryText(order)}
        </Txt>
        <Txt kind="title" tabular>
          {formatPence(order.total_pence)}
        </Txt>
      </Row>
      {!!order.tracking_ref && (
        <Txt kind="small" color="accent" selectable>{`Tracking: ${order.tracking_ref}`}</Txt>
      )}
    </Card>
  );
}
