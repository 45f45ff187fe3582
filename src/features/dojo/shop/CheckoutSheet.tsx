/*
 * Asks for the delivery or collection details and starts the payment. Items, way, country and
 * typed details are put together into one order body, which goes to useCheckout on render and to
 * `write` on the press. The quote decides the rest: the amount, the problems that bar payment and
 * whether postage is possible. A basket that is empty while the sheet is open counts as ordered,
 * and the sheet then closes itself.
 */
import { useEffect } from "react";
import { t } from "@/i18n/texts";
import { errorText } from "@/lib/errors";
import { formatPence } from "@/lib/money";
import { BottomSheet } from "@/ui/BottomSheet";
import { Button } from "@/ui/Button";
import { Chips } from "@/ui/Chips";
import { Field } from "@/ui/Field";
import { FieldFrame } from "@/ui/FieldFrame";
import { QueryView } from "@/ui/QueryView";
import { Row } from "@/ui/Row";
import { ErrorLine, Notice } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { Problems, type Purchase, Total } from "./BasketSheet";
import { canDeliver, hasProblems } from "./basketItems";
import { checkoutBody, type Details, detailsReady } from "./checkout";
import { useDetails } from "./shopping";
import { useCheckout } from "./useCheckout";

type CheckoutSheetProps = {
  purchase: Purchase;
  visible: boolean;
  onClose: () => void;
  /**
   * The country is part of the purchase and not of the typed details, so a change goes up to the
   * parent.
   */
  onCountry: (code: string) => void;
};

export const CheckoutSheet = (props: CheckoutSheetProps) => (
  <BottomSheet
    motion="slide"
    visible={props.visible}
    onClose={props.onClose}
    title={props.purchase.fulfilment === "ship" ? "Delivery details" : "Collection details"}
    maxHeight="92%"
  >
    <Content {...props} />
  </BottomSheet>
);

/** Gone once the sheet is closed, so that a failure that arrives later is told where the buyer then is. */
function Content({ purchase, visible, onClose, onCountry }: CheckoutSheetProps) {
  const { items, fulfilment, country, quote, price } = purchase;
  const [details, setDetails] = useDetails();
  // Built again on each render, so the press sends what the fields show at that moment.
  const order = checkoutBody(items, fulfilment, country, details);
  // An undefined order tells the hook that the sheet isn't on show, as Content may still be drawn
  // at that time.
  const { write, isPending, error } = useCheckout(visible ? order : undefined, price);
  // Without the test of `visible`, a closed sheet with an empty basket would keep asking to be
  // closed.
  const isOrdered = visible && !items.length;
  // Closing changes the parent's state, which must not happen during a render, hence the effect.
  // It has no dependency list, so it asks again after each render until `visible` turns false.
  useEffect(() => {
    if (isOrdered) onClose();
  });
  const isPosted = fulfilment === "ship";
  // Depends on the quote as well as on the details. While it is false the Pay button is disabled.
  // The hint that something is missing is left out when there is no postage to the country, since
  // the address part already says so.
  const isReady = detailsReady(fulfilment, details, quote.data);
  // Binds one text field to one key of the details, to be spread into a Field: `fieldOf("note")`
  // reads `details.note` and writes that key alone.
  const fieldOf = (name: keyof Details) => ({
    value: details[name],
    // An updater and not an object made from this render's `details`, so that fields filled in the
    // same moment, as by autofill, don't undo one another.
    onChangeText: (text: string) => setDetails((now) => ({ ...now, [name]: text })),
  });
  // Only one notice shows at a time: problems with the basket come before a failed checkout, and
  // an earlier failure is hidden while a new try is pending. The total's label has three cases:
  // collection is free, a possible postage is named with its price, and otherwise it says that the
  // sum is without postage. Payment is barred while the quote is being fetched, as the price may
  // be about to change.
  return (
    <>
      {isPosted ? (
        <Address purchase={purchase} fieldOf={fieldOf} onCountry={onCountry} />
      ) : (
        <Notice
          tone="info"
          text="Collect at London Corvane. We'll notify you when your cards are set aside — bring your Tavoro account and quote the order reference."
        />
      )}
      <Field
        {...fieldOf("contact_email")}
        label={t("shop.contactEmail")}
        placeholder="you@example.com"
        keyboardType="email-address"
        autoCapitalize="none"
      />
      <Field
        {...fieldOf("note")}
        label={t("shop.packerNote")}
        placeholder={t("shop.packerNotePlaceholder")}
        autoCapitalize="words"
        autoCorrect
      />
      <QueryView query={quote} errorText="Could not work out the price.">
        {({ shipping_pence, total_pence }) => (
          <Total
            kind="heading"
            label={
              !isPosted
                ? "Collection · free"
                : canDeliver(quote.data, fulfilment)
                  ? `Postage ${formatPence(shipping_pence)}`
                  : "Without postage"
            }
            value={formatPence(total_pence)}
          />
        )}
      </QueryView>
      {hasProblems(quote.data) ? (
        <Problems quote={quote.data} />
      ) : (
        error && !isPending && <Notice text={errorText(error, "Checkout failed")} />
      )}
      <Button
        large
        label={["Pay", price, "with Square"].filter(Boolean).join(" ")}
        busy={isPending}
        disabled={quote.isFetching || hasProblems(quote.data) || !isReady}
        onPress={() => write(order)}
      />
      {!isReady && canDeliver(quote.data, fulfilment) && (
        <Txt kind="caption" color="textDim" align="center">
          Something above is still missing.
        </Txt>
      )}
      <Txt kind="caption" color="textDim" align="center">
        You'll be taken to Square's secure checkout. Stock is reserved once payment completes.
      </Txt>
    </>
  );
}

