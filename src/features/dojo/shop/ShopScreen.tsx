/*
 * Puts the shop together: a grid of tiles, a dialog for the opened product, the postage notes and
 * the basket. One catalogue query feeds both the grid and the basket. The screen's own state is
 * just the id of the opened product, which a tile sets and the dialog clears. With payments
 * switched off a pointer to the website takes the place of it all.
 */
import { useFocusEffect } from "expo-router";
import { useCallback, useEffect, useState } from "react";
import type { ShopCatalogue, ShopProduct } from "@/api/records/shop";
import { t } from "@/i18n/texts";
import { PAYMENTS_ENABLED } from "@/shell/access";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Screen } from "@/shell/Screen";
import { useAuth } from "@/shell/session";
import { WEBSITE_HOST } from "@/shell/website";
import { Button } from "@/ui/Button";
import { SectionHeading } from "@/ui/Card";
import { InTurn } from "@/ui/InTurn";
import { QueryView } from "@/ui/QueryView";
import { Column, Row } from "@/ui/Row";
import { EmptyState } from "@/ui/states";
import { usePageQuery } from "@/ui/usePageQuery";
import { FeatureUnavailable } from "../payments/FeatureUnavailable";
import { BarRoom, Basket } from "./Basket";
import { ProductDetail } from "./ProductDetail";
import { ProductTile } from "./ProductTile";
import { shopCatalogueQuery } from "./queries";
import { ShopFootnote } from "./ShopFootnote";
import { forgetOldNote, forgetOldWay } from "./shopping";

/**
 * Shop is a component of its own so that its hooks, the catalogue query among them, run only with
 * payments on.
 */
export const ShopScreen = () =>
  PAYMENTS_ENABLED ? (
    <Shop />
  ) : (
    <FeatureUnavailable
      title="Shop"
      body="Card orders are placed on the Tavoro website, not in this app."
      website="shop"
      websiteLabel={`Open the shop on ${WEBSITE_HOST}`}
    />
  );

/**
 * Basket stands beside Screen and not within its content. It is drawn from the first data on, and
 * stays if a later refetch fails, since the query keeps its last data.
 */
function Shop() {
  const query = usePageQuery(shopCatalogueQuery);
  // Undefined while signed out. The effects below depend on the id and not on the user object, so
  // a new object for the same user doesn't run them again.
  const buyer = useAuth().user?.id;
  // Runs on each return to the screen and on a change of buyer; the effect below runs on mount and
  // on a change of buyer only. Without useCallback the function would be new on each render, and
  // the focus effect would run each time too.
  useFocusEffect(useCallback(() => forgetOldNote(buyer), [buyer]));
  useEffect(() => forgetOldWay(buyer), [buyer]);
  return (
    <>
      <Screen top="scrolls">
        <QueryView query={query} errorText="Could not load the shop." fill>
          {(catalogue) => <Catalogue catalogue={catalogue} />}
        </QueryView>
        <BarRoom />
      </Screen>
      {query.data && <Basket catalogue={query.data} />}
    </>
  );
}

function Catalogue({ catalogue }: { catalogue: ShopCatalogue }) {
  // Missing lists count as empty: no products gives the empty state, and no rates leaves the
  // footnote with its fixed lines.
  const { products = [], ships_to, shipping_rates = [] } = catalogue;
  const [openId, setOpenId] = useState<number>();
  // Looked up again on each render, so the open dialog follows a refetched price or stock, and
  // goes away if the product has left the catalogue.
  const open = products.find(({ id }) => id === openId);
  const onOpen = (product: ShopProduct) => setOpenId(product.id);
  // `columnGap: 0` undoes the sideways part of `gap`. The tiles leave just 3.2% of the row free,
  // about 11 of 350, and a fixed gap wider than that would push the second tile onto the next
  // line.
  return (
    <Column gap="xl">
      <SectionHeading
        page
        eyebrow={t("shop.title")}
        title={t("shop.amPassCards")}
        description={`Official Zevo It Up AM.PASS cards, posted from London or collected at the dojo.${ships_to ? ` Delivery to ${ships_to}.` : ""}`}
        right={
          // After a purchase the basket is empty, and its bar with the other link is gone.
          <Button
            variant="text"
            role="link"
            label={t("shop.myOrders")}
            onPress={() => openPath(links.shopOrders())}
          />
        }
      />
      {products.length ? (
        <Row wrap gap="m" align="stretch" justify="space-between" style={{ columnGap: 0 }}>
          <InTurn>
            {products.map((product) => (
              <ProductTile key={product.id} product={product} onOpen={onOpen} />
            ))}
          </InTurn>
        </Row>
      ) : (
        <EmptyState icon="bag.fill" title="No cards for sale right now" />
      )}
      <ShopFootnote rates={shipping_rates} />
      {open && <ProductDetail product={open} onClose={() => setOpenId(undefined)} />}
    </Column>
  );
}
