/*
 * Lists the cards of the shop, with price and stock changed in place and a form for the rest. The
 * rows come from the parent's query, and a press on a pencil or on the add button sets which card
 * ProductEditor shows. Deleting belongs to the row itself: once confirmed, its own write goes out,
 * and showSaved then takes the row out of the cached list.
 */
import { type UseQueryResult, useQueryClient } from "@tanstack/react-query";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { isSameId } from "@/api/address";
import { ifThere } from "@/api/client";
import { lookForGone } from "@/api/lostAnswers";
import type { ShopProduct } from "@/api/records/shop";
import { shopApi } from "@/api/registry";
import { Picture } from "@/platform/Picture";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { confirmAction } from "@/ui/dialogs";
import { IconButton } from "@/ui/IconButton";
import { InTurn } from "@/ui/InTurn";
import { QueryView } from "@/ui/QueryView";
import { Column, Row } from "@/ui/Row";
import { radius } from "@/ui/scale";
import { ErrorLine } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { useWrite } from "@/ui/useWrite";
import { InlineFigure } from "./InlineFigure";
import { ProductEditor } from "./ProductEditor";
import { fetchCards, showSaved } from "./queries";

type InventoryProps = { query: UseQueryResult<{ rows: ShopProduct[] }> };

export function Inventory({ query }: InventoryProps) {
  // Undefined means that no form is open, "new" an empty one, and a product the card being edited.
  const [opened, setOpened] = useState<ShopProduct | "new">();
  // This is the card as it was when the pencil was pressed. Its current row is looked up by id
  // below, so a figure that is changed in place meanwhile reaches the open form's card too.
  const edited = opened === "new" ? undefined : opened;
  // Once a colleague has deleted it, its form stays with what is typed there.
  const card = query.data?.rows.find(({ id }) => isSameId(id, edited?.id)) ?? edited;
  return (
    <>
      <Button
        variant="outline"
        icon="plus"
        label="Add a card to the shop"
        onPress={() => setOpened("new")}
      />
      <QueryView query={query} errorText="Could not load the cards.">
        {({ rows }) => (
          <InTurn first={6}>
            {rows.map((product) => (
              <ProductRow key={product.id} product={product} onEdit={() => setOpened(product)} />
            ))}
          </InTurn>
        )}
      </QueryView>
      {opened && <ProductEditor card={card} onClose={() => setOpened(undefined)} />}
    </>
  );
}

function ProductRow({ product, onEdit }: { product: ShopProduct; onEdit: () => void }) {
  // The default covers a missing flag only: a card without one counts as visible, while false dims
  // it and adds "hidden".
  const { id, series, image, active = true } = product;
  const name = product.name || "Unnamed card";
  const { theme } = useTheme();
  const client = useQueryClient();
  // Each row has a write of its own, so the busy bin and the error line show at the card they
  // concern, and two cards can be removed independently.
  const removal = useWrite({
    name: "shop-card-removal",
    item: id,
    nowOrNever: true,
    failureTitle: "The card is still there",
    // A colleague may have been quicker.
    mutationFn: () => ifThere(shopApi.adminDeleteProduct(id)),
    // When the answer is lost, the list of cards is what can tell whether this id is gone.
    recover: () => lookForGone(fetchCards, id),
    // "gone" has showSaved drop the row instead of merging fields into it.
    onSuccess: () => showSaved(client, "products", id, "gone"),
  });
  // A hidden holographic card of the series PHOENIX reads "PHOENIX · holo · hidden". The parts
  // that don't apply are falsy and are filtered out before the join.
  const details = [series || "No series", product.is_holographic && "holo", !active && "hidden"];
  return (
    <Card small style={!active && styles.hidden}>
      <Row gap="m">
        {image ? (
          <Picture source={image} style={styles.art} />
        ) : (
          <View style={[styles.art, { backgroundColor: theme.surfaceMuted }]} />
        )}
        <Column fill>
          <Txt kind="label" numberOfLines={2}>
            {name}
          </Txt>
          <Txt kind="small" color="textMuted" numberOfLines={2}>
            {details.filter(Boolean).join(" · ")}
          </Txt>
        </Column>
        <Row>
          <IconButton
            icon="pencil"
            size={20}
            label={`Edit ${name}`}
            color="textMuted"
            onPress={onEdit}
          />
          <IconButton
            icon="trash"
            size={20}
            label={`Remove ${name}`}
            color="danger"
            busy={removal.isPending}
            onPress={() =>
              confirmAction(
                "Remove product?",
                `${name} will be deleted from the shop.`,
                () => removal.write(),
                { confirmLabel: "Delete", destructive: true },
              )
            }
          />
        </Row>
      </Row>
      {removal.error && <ErrorLine error={removal.error} fallback="It could not be removed." />}
      <Row gap="m" align="flex-start">
        <InlineFigure
          list="products"
          row={product}
          field="price_pence"
          accessibilityLabel={`Price of ${name} in pounds`}
        />
        <InlineFigure
          list="products"
          row={product}
          field="stock"
          accessibilityLabel={`Stock of ${name}`}
        />
      </Row>
    </Card>
  );
}

/**
 * Picture and plain placeholder share one box, so the names line up whether or not a card has art.
 */
const styles = StyleSheet.create({
  hidden: { opacity: 0.55 },
  art: { width: 58, height: 38, borderRadius: radius.s },
});
