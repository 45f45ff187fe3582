import type { findLostPhoto as findOnPhone } from "./lostPhoto";

/** A browser ends no page behind its camera. */
export const findLostPhoto: typeof findOnPhone = async () => undefined;
