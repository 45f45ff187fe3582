/*
 * Checks two readings of a picture's address. A jacket resolves to a bundled picture or an address
 * to load, while a player's picture is kept only if it lies with the service.
 */
import { ownPicture, resolveJacketSource } from "./jackets";

// The number 7 plays the part of a bundled picture, so a 7 below means that the address was
// matched by its path.
jest.mock("./jacketPictures", () => ({ jacketPictures: new Map([["/jackets/packed.png", 7]]) }));

const service = "https://tavoro.example";

// Port, query, capitals and subdomain don't hinder the match, but the domain must begin at a dot:
// "nottavoro.example" is another site.
test.each([
  [undefined, undefined],
  ["  ", undefined],
  ["jackets/abc.png", `${service}/jackets/abc.png`],
  ["/jackets/abc.png", `${service}/jackets/abc.png`],
  ["/jackets/packed.png", 7],
  [`${service}/jackets/packed.png?v=2`, 7],
  ["HTTPS://www.Tavoro.example:443/jackets/packed.png", 7],
  ["https://old.tavoro.example/jackets/packed.png", 7],
  [`${service}/jackets/abc.png`, `${service}/jackets/abc.png`],
  ["https://nottavoro.example/jackets/packed.png", "https://nottavoro.example/jackets/packed.png"],
  ["https://", "https://"],
  ["data:image/png;base64,AA", "data:image/png;base64,AA"],
])("the jacket %j is shown from %j", (url, source) => {
  expect(resolveJacketSource(url)).toBe(source);
});

// Undefined means that the address names another host or can't be read as a web address. A value
// that isn't text becomes an empty address.
test.each([
  ["/uploads/a.png", "/uploads/a.png"],
  [`${service}/a.png?v=2`, `${service}/a.png?v=2`],
  ["data:image/png;base64,AA", "data:image/png;base64,AA"],
  ["https://theirs.example/a.png", undefined],
  ["https://tavoro.example@theirs.example/a.png", undefined],
  ["https://theirs.example\\.tavoro.example/a.png", undefined],
  ["https:/theirs.example/a.png", undefined],
  ["https://tavoro.example.theirs.example/a.png", undefined],
  ["http:\\\\theirs.example/a.png", undefined],
  ["/\t/theirs.example/a.png", undefined],
  ["\\theirs.example/a.png", undefined],
  [7, ""],
])("what a player names as a picture, %j, is loaded from %j", (url, address) => {
  expect(ownPicture(url)).toBe(address);
});
