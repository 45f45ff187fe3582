/** The native animation driver doesn't exist in the browser. */
export const nativeDriver = process.env.EXPO_OS !== "web";
