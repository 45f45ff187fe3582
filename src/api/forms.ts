import { type FileReference, filePart } from "@/platform/filePart";
import type { PickedImage } from "@/platform/images";

/** An image from a picker: a file reference on the phone, a file in the browser. */
export type Upload = FileReference | Blob;

export function appendFile(form: FormData, field: string, file: Upload, fallbackName: string) {
  if (file instanceof Blob) {
    form.append(field, file, (file as Partial<File>).name || fallbackName);
  } else {
    form.append(field, filePart(file) as unknown as Blob);
  }
}

/** Appends an image that the user has picked. The default name is for one that has none. */
export const appendPickedImage = (
  form: FormData,
  field: string,
  { upload }: PickedImage,
  defaultName = "photo.jpg",
) => appendFile(form, field, upload, defaultName);

/** Appends the fields that have a value, in the order of `names`. */
export function appendTexts<T extends object>(form: FormData, record: T, names: (keyof T)[]) {
  for (const name of names) {
    const value = record[name];
    if (value !== undefined && value !== null) form.append(String(name), String(value));
  }
}

/** Appends flags as "1" or "0", if the record has them. */
export function appendFlags<T extends object>(form: FormData, record: T, names: (keyof T)[]) {
  for (const name of names) {
    if (record[name] !== undefined) form.append(String(name), record[name] ? "1" : "0");
  }
}
