/*
 * Changes a valid form a little in each row, to show which rule refuses it.
 */
import { isValidRegistration } from "./registration";

/**
 * Outer spaces don't count in the name and the email, but four spaces do make a password.
 */
const good = { username: " jo ", email: " a@b.c ", password: "    ", confirmation: "    " };

test.each([
  [{}, true],
  [{ username: "x".repeat(31) }, false],
  [{ username: " x " }, false],
  [{ email: "a@b" }, false],
  [{ email: "a@b@c.d" }, false],
  [{ email: "a b@c.d" }, false],
  [{ password: "abc", confirmation: "abc" }, false],
  [{ confirmation: "other" }, false],
])("a registration with %j is valid: %s", (change, valid) => {
  expect(isValidRegistration({ ...good, ...change })).toBe(valid);
});
