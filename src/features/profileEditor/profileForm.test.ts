/*
 * Checks how a user record becomes the texts of the form, how edits become the body of a save, and
 * which dates of birth are refused. The edits are held against one baseline, so the values of the
 * sample user decide what counts as unchanged.
 */
import type { User } from "@/api/records/account";
import { buildDirtyPayload, userToForm, validateDob } from "./profileForm";

/**
 * Picked for its edges: a null, an age of 0 that mustn't pass for missing, a 1 for true and no
 * weight.
 */
const user = {
  id: "1",
  username: "mina",
  email: "mina@players.example",
  gender: null,
  nationality: "jp",
  show_age: 1,
  age: 0,
  height_cm: 172.5,
} satisfies User;
const baseline = userToForm(user);

test("a record becomes texts", () => {
  expect(baseline).toMatchObject({
    gender: "",
    age: "0",
    height_cm: "172.5",
    weight_kg: "",
    show_age: true,
  });
  // A number where a text belongs is dropped, not shown.
  expect(userToForm({ ...user, description: 5 as never, show_age: 0 })).toMatchObject({
    description: "",
    show_age: false,
  });
  expect(userToForm(null)).toMatchObject({ email: "", age: "", show_age: false });
});

// Edits on the left, the body on the right. `1.2.3` is read up to its second point.
test.each([
  [{}, {}],
  [{ email: " MINA@players.example " }, {}],
  [{ email: "mina@players.example" }, { email: "mina@players.example" }],
  [{ email: " New@Mail.example" }, { email: "new@mail.example" }],
  [{ email: "" }, { email: "" }],
  [{ nationality: "JP" }, { nationality: "JP" }],
  [{ description: " Hi " }, { description: " Hi " }],
  [{ age: "" }, {}],
  [{ age: "31" }, { age: 31 }],
  [{ height_cm: "." }, {}],
  [
    { height_cm: "172.", weight_kg: "1.2.3" },
    { height_cm: 172, weight_kg: 1.2 },
  ],
  [{ show_age: false }, { show_age: false }],
])("%o is sent as %o", (edits, changes) => {
  expect(buildDirtyPayload(edits, baseline)).toEqual(changes);
});

/**
 * In UTC like the check itself, or the two could disagree around New Year.
 */
const year = new Date().getUTCFullYear();
const wrongYear = `Year must be between 1900 and ${year}.`;

// Only the year is compared with today, so the last day of this year passes even if it lies ahead.
test.each([
  ["", ""],
  ["  ", ""],
  ["1999-04-30", ""],
  ["2024-02-29", ""],
  [`${year}-12-31`, ""],
  ["1999-4-30", "Use YYYY-MM-DD format."],
  ["1999-04-3", "Use YYYY-MM-DD format."],
  ["1999-04-30T00:00:00", "Use YYYY-MM-DD format."],
  ["2023-02-29", "Not a real date."],
  ["1999-13-01", "Not a real date."],
  ["1999-00-10", "Not a real date."],
  ["1999-04-00", "Not a real date."],
  ["0050-01-01", "Not a real date."],
  ["1899-12-31", wrongYear],
  [`${year + 1}-01-01`, wrongYear],
])("the date of birth %j: %j", (day, message) => {
  expect(validateDob(day)).toBe(message);
});
