/*
 * Shows the orders with what a packer needs, and marks them as posted or ready. Orders holds a
 * single write for the whole list and hands each card its share of that write's state. A typed
 * tracking reference lives in a draft per user and order until the marking succeeds; then the
 * draft is cleared and the cached row takes the new status and reference. Before anything is
 * saved, the order is compared with a fresh read of the list, so that a colleague's marking isn't
 * overwritten.
 */
import { type UseQueryResult, useQueryClient } from "@tanstack/react-query";
import { StyleSheet } from "react-native";
import { isRefusal } from "@/api/client";
import { lookForChanged } from "@/api/lostAnswers";
import type { ShopCountry, ShopParcel } from "@/api/records/shop";
import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import { unlessDone } from "@/kit/admin/unlessDone";
import { authorName } from "@/kit/people/authorName";
import { changeDraft, createDrafts, useDraft } from "@/lib/drafts";
import { formatPence } from "@/lib/money";
import { useAuth } from "@/shell/session";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Field } from "@/ui/Field";
import { InTurn } from "@/ui/InTurn";
import { Pill } from "@/ui/Pill";
import { QueryView } from "@/ui/QueryView";
import { Column, Row } from "@/ui/Row";
import { Settled } from "@/ui/Settled";
import { radius } from "@/ui/scale";
import { ErrorLine } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { usePageQuery } from "@/ui/usePageQuery";
import { useWrite } from "@/ui/useWrite";
import { fetchers, saveRow, shippingQuery, showSaved } from "./queries";
import { addressLines } from "./rules";

/**
 * Comes with the products, so it is missing until those have loaded.
 */
type Shop = { countries: ShopCountry[]; home: string };
type OrdersProps = { query: UseQueryResult<{ rows: ShopParcel[] }>; shop?: Shop };

/**
 * Undefined stands for "nothing typed", which is not the same as a field that was emptied.
 */
const trackingDrafts = createDrafts<string | undefined>("shop-tracking", undefined);

type Marking = { order: ShopParcel; tracking_ref: string };

/**
 * Tells why a marking was held back: somebody else has marked the order, or something else about
 * it is different.
 */
const newsOf = ({ status }: ShopParcel) =>
  status === "fulfilled"
    ? "This order has been marked already."
    : "This order has changed meanwhile. Please look at it again.";

/** One order at a time is marked as sent or ready. */
function useFulfilment() {
  const client = useQueryClient();
  const { user } = useAuth();
  return useWrite({
    name: "shop-fulfilment",
    nowOrNever: true,
    failureTitle: "The order isn’t marked yet",
    // The order in the input is the one that was on the screen at the press. A fresh row with
    // another status or tracking_ref counts as changed: if "paid" has become "fulfilled", newsOf
    // supplies the message. The save is passed as a function, so it isn't started before the
    // check.
    mutationFn: ({ order, tracking_ref }: Marking) =>
      unlessDone(
        // Its reference would be replaced, too.
        lookForChanged(
          async () => (await fetchers.orders()).rows,
          order.id,
          (now) => now.status !== order.status || now.tracking_ref !== order.tracking_ref,
        ),
        newsOf,
        () => saveRow("orders", order.id, { status: "fulfilled", tracking_ref }),
      ),
    onSuccess(_, { order: { id }, tracking_ref }) {
      // The key has to be the one that OrderCard gives useDraft, user first and then order, or the
      // typed reference would outlive the marking.
      changeDraft(trackingDrafts, [user?.id, id], () => undefined);
      showSaved(client, "orders", id, { status: "fulfilled", tracking_ref });
    },
  });
}

/**
 * The postage query waits until an order needs it. With home "GB" and Ireland as the one country
 * posted to, an order for "FR" turns it on, whereas one for "IE" or without a country doesn't.
 */
export function Orders({ query, shop }: OrdersProps) {
  const marking = useFulfilment();
  const { home = "GB", countries = [] } = shop ?? {};
  // Before the shop has loaded this is just "GB", so an order for any other country counts as
  // elsewhere for that while.
  const named = [home, ...countries.map(({ code }) => code)];
  // The shop names only where it posts to now. Of the others its postage still tells.
  const isElsewhere = ({ shipping_country: code }: ShopParcel) => !!code && !named.includes(code);
  const postage = usePageQuery({
    ...shippingQuery,
    enabled: !!query.data?.rows.some(isElsewhere),
  });
  // The write remembers its last input, which ties its progress and its error to one card. Marking
  // another order moves both there.
  const isLatest = ({ id }: ShopParcel) => marking.input?.order.id === id;
  // The postage adds names for countries the shop has dropped; until it is read, the shop's own
  // have to do.
  const allCountries = [...countries, ...(postage.data?.countries ?? [])];
  return (
    <QueryView
      query={query}
      errorText="Could not load the orders."
      isEmpty={({ rows }) => !rows.length}
      empty={<AdminEmpty>No paid orders yet.</AdminEmpty>}
    >
      {({ rows }) => (
        <Settled gap="l" ids={rows.map(({ id }) => id)}>
          <InTurn first={6}>
            {rows.map((order) => (
              <OrderCard
                key={order.id}
                order={order}
                address={addressLines(order, home, allCountries)}
                busy={marking.isPending}
                isMarking={marking.isPending && isLatest(order)}
                error={isLatest(order) ? marking.error : undefined}
                onFulfil={(tracking_ref) => marking.write({ order, tracking_ref })}
              />
            ))}
          </InTurn>
        </Settled>
      )}
    </QueryView>
  );
}

