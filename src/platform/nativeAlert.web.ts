/**
 * False tells the caller to show the alert itself.
 */
export const nativeAlert = () => false;
