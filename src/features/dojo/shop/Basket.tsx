/*
 * Shows a bar with the basket's count and price, and behind it one of two sheets: the basket or
 * the checkout. The items, the way of fulfilment and the country live in the shared shopping
 * state, while this component only knows which sheet is up. A quote is asked for from those three,
 * and a single `purchase` goes to either sheet, so both show the same price.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { ShopCatalogue } from "@/api/records/shop";
import { t } from "@/i18n/texts";
import { Press } from "@/ui/Press";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { usePageQuery } from "@/ui/usePageQuery";
import { BasketSheet, type Purchase } from "./BasketSheet";
import { countOf, countryOf, itemList, priceOf, setQuantity } from "./basketItems";
import { CheckoutSheet } from "./CheckoutSheet";
import { shopQuoteQuery } from "./queries";
import { useShopping } from "./shopping";

export function Basket({ catalogue }: { catalogue: ShopCatalogue }) {
  // The sheets change this state through updaters that spread the current value, so that a new
  // country, for example, leaves the basket alone.
  const [{ basket, fulfilment, country: chosen }, setShopping] = useShopping();
  const [isOpen, setOpen] = useState(false);
  // Picks the sheet, while `isOpen` says whether it is visible.
  const [isPaying, setPaying] = useState(false);
  const items = itemList(basket);
  const country = countryOf(chosen, catalogue);
  const quote = usePageQuery(shopQuoteQuery(items, fulfilment, country));
  const { isStale, refetch } = quote;
  // May be undefined, and then the bar shows its count without a price.
  const price = priceOf(quote, fulfilment);
  const purchase: Purchase = { catalogue, items, fulfilment, country, quote, price };
  // Leaves `isPaying` as it is, so the sheet that is closing isn't swapped for the other one.
  const close = () => setOpen(false);
  return (
    <>
      {items.length > 0 && (
        <BasketBar
          count={countOf(items)}
          price={price}
          onPress={() => {
            // A quote that has gone stale is asked for again on opening, without holding up the
            // sheet.
            if (isStale) void refetch();
            // Opening starts at the basket, even if the member last closed the checkout.
            setPaying(false);
            setOpen(true);
          }}
        />
      )}
      {isPaying ? (
        <CheckoutSheet
          purchase={purchase}
          visible={isOpen}
          onClose={close}
          onCountry={(code) => setShopping((now) => ({ ...now, country: code }))}
        />
      ) : (
        <BasketSheet
          purchase={purchase}
          visible={isOpen}
          onClose={close}
          onCheckout={() => setPaying(true)}
          onFulfil={(way) => setShopping((now) => ({ ...now, fulfilment: way }))}
          onRemove={(id) =>
            setShopping((now) => ({ ...now, basket: setQuantity(now.basket, id, 0) }))
          }
        />
      )}
    </>
  );
}

type BasketBarProps = { count: number; price: string | undefined; onPress: () => void };

function BasketBar({ count, price, onPress }: BasketBarProps) {
  const { theme } = useTheme();
  // Added to the bar's own margins, since it is positioned absolutely and would otherwise reach
  // under the phone's rounded corners or home indicator.
  const { bottom, left, right } = useSafeAreaInsets();
  // Text on the accent colour; the count reverses the two, with this as its background and the
  // accent as its figure.
  const ink = theme.textOnAccent;
  return (
    <View
      style={[
        styles.place,
        { bottom: bottom + space.m, left: left + space.l, right: right + space.l },
      ]}
    >
      <Press dim={0.85} onPress={onPress} style={[styles.bar, { backgroundColor: theme.accent }]}>
        <View style={[styles.count, { backgroundColor: ink }]}>
          <Txt kind="label" weight="800" color={theme.accent} tabular>
            {count}
          </Txt>
        </View>
        <Txt kind="heading" color={ink} numberOfLines={1} style={styles.label}>
          {t("shop.viewBasket")}
        </Txt>
        <Txt kind="heading" color={ink} tabular>
          {price}
        </Txt>
      </Press>
    </View>
  );
}

/** At the end of the page, so that the bar covers nothing. */
export function BarRoom() {
  // The same condition as for the bar, so the room exists exactly when there is something to make
  // room for. An empty basket gives `false`, which renders nothing.
  const [{ basket }] = useShopping();
  return itemList(basket).length > 0 && <View style={styles.room} />;
}

/**
 * Shared by the bar and the room kept for it, so that a change reaches both.
 */
const barHeight = 52;

/**
 * The bar takes the full width up to 608 and is centred by `place` on wider screens.
 */
const styles = StyleSheet.create({
  place: { position: "absolute", alignItems: "center" },
  bar: {
    flexDirection: "row",
    alignItems: "center",
    gap: space.s,
    width: "100%",
    maxWidth: 608,
    minHeight: barHeight,
    paddingHorizontal: space.l,
    borderRadius: radius.l,
    boxShadow: "0 4px 16px rgba(0,0,0,0.35)",
  },
  count: { minWidth: 28, alignItems: "center", padding: space.xs, borderRadius: radius.full },
  label: { flex: 1 },
  room: { height: barHeight },
});
