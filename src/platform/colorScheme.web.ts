/** The browser draws nothing of its own within the app. */
export const setColorScheme = () => {};
