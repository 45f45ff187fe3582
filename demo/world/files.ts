import { createIds } from "./ids.ts";
import { kept } from "./kept.ts";
import type { World } from "./world.ts";

/** Uploaded files. All other pictures are generated. */
export const filesOf = kept(() => ({ nextId: createIds("file"), all: new Map<string, Blob>() }));

/** Stores an uploaded file and returns its address. */
export function keepFile(world: World, file: Blob) {
  const { nextId, all } = filesOf(world);
  const id = String(nextId());
  all.set(id, file);
  return `/api/files/${id}`;
}

/** The picture of a form, if it has one. */
export function pictureIn(world: World, form: FormData, name = "image") {
  const image = form.get(name);
  return image instanceof Blob ? { image: keepFile(world, image) } : {};
}

/** Those fields that a form has: the others stay as they are. */
export const fieldsIn = <Name extends string, Value>(
  form: FormData,
  names: readonly Name[],
  read: (text: string) => Value,
) =>
  Object.fromEntries(
    names.filter((name) => form.has(name)).map((name) => [name, read(String(form.get(name)))]),
  ) as Partial<Record<Name, Value>>;