type AddressProps = {
  purchase: Purchase;
  /**
   * Content's own binder, handed down so that the address lands in the same details as the email
   * and the note.
   */
  fieldOf: (name: keyof Details) => { value: string; onChangeText: (text: string) => void };
  onCountry: (code: string) => void;
};

/**
 * Drawn for posted orders only. The country chips need at least two countries, as there is nothing
 * to choose with one.
 */
function Address({ purchase, fieldOf, onCountry }: AddressProps) {
  const { country, quote } = purchase;
  const countries = purchase.catalogue.countries ?? [];
  // Undefined if the catalogue doesn't list the country. The postcode's label and example and the
  // postage message then use their fallbacks.
  const chosen = countries.find(({ code }) => code === country);
  // Labels "France" and "Spain" would read "France and Spain"; an empty list gives "the UK".
  const destinations = countries.map(({ label }) => label).join(" and ") || "the UK";
  // Taken out first because its handler gets wrapped: "n1 1aa" is stored as "N1 1AA".
  // `autoCapitalize` only steers the keyboard and leaves pasted text alone. The wrapping handler
  // has to stay after the spread, or the plain one would replace it.
  const postcode = fieldOf("shipping_postcode");
  return (
    <>
      <Txt kind="small" color="textMuted">{`We post from London to ${destinations}.`}</Txt>
      {countries.length > 1 && (
        <FieldFrame label={t("shop.country")}>
          <Row wrap gap="s">
            <Chips
              options={countries.map(({ code, label }) => ({ value: code, label }))}
              value={country}
              onChange={onCountry}
            />
          </Row>
        </FieldFrame>
      )}
      <Field
        {...fieldOf("shipping_name")}
        label={t("shop.fullName")}
        placeholder="Ada Example"
        autoCapitalize="words"
      />
      <Field
        {...fieldOf("shipping_line1")}
        label={t("shop.addressLine1")}
        placeholder="12 Example Road"
        autoCapitalize="words"
      />
      <Field
        {...fieldOf("shipping_line2")}
        label={t("shop.addressLine2")}
        placeholder="Flat 3"
        autoCapitalize="words"
      />
      <Field
        {...fieldOf("shipping_city")}
        label={t("shop.townCity")}
        placeholder={country === "IE" ? "Dublin" : "London"}
        autoCapitalize="words"
      />
      <Field
        {...postcode}
        onChangeText={(text) => postcode.onChangeText(text.toUpperCase())}
        label={chosen?.postcode_label || "Postcode"}
        placeholder={chosen?.postcode_example || "N1 1AA"}
        autoCapitalize="characters"
      />
      {!!quote.data?.shipping_unavailable && (
        <ErrorLine
          error={null}
          fallback={`Postage to ${chosen?.label || "that country"} is not set up yet — choose collection or get in touch.`}
        />
      )}
    </>
  );
}