type OrderCardProps = {
  order: ShopParcel;
  address: string;
  /**
   * True while any order is being marked. It disables the button on every card, because they share
   * one write.
   */
  busy: boolean;
  /** It is this order that is being marked. */
  isMarking: boolean;
  /**
   * Set only on the card of the latest marking.
   */
  error?: Error;
  /**
   * Receives an empty string when there is no reference.
   */
  onFulfil: (trackingRef: string) => void;
};

function OrderCard({ order, address, busy, isMarking, error, onFulfil }: OrderCardProps) {
  const { theme } = useTheme();
  const { user } = useAuth();
  // The draft is kept outside the card, by user and order, so what was typed for one order can't
  // turn up at another.
  const [typed, setTyped] = useDraft(trackingDrafts, user?.id, order.id);
  // The draft goes before the stored reference. As ?? passes over undefined and null but not "", a
  // field that was emptied stays empty and doesn't jump back to the stored text.
  const tracking = typed ?? order.tracking_ref ?? "";
  // Whatever isn't "ship" is treated as an order to collect: no address, no tracking field, and
  // "Mark ready" on the button.
  const isPosted = order.fulfilment === "ship";
  const isDone = order.status === "fulfilled";
  const done = isPosted ? "Posted" : "Ready to collect";
  const mark = isPosted ? "Mark posted" : "Mark ready";
  // Whoever packs has to see that nobody has paid, or that it was called off.
  const oddStatus = !isDone && order.status !== "paid" && order.status;
  // A fulfilled order shows its reference as text in place of the field and button. From then on
  // an error is shown only if it is a refusal; any other would contradict the tick above it.
  return (
    <Card small>
      <Row gap="s" align="flex-start">
        <Column fill>
          <Txt kind="heading">{order.reference || "Order"}</Txt>
          <Txt kind="small" color="textMuted">
            {[authorName(order.username), formatPence(order.total_pence), oddStatus]
              .filter(Boolean)
              .join(" · ")}
          </Txt>
        </Column>
        <Pill color={isPosted ? "accent" : "skill"}>{isPosted ? "POST" : "COLLECT"}</Pill>
      </Row>
      <Column gap="xxs">
        {order.items?.map(({ qty, name }, at) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two cards may have the same name
          <Txt key={at}>{`${qty ?? "—"} × ${name || "Card"}`}</Txt>
        ))}
      </Column>
      {isPosted && (
        <>
          <Column pad="m" style={{ borderRadius: radius.m, backgroundColor: theme.surfaceMuted }}>
            <Txt selectable>{address || "No address given"}</Txt>
          </Column>
          {!!order.shipping_method && (
            <Txt kind="caption" color="textDim">
              {order.shipping_method}
            </Txt>
          )}
        </>
      )}
      {!!order.note && (
        <Txt kind="small" color="textMuted" style={{ fontStyle: "italic" }}>
          {`Note: ${order.note}`}
        </Txt>
      )}
      {isDone ? (
        <Txt kind="label" color="accentDeep" selectable>
          {[`✓ ${done}`, order.tracking_ref].filter(Boolean).join(" · ")}
        </Txt>
      ) : (
        <Row wrap gap="s" align="flex-start" justify="flex-end">
          {isPosted && (
            <Column style={styles.tracking}>
              <Field
                placeholder="Tracking ref (optional)"
                autoCapitalize="characters"
                hint="Can't be added later."
                editable={!isMarking}
                value={tracking}
                onChangeText={setTyped}
              />
            </Column>
          )}
          <Button
            label={mark}
            accessibilityLabel={`${mark}: ${order.reference || "Order"}`}
            disabled={busy}
            onPress={() => onFulfil(tracking)}
          />
        </Row>
      )}
      {error && (!isDone || isRefusal(error)) && (
        <ErrorLine error={error} fallback="The order could not be marked." />
      )}
    </Card>
  );
}

/** Where a reference wouldn't be seen beside the button, that stands below. */
const styles = StyleSheet.create({ tracking: { flexGrow: 1, flexBasis: 200 } });
