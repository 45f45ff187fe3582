/** Only the phone can move things off the interface thread. */
export const nativeDriver = process.env.EXPO_OS !== "web";
