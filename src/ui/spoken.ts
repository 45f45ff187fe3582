/** Says words in place of what is drawn. Browsers skip the label of a plain box, so there it counts as a picture. */
export const described = (words: string) => ({
  "aria-label": words,
  // Or phones leave out a plain box, and its words with it.
  collapsable: false,
  ...(process.env.EXPO_OS === "web" && { role: "img" as const }),
});

/** For a group of texts: a screen reader stops once, and says one sentence. */
export const spoken = (sentence: string) => ({ accessible: true, ...described(sentence) });
