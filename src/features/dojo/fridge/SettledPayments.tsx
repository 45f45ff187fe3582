/*
 * Lists past payments with their time and amount, in the order given, and renders nothing at all
 * when there are none.
 */
import type { FridgeSettlement } from "@/api/records/fridge";
import { formatPence } from "@/lib/money";
import { Card } from "@/ui/Card";
import { Row } from "@/ui/Row";
import { Section } from "@/ui/Section";
import { Txt } from "@/ui/Txt";
import { formatWhen } from "./formatWhen";

/**
 * A payment without `paid_at` shows the time it was created. Each row is one accessible element,
 * so its time and amount are read together.
 */
export const SettledPayments = ({ payments }: { payments: readonly FridgeSettlement[] }) =>
  payments.length > 0 && (
    <Section title="SETTLED">
      <Card small>
        {payments.map(({ id, amount_pence, paid_at, created_at }) => (
          <Row key={id} justify="space-between" gap="m" accessible>
            <Txt kind="small" color="textMuted">
              {formatWhen(paid_at || created_at)}
            </Txt>
            <Txt kind="label" tabular>
              {formatPence(amount_pence)}
            </Txt>
          </Row>
        ))}
      </Card>
    </Section>
  );
