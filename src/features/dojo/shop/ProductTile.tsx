/*
 * Draws one product of the shop's grid: its art with marks on top, name, price and the buttons for
 * the amount in the basket. A press on the card or the name hands the product to the parent, while
 * the amount buttons work on the basket through useInBasket. Stock decides what can be done: at 0
 * a veil covers the art and a text takes the place of the buttons.
 */
import { StyleSheet, View, type ViewStyle } from "react-native";
import type { ShopProduct } from "@/api/records/shop";
import { t } from "@/i18n/texts";
import { formatPence } from "@/lib/money";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import type { Color } from "@/ui/colors";
import { IconButton } from "@/ui/IconButton";
import { Press } from "@/ui/Press";
import { Column, Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { CardArt } from "./CardArt";
import { useInBasket } from "./shopping";

type ProductTileProps = { product: ShopProduct; onOpen: (product: ShopProduct) => void };

export function ProductTile({ product, onOpen }: ProductTileProps) {
  const { name, series, stock } = product;
  // Shared by the card and by the Press around the name. The card is kept from being one
  // accessible element, which would hide the buttons inside it from a screen reader, so the name
  // is what such a reader can open.
  const open = () => onOpen(product);
  return (
    <Card small padded={false} role="none" accessible={false} onPress={open} style={styles.tile}>
      <View style={styles.art}>
        <CardArt name={name} image={product.image} />
        <Marks product={product} />
      </View>
      <Column fill gap="s" justify="space-between" style={styles.texts}>
        <Press onPress={open}>
          {!!series && (
            <Txt kind="eyebrow" color="textDim" numberOfLines={1}>
              {series.toUpperCase()}
            </Txt>
          )}
          <Txt kind="label" weight="700" numberOfLines={2}>
            {name}
          </Txt>
        </Press>
        <Row wrap gap="xs" justify="space-between" style={styles.foot}>
          <Txt kind="label" weight="800" tabular>
            {formatPence(product.price_pence)}
          </Txt>
          {stock > 0 ? (
            <Amount product={product} />
          ) : (
            <Txt kind="small" color="textDim">
              {t("shop.soldOut")}
            </Txt>
          )}
        </Row>
      </Column>
    </Card>
  );
}

/**
 * Comes after the art in the tile and so lies on top of it. A stock of 0 gives the veil, 1 gives
 * "1 left", 2 gives "2 left" and 3 gives neither. HOLO doesn't depend on stock; it sits on the
 * left and the count on the right, so both fit.
 */
function Marks({ product: { is_holographic, stock } }: { product: ShopProduct }) {
  return (
    <>
      {stock <= 0 && (
        <View style={styles.veil}>
          <Txt kind="label" weight="800" color="#ffffff" style={styles.soldOut}>
            {t("shop.soldOutCaps")}
          </Txt>
        </View>
      )}
      {!!is_holographic && <Mark text="HOLO" color="#ffffff" style={styles.holo} />}
      {stock > 0 && stock <= 2 && (
        <Mark text={`${stock} left`} color="#1c1204" style={styles.left} />
      )}
    </>
  );
}

type MarkProps = { text: string; color: Color; style: ViewStyle };

/**
 * The shared `mark` style sets neither side nor background, so `style` has to bring both.
 */
const Mark = ({ text, color, style }: MarkProps) => (
  <Txt kind="caption" weight="800" color={color} style={[styles.mark, style]}>
    {text}
  </Txt>
);

/**
 * Drawn only while there is stock. With none in the basket it is a single Add button, and from the
 * first one on a minus, the figure and a plus.
 */
function Amount({ product }: { product: ShopProduct }) {
  const { quantity, isAll, add, takeOne } = useInBasket(product);
  if (!quantity) {
    return (
      <Button
        small
        label={t("shop.add")}
        accessibilityLabel={`${t("shop.add")} ${product.name}`}
        onPress={add}
      />
    );
  }
  // Here `quantity` isn't 0, so the minus always has something to take and needs no disabled
  // state; the plus stops at `isAll`. The figure is a polite live region, so a screen reader tells
  // the new amount after a press.
  return (
    // A finger that meets the figure doesn't mean the card behind it.
    <Row onStartShouldSetResponder={() => true}>
      <IconButton
        filled
        box={32}
        size={16}
        icon="minus"
        label={`One ${product.name} less`}
        onPress={takeOne}
      />
      <Txt kind="label" weight="800" align="center" tabular aria-live="polite" style={styles.count}>
        {quantity}
      </Txt>
      <IconButton
        filled
        box={32}
        size={16}
        icon="plus"
        label={`One more ${product.name}`}
        disabled={isAll}
        onPress={add}
      />
    </Row>
  );
}

/**
 * Two tiles take 96.8% of the row, and the 3.2% left over is the space between them. `foot` is at
 * least as high as the 32 of the round buttons, and `count` has a least width, so the row stays
 * steadier as the amount changes.
 */
const styles = StyleSheet.create({
  // Two to a row, and one that is left over stays as wide.
  tile: { width: "48.4%", padding: space.s },
  art: { borderRadius: radius.s, overflow: "hidden" },
  texts: { paddingTop: space.s, paddingHorizontal: space.xxs },
  foot: { minHeight: 32, alignContent: "center" },
  count: { minWidth: 26 },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "rgba(0,0,0,0.62)",
  },
  soldOut: { letterSpacing: 1.2 },
  mark: {
    position: "absolute",
    top: space.xs,
    paddingHorizontal: space.s,
    paddingVertical: space.xxs,
    borderRadius: radius.s,
    overflow: "hidden",
  },
  holo: { left: space.xs, backgroundColor: "#7c3aed" },
  left: { right: space.xs, backgroundColor: "#ffb84d" },
});
