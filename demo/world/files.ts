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
