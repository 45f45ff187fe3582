import type { Id } from "../address";

/** One colourway of a model, as the staff keep it. */
export type AdminShoe = {
  id: Id;
  make?: string;
  model?: string;
  colorway?: string;
  image_data?: string;
  /** The photo, if there is no `image_data`. */
  photo_url?: string;
  /** Its photo stands for the model. The other two say the same. */
  is_model_display?: boolean;
  is_display?: boolean;
  display?: boolean;
};

export type AdminShoes = { results?: AdminShoe[]; total?: number; total_pages?: number };
