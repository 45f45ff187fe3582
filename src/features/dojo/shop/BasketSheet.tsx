/*
 * Draws the basket as a bottom sheet: its lines, the choice between post and collection, the
 * totals and the button that leads on to checkout. The sheet holds no basket state of its own.
 * Items, chosen way and quote come in as one Purchase, and each press goes back up through a
 * callback. The lines can be drawn without a quote, while the totals wait for one inside
 * QueryView. Purchase, Problems and Total are exported because the checkout sheet shows the same
 * basket and price.
 */
import type { UseQueryResult } from "@tanstack/react-query";
import { StyleSheet, View } from "react-native";
import type { BasketItem, Fulfilment } from "@/api/groups/shop";
import type { ShopCatalogue, ShopQuote } from "@/api/records/shop";
import { t } from "@/i18n/texts";
import { formatPence } from "@/lib/money";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { useAuth } from "@/shell/session";
import { BottomSheet } from "@/ui/BottomSheet";
import { Button } from "@/ui/Button";
import { Pill } from "@/ui/Pill";
import { Press } from "@/ui/Press";
import { QueryView } from "@/ui/QueryView";
import { Column, Row } from "@/ui/Row";
import { radius, space, touchSize } from "@/ui/scale";
import { Notice } from "@/ui/states";
import { Txt, type TxtProps } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { basketLines, countOf, postageOf } from "./basketItems";
import { CardArt } from "./CardArt";

/** The basket with what it costs, as both of its sheets need it. */
export type Purchase = {
  /**
   * Fills in name, picture and unit price for lines that the quote doesn't cover, and lists the
   * countries to post to.
   */
  catalogue: ShopCatalogue;
  items: BasketItem[];
  fulfilment: Fulfilment;
  country: string;
  /**
   * The whole query and not just its data: the buttons are held back by `isFetching`, and
   * QueryView draws from the query itself.
   */
  quote: UseQueryResult<ShopQuote>;
  /** What the buttons ask for, if it is sure. */
  price: string | undefined;
};

type BasketSheetProps = {
  purchase: Purchase;
  visible: boolean;
  onClose: () => void;
  onCheckout: () => void;
  onFulfil: (way: Fulfilment) => void;
  onRemove: (product: number) => void;
};

export function BasketSheet({ visible, onClose, ...content }: BasketSheetProps) {
  // Adds up quantities, not lines: two of one card and one of another give 3 on the pill. At 0 the
  // pill and the content go, and only the empty text and the link to the orders are left.
  const count = countOf(content.purchase.items);
  return (
    <BottomSheet
      motion="slide"
      visible={visible}
      onClose={onClose}
      head={
        <Row gap="s">
          <Txt kind="title" role="heading">
            {t("shop.basket")}
          </Txt>
          {count > 0 && <Pill color="accent">{String(count)}</Pill>}
        </Row>
      }
      maxHeight="86%"
    >
      {count > 0 ? <Content {...content} /> : <Txt color="textMuted">{t("shop.emptyBasket")}</Txt>}
      <Button
        variant="text"
        role="link"
        label={t("shop.myOrders")}
        onPress={() => {
          // The parent holds `visible`, so the sheet has to ask to be closed; it does so before
          // the orders open.
          onClose();
          openPath(links.shopOrders());
        }}
      />
    </BottomSheet>
  );
}

type ContentProps = Omit<BasketSheetProps, "visible" | "onClose">;

/**
 * Drawn only with something in the basket, so it needs no empty state. The checkout button wants a
 * signed-in user and a quote that isn't being fetched. Problems in the quote don't disable it; the
 * Pay button of the checkout sheet is the one that refuses them.
 */
function Content({ purchase, onCheckout, onFulfil, onRemove }: ContentProps) {
  const { user } = useAuth();
  const { catalogue, items, fulfilment, quote, price } = purchase;
  // Codes GB and IE become "GB / IE" under the choice to post. Without countries nothing is
  // joined, and the fallback "UK" is shown.
  const codes = (catalogue.countries ?? []).map(({ code }) => code).join(" / ");
  return (
    <>
      {basketLines(items, quote.data, catalogue).map((line) => (
        <Line key={line.product_id} line={line} onRemove={() => onRemove(line.product_id)} />
      ))}
      <Row gap="s" align="stretch">
        <Way
          title={t("shop.postToMe")}
          sub={codes || "UK"}
          isChosen={fulfilment === "ship"}
          onPress={() => onFulfil("ship")}
        />
        <Way
          title={t("shop.collect")}
          sub={t("shop.freeAtDojo")}
          isChosen={fulfilment === "collect"}
          onPress={() => onFulfil("collect")}
        />
      </Row>
      <View style={styles.totals}>
        <QueryView query={quote} errorText="Could not work out the price.">
          {(priced) => <Totals quote={priced} fulfilment={fulfilment} />}
        </QueryView>
      </View>
      <Button
        large
        label={user ? ["Checkout", price].filter(Boolean).join(" · ") : "Sign in to buy"}
        disabled={!user || quote.isFetching}
        onPress={onCheckout}
      />
    </>
  );
}

