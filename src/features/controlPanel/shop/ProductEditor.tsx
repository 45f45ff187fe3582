/*
 * Edits one card of the shop in a sheet, or creates one when no card is given. useForm holds the
 * values and the edits: a new card is sent whole, an existing one with its edited fields alone.
 * After a save, the cached row takes those fields at once. The art is picked separately and stays
 * in the form as a picture until then.
 */
import { useQueryClient } from "@tanstack/react-query";
import { isSameId } from "@/api/address";
import { knownBefore, lookForNew } from "@/api/lostAnswers";
import type { ShopProduct } from "@/api/records/shop";
import { shopApi } from "@/api/registry";
import { PhotoBox } from "@/kit/photos/PhotoBox";
import { pickPhoto } from "@/kit/photos/pickPhoto";
import { usePicking } from "@/kit/photos/usePicking";
import { FormSheet } from "@/shell/FormSheet";
import { useForm } from "@/shell/useForm";
import { Field } from "@/ui/Field";
import { FieldPair } from "@/ui/FieldPair";
import { Column } from "@/ui/Row";
import { SwitchRow } from "@/ui/SwitchRow";
import { fetchCards, productsQuery, saveRow, showSaved } from "./queries";
import { type CardForm, cardFields, cardForm, isStored } from "./rules";

/**
 * The zero comes first so that a readable price replaces it. A price such as "free" yields no
 * price_pence, and the new card then costs 0.
 */
const newCard = (form: CardForm) => ({ price_pence: 0, ...cardFields(form) });

type ProductEditorProps = {
  /** None for a new one. */
  card?: ShopProduct;
  onClose: () => void;
};

export function ProductEditor({ card, onClose }: ProductEditorProps) {
  const client = useQueryClient();
  const form = useForm({
    name: "shop-card",
    item: card?.id,
    stored: cardForm(card),
    nowOrNever: true,
    present:
      card &&
      (async () => {
        // Reads the card afresh, past the cache. If it has been deleted there is nothing to
        // compare with, and the result is undefined.
        const now = (await fetchCards()).find(({ id }) => isSameId(id, card.id));
        return now && cardForm(now);
      }),
    inputOf: cardFields,
    async save(values, edits) {
      if (!card) return shopApi.adminCreateProduct(newCard(values));
      // The rest may be sold at this moment.
      const fields = cardFields(edits);
      // Android can't send an empty form.
      return Object.keys(fields).length ? saveRow("products", card.id, fields) : undefined;
    },
    // A new card has no cached row to change.
    onSuccess(_, { edits }) {
      if (!card) return;
      // The image is left out, so the row keeps its present art until the list is read again.
      const { image, ...fields } = cardFields(edits);
      showSaved(client, "products", card.id, fields);
    },
    // An existing card needs no search here, as saveRow looks into the list itself after a lost
    // answer. A new one has no id to look for, so it is sought by its fields among the cards that
    // weren't known before. The image is left out of that comparison.
    recover({ values }) {
      if (card) return undefined;
      const known = knownBefore(client.getQueryState(productsQuery.queryKey))?.rows;
      const { image, ...fields } = newCard(values);
      return lookForNew(known, fetchCards, (now) => isStored(fields, now));
    },
  });
  const { name, picture } = form.values;
  // A newly picked picture is previewed in place of the stored one.
  const art = picture?.uri ?? card?.image;
  const picking = usePicking();
  // A pick that brings back nothing leaves the form as it was.
  const pick = async () => {
    const picked = await pickPhoto({ quality: 0.9, name: "card.jpg" });
    if (picked) form.edit({ picture: picked });
  };
  return (
    <FormSheet
      form={form}
      title={card ? "Edit card" : "New card"}
      subtitle={card ? undefined : "Without a price, it costs £0.00."}
      saveLabel="Save"
      canSave={!!name.trim() && !picking.isPicking}
      onClose={onClose}
    >
      <PhotoBox
        photo={art}
        contentFit="contain"
        label="Change the card art"
        prompt="Tap to add card art"
        onPress={() => picking.pick(pick)}
        style={{ height: 140 }}
      />
      <Field label="Name" placeholder="The Apocalypse" {...form.bind("name")} />
      <Field label="Series" placeholder="PHOENIX" {...form.bind("series")} />
      <Field
        multiline
        label="Description"
        placeholder="What makes this card special"
        {...form.bind("description")}
      />
      <FieldPair>
        <Field
          label="Price (£)"
          placeholder="9.00"
          keyboardType="decimal-pad"
          {...form.bind("price")}
        />
        <Field label="Stock" placeholder="3" keyboardType="number-pad" {...form.bind("stock")} />
      </FieldPair>
      <Column>
        <SwitchRow label="Holographic" {...form.toggle("isHolo")} />
        <SwitchRow label="Visible in shop" {...form.toggle("isVisible")} />
      </Column>
    </FormSheet>
  );
}
