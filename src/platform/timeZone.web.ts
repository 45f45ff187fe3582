/** Browsers follow the new zone by themselves. */
export const isZoneNew = () => false;
