/**
 * The browser's own list, which also starts with the preferred language.
 */
export const preferredLanguages = () => navigator.languages;
