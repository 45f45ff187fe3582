/*
 * Shows one product in a dialog, with price, stock and a button that puts one of it into the
 * basket. The dialog has no open state: it is there as long as the parent draws it, and it asks to
 * go through `onClose`. The basket is reached through useInBasket.
 */
import { StyleSheet } from "react-native";
import type { ShopProduct } from "@/api/records/shop";
import { formatPence } from "@/lib/money";
import { Button } from "@/ui/Button";
import { CloseButton } from "@/ui/CloseButton";
import { DialogFrame } from "@/ui/DialogFrame";
import { Column, Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { CardArt } from "./CardArt";
import { useInBasket } from "./shopping";

type ProductDetailProps = { product: ShopProduct; onClose: () => void };

export function ProductDetail({ product, onClose }: ProductDetailProps) {
  // A missing picture, series or description leaves its part out. No letter stands in for the
  // picture here, unlike on the tile.
  const { name, series, description, image, stock } = product;
  const { isAll, add } = useInBasket(product);
  // Tested before `isAll` in the button's label, so a card with a stock of 0 reads "Sold out" and
  // not "All in basket".
  const isSoldOut = stock <= 0;
  return (
    <DialogFrame title={name} onClose={onClose}>
      <Column gap="m" style={styles.content}>
        <Row justify="flex-end">
          <CloseButton onPress={onClose} />
        </Row>
        {!!image && <CardArt name={name} image={image} />}
        <Column gap="xs">
          {!!series && (
            <Txt kind="eyebrow" color="accent">
              {series.toUpperCase()}
            </Txt>
          )}
          <Txt kind="title" role="heading">
            {name}
          </Txt>
          {!!description && <Txt color="textMuted">{description}</Txt>}
        </Column>
        <Row justify="space-between" gap="m">
          <Txt kind="title" tabular>
            {formatPence(product.price_pence)}
          </Txt>
          <Txt kind="small" color="textMuted">
            {isSoldOut ? "Sold out" : `${stock ?? "—"} in stock`}
          </Txt>
        </Row>
        <Button
          label={isSoldOut ? "Sold out" : isAll ? "All in basket" : "Add to basket"}
          disabled={isAll}
          onPress={() => {
            // Adds and closes in one press, so taking a second one means opening the dialog again
            // or using the plus on the tile.
            add();
            onClose();
          }}
        />
      </Column>
    </DialogFrame>
  );
}

const styles = StyleSheet.create({
  content: { padding: space.l },
});
