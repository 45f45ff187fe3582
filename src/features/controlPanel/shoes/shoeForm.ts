/*
 * Turns a catalog entry into form values, and those values into the multipart body that is sent.
 * The texts are trimmed by shoeFields on the way out, not while they are typed, so the form keeps
 * what stands in its fields. The same shoeFields goes along when an entry is compared with a form.
 */
import { appendPickedImage, appendTexts } from "@/api/forms";
import type { AdminShoe } from "@/api/records/adminShoes";
import { hasTaken } from "@/lib/isSame";
import type { PickedImage } from "@/platform/images";

export const shoeValues = (shoe?: AdminShoe) => ({
  make: shoe?.make ?? "",
  model: shoe?.model ?? "",
  colorway: shoe?.colorway ?? "",
  photo: null as PickedImage | null,
});

type ShoeValues = ReturnType<typeof shoeValues>;

export const shoeFields = ({ make, model, colorway }: ShoeValues) => ({
  make: make.trim(),
  model: model.trim(),
  colorway: colorway.trim(),
});

/**
 * False when both are there, otherwise the message. A make of " " counts as missing, since it is
 * empty once trimmed.
 */
export const checkShoe = ({ make, model }: ShoeValues) =>
  !(make.trim() && model.trim()) && "Make and model are required.";

export function shoeForm(values: ShoeValues) {
  const form = new FormData();
  appendTexts(form, shoeFields(values), ["make", "model", "colorway"]);
  // Without a newly picked photo the body has no photo part.
  if (values.photo) appendPickedImage(form, "photo", values.photo, "shoe.jpg");
  return form;
}

/** Whether an entry is the one that the form describes: there is one for each make, model and colourway. */
export const isShoe = (values: ShoeValues) => (shoe: AdminShoe) =>
  hasTaken(shoeValues(shoe), values, shoeFields);

export const shoeLabel = ({ make, model }: AdminShoe) =>
  [make, model].filter(Boolean).join(" ").trim() || "Unnamed shoe";

export const isDisplay = ({ is_model_display, is_display, display }: AdminShoe) =>
  !!(is_model_display || is_display || display);
