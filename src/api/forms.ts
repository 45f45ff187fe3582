import { type FileReference, filePart } from "@/platform/filePart";

/** A picture as a picker hands it over: a file on the phone, or in the browser its bytes. */
export type Upload = FileReference | Blob;

/** Adds a file part; a reference brings its own name. */
export function appendFile(form: FormData, field: string, file: Upload, fallbackName: string) {
  if (file instanceof Blob) {
    form.append(field, file, (file as Partial<File>).name || fallbackName);
  } else {
    form.append(field, filePart(file) as unknown as Blob);
  }
}

/** Adds the fields that hold a value, in the order of `names`, as text. */
export function appendTexts<T extends object>(form: FormData, record: T, names: (keyof T)[]) {
  for (const name of names) {
    const value = record[name];
    if (value !== undefined && value !== null) form.append(String(name), String(value));
  }
}

/** A flag goes out as "1" or "0", and only when the record carries it. */
export function appendFlags<T extends object>(form: FormData, record: T, names: (keyof T)[]) {
  for (const name of names) {
    if (record[name] !== undefined) form.append(String(name), record[name] ? "1" : "0");
  }
}
