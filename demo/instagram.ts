import { administrator, type Call, refuse } from "./call.ts";
import { instagramOf } from "./world/instagram.ts";
import type { World } from "./world/world.ts";

/** The connection to Instagram, for an administrator. */
export function askedConnection(c: Call, world: World) {
  administrator(c);
  return instagramOf(world).connection ?? refuse(409, "Connect an Instagram account first.");
}

/** Makes an address absolute, as all are that Instagram gives. */
export const absoluteFor = (c: Call) => (address: string) => new URL(address, c.req.url).href;