/**
 * Derived from what basketLines returns, so a change of its result shows up here as a type error.
 */
type LineProps = { line: ReturnType<typeof basketLines>[number]; onRemove: () => void };

/**
 * Prices may be missing: a line that the quote doesn't cover has no `line_pence`, and no
 * `unit_pence` either if the catalogue lacks the product. The tests are against undefined, so a
 * price of 0 is still shown. The line's total is the one from the quote and isn't multiplied out
 * here.
 */
function Line({ line, onRemove }: LineProps) {
  return (
    <Row gap="m">
      <View style={styles.thumbnail}>
        <CardArt isSmall name={line.name} image={line.image} />
      </View>
      <Column fill>
        <Txt kind="label" numberOfLines={2}>
          {line.name}
        </Txt>
        <Txt kind="small" color="textMuted" tabular>
          {line.qty}
          {line.unit_pence !== undefined && ` × ${formatPence(line.unit_pence)}`}
        </Txt>
      </Column>
      <Column align="flex-end">
        {line.line_pence !== undefined && (
          <Txt kind="label" weight="800" tabular>
            {formatPence(line.line_pence)}
          </Txt>
        )}
        <Button
          small
          variant="text"
          label={t("common.remove")}
          accessibilityLabel={`${t("common.remove")} ${line.name}`}
          onPress={onRemove}
        />
      </Column>
    </Row>
  );
}

type WayProps = { title: string; sub: string; isChosen: boolean; onPress: () => void };

/**
 * One of the two choices. `chosen` comes second in the style list, so its border colour wins over
 * the plain one.
 */
function Way({ title, sub, isChosen, onPress }: WayProps) {
  const ways = useThemedStyles(makeWays);
  return (
    <Press selected={isChosen} onPress={onPress} style={[ways.way, isChosen && ways.chosen]}>
      <Txt kind="label" weight="700" color={isChosen ? "accent" : "text"}>
        {title}
      </Txt>
      <Txt kind="caption" color="textMuted" numberOfLines={1}>
        {sub}
      </Txt>
    </Press>
  );
}

/**
 * Gets a loaded quote, as QueryView calls it only with data. The total is the quote's own
 * `total_pence`, not a sum of the rows above. With `shipping_pence` at 0 the postage row reads
 * "Free", but "Not available" if the basket is to be posted and the quote has
 * `shipping_unavailable`.
 */
const Totals = ({ quote, fulfilment }: { quote: ShopQuote; fulfilment: Fulfilment }) => (
  <Column gap="s">
    <Total label={t("shop.cards")} value={formatPence(quote.items_pence)} />
    <Total {...postageOf(quote, fulfilment)} />
    <Total kind="heading" label={t("shop.total")} value={formatPence(quote.total_pence)} />
    <Problems quote={quote} />
  </Column>
);

/** Why the shop won't sell the basket as it is. */
export const Problems = ({ quote }: { quote: ShopQuote | undefined }) =>
  !!quote?.problems?.length && (
    <Notice
      stay
      text={quote.problems
        .map(({ name, reason }) => `⚠ ${name || "An item"}: ${reason}`)
        .join("\n")}
    />
  );

type TotalProps = { label: string; value: string; kind?: TxtProps["kind"] };

/**
 * A label of the default `body` kind is muted; any other kind, such as `heading`, gets the full
 * text colour. The label may shrink, so a long one wraps instead of pushing the amount out of the
 * row.
 */
export const Total = ({ label, value, kind = "body" }: TotalProps) => (
  <Row gap="m" justify="space-between">
    <Txt kind={kind} color={kind === "body" ? "textMuted" : "text"} style={styles.shrink}>
      {label}
    </Txt>
    <Txt kind={kind} tabular>
      {value}
    </Txt>
  </Row>
);

/**
 * Nothing here depends on the theme, so these are built once, when the module loads. The colours
 * of the two ways do, which is why makeWays goes through useThemedStyles.
 */
const styles = StyleSheet.create({
  thumbnail: { width: 76 },
  // As high as the totals, so that nothing jumps while they are worked out.
  totals: { minHeight: 85, justifyContent: "center" },
  shrink: { flexShrink: 1 },
});

/**
 * The plain state already has a border of 1, and `chosen` changes colours only, so switching
 * between the ways doesn't shift the layout.
 */
const makeWays = (theme: Theme) =>
  StyleSheet.create({
    way: {
      flex: 1,
      minHeight: touchSize,
      gap: space.xxs,
      padding: space.m,
      borderRadius: radius.m,
      borderWidth: 1,
      borderColor: theme.border,
    },
    chosen: { borderColor: theme.accent, backgroundColor: theme.accentTint },
  });
