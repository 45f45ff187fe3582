/**
 * Does nothing for any tap in the browser, so callers need no platform check.
 */
export const lightTap = () => {};
export const mediumTap = () => {};
export const heavyTap = () => {};
export const successTap = () => {};
export const warningTap = () => {};
