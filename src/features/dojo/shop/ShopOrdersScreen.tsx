/*
 * Shows a signed-in user's card orders, and thanks a buyer who arrives with an order reference in
 * the route. With payments switched off it points to the website instead. The list also watches
 * how many orders are pending: when that number falls, the app's cached data is refreshed, since
 * stock shown elsewhere may be out of date.
 */
import { useQueryClient } from "@tanstack/react-query";
import { useLocalSearchParams } from "expo-router";
import { refreshAll } from "@/api/cache";
import { PAYMENTS_ENABLED } from "@/shell/access";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Screen } from "@/shell/Screen";
import { useAuth } from "@/shell/session";
import { WEBSITE_HOST } from "@/shell/website";
import { Button } from "@/ui/Button";
import { InTurn } from "@/ui/InTurn";
import { QueryView } from "@/ui/QueryView";
import { Column, Row } from "@/ui/Row";
import { EmptyState, Notice } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { useAfterChange } from "@/ui/useAfterChange";
import { usePageQuery } from "@/ui/usePageQuery";
import { FeatureUnavailable } from "../payments/FeatureUnavailable";
import { OrderCard } from "./OrderCard";
import { shopOrdersQuery } from "./ordersQuery";
import { isReference } from "./orderTexts";

/**
 * The flag is tested above Orders, so none of the hooks in there run while payments are off.
 */
export const ShopOrdersScreen = () =>
  PAYMENTS_ENABLED ? (
    <Orders />
  ) : (
    <FeatureUnavailable
      title="Orders"
      body="Your card orders are shown on the Tavoro website, not in this app."
      website="shop"
      websiteLabel={`Open the shop on ${WEBSITE_HOST}`}
    />
  );

function Orders() {
  const { user } = useAuth();
  // A route parameter may be absent or repeated, hence the wide type. The thanks are shown only if
  // isReference accepts the value, so a plain visit has none.
  const { ref } = useLocalSearchParams<{ ref?: string | string[] }>();
  return (
    <Screen>
      <Column gap="xs">
        <Row>
          <Button
            variant="text"
            role="link"
            icon="chevron.left"
            label="Shop"
            onPress={() => openPath(links.shop())}
          />
        </Row>
        <Txt kind="title" role="heading">
          My orders
        </Txt>
      </Column>
      {isReference(ref) && (
        <Notice
          tone="success"
          title="Thanks — payment received"
          text={`Order ${ref} is confirmed below once Square settles (usually a few seconds).`}
        />
      )}
      {user ? <OrderList /> : <Txt color="textMuted">Sign in to see your orders.</Txt>}
    </Screen>
  );
}

/**
 * Mounted only for a signed-in user, so the query hook isn't called for anyone else.
 */
function OrderList() {
  const client = useQueryClient();
  const query = usePageQuery(shopOrdersQuery);
  // Counts as 0 until the orders have loaded. Going from 0 to 2 on the first load refreshes
  // nothing; going from 2 to 1 does.
  const pending = query.data?.filter(({ status }) => status === "pending").length ?? 0;
  // The money has arrived: the cards have left the stock.
  useAfterChange(pending, (before) => pending < before && refreshAll(client));
  return (
    <QueryView
      query={query}
      errorText="Could not load your orders."
      empty={<EmptyState icon="bag.fill" title="No orders yet." />}
    >
      {(orders) => (
        <Column gap="m">
          <InTurn first={6}>
            {orders.map((order) => (
              <OrderCard key={order.id} order={order} />
            ))}
          </InTurn>
        </Column>
      )}
    </QueryView>
  );
}
