/*
 * Checks how readLookup tells names from ids.
 */
import { readLookup } from "./lookup";

const id = "0B5C71A0-1111-4222-8333-123456789ABC";

// A leading @ makes even a well-formed id a name.
test.each([
  [" @@mina ", { name: "mina" }],
  ["mina", { name: "mina" }],
  [id, { id }],
  [`@${id}`, { name: id }],
  [`{${id}}`, { name: `{${id}}` }],
  ["  ", { name: "" }],
])("%j means %j", (text, who) => {
  expect(readLookup(text)).toEqual(who);
});
