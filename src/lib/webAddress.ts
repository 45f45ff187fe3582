const address = /^https?:\/\/[^\s/?#@:.]+(?:\.[^\s/?#@:.]+)+(?::\d+)?(?:[/?#]\S*)?$/i;

/**
 * The web address that somebody has typed, mostly without its "https://", or the one among the words that another app
 * shares with it. Empty for what is none.
 */
export function readWebAddress(typed: string | null | undefined) {
  const text = (typed ?? "").trim();
  const whole = /^https?:\/\//i.test(text) ? text : `https://${text}`;
  return address.test(whole) ? whole : (text.split(/\s+/).find((word) => address.test(word)) ?? "");
}
