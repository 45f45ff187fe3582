import { createIds } from "./ids.ts";
import { kept } from "./kept.ts";
import type { World } from "./world.ts";

/** What was sent as a file since the start. All other pictures are drawn. */
export const filesOf = kept(() => ({ nextId: createIds("file"), all: new Map<string, Blob>() }));

/** Keeps a picture or the like, and tells its address. */
export function keepFile(world: World, file: Blob) {
  const { nextId, all } = filesOf(world);
  const id = String(nextId());
  all.set(id, file);
  return `/api/files/${id}`;
}
