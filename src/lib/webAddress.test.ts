/*
 * Checks which typed or shared texts count as a web address: a missing scheme is added, and an
 * address among other words is picked out. What fits neither gives an empty text.
 */
import { readWebAddress } from "./webAddress";

test.each([
  [" https://a.example/mina?x=1 ", "https://a.example/mina?x=1"],
  ["stream.example/mina", "https://stream.example/mina"],
  ["HTTP://A.example:8080", "HTTP://A.example:8080"],
  ["Corvane Dojo\nhttps://maps.example/x?y=1", "https://maps.example/x?y=1"],
  ["mina", ""],
  ["on my channel.", ""],
  ["https://", ""],
  // Other schemes could call, mail or start apps.
  ["tel:+44.20", ""],
  ["mailto:mina@a.example", ""],
  ["javascript:a.b()", ""],
])("the typed address %j is read as %j", (typed, address) => {
  expect(readWebAddress(typed)).toBe(address);
});
