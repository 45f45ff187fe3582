import { appendPickedImage } from "@/api/forms";
import type { NewShoe } from "@/api/groups/piugame";
import type { CabinetShoe, ShoeCatalogEntry } from "@/api/records/shoes";
import type { PickedImage } from "@/platform/images";

/** The sheet's content. Typed texts are kept while a catalogue entry is chosen. */
export type ShoeDraft = {
  chosen?: ShoeCatalogEntry;
  typed: { make: string; model: string; colorway: string };
  isCurrent: boolean;
  photo?: PickedImage;
};

/** What a sheet keeps until the pair is added. Nobody has touched the switch yet while it lacks `isCurrent`. */
export type UnsentShoe = Omit<ShoeDraft, "isCurrent"> & Partial<Pick<ShoeDraft, "isCurrent">>;

export const noShoe: UnsentShoe = { typed: { make: "", model: "", colorway: "" } };

export const isComplete = ({ chosen, typed }: ShoeDraft) =>
  !!chosen || !!(typed.make.trim() && typed.model.trim());

function fieldsOf({ chosen, typed, isCurrent }: ShoeDraft): NewShoe {
  const set_current = isCurrent ? "1" : "0";
  if (chosen) {
    const { make, model, colorway, catalog_id } = chosen;
    return {
      make: make ?? "",
      model: model ?? "",
      colorway,
      catalog_id: String(catalog_id),
      set_current,
    };
  }
  return {
    make: typed.make.trim(),
    model: typed.model.trim(),
    colorway: typed.colorway.trim(),
    set_current,
  };
}

/** Whether a pair in the cabinet is what the draft has become. */
export function isShoe(draft: ShoeDraft) {
  const { make, model } = fieldsOf(draft);
  return (shoe: CabinetShoe) => shoe.make === make && shoe.model === model;
}

const formFields = ["make", "model", "colorway", "catalog_id", "set_current"] as const;

/** The request body: JSON or, with a photo, a form without empty fields. */
export function newShoe(draft: ShoeDraft): NewShoe | FormData {
  const shoe = fieldsOf(draft);
  if (!draft.photo) return shoe;
  const form = new FormData();
  for (const name of formFields) {
    const value = shoe[name];
    if (value) form.append(name, value);
  }
  appendPickedImage(form, "photo", draft.photo, "shoe.jpg");
  return form;
}
