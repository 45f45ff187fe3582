/*
 * Pins what the slide form sends, when a slide counts as saved and how its row in the list reads.
 * The form cases start from `toValues` and change a single value, so that a failure points at that
 * value.
 */
import { isSaved, slideRow, toFields, toValues } from "./slideForm";

// Empty or unreadable text becomes 0, while negative and broken numbers pass unchanged.
test.each([
  ["", 0],
  ["first", 0],
  ["-3", -3],
  ["2.5", 2.5],
])("the sort order %j is sent as %j", (sort_order, sent) => {
  expect(toFields({ ...toValues(), sort_order }).sort_order).toBe(sent);
});

test.each([
  [" /events/3 ", "/events/3"],
  ["post/3", "post/3"],
  ["dojo.example/open", "https://dojo.example/open"],
])("the link %j is sent as %j", (link, sent) => {
  expect(toFields({ ...toValues(), link }).link).toBe(sent);
});

test("a slide that is edited without a new picture keeps its own, and its emptied texts are cleared", () => {
  const slide = { id: 1, title: "Open day", subtitle: "Come", image: "https://x.example/1.jpg" };
  const fields = toFields({ ...toValues(slide), subtitle: " " });
  expect(fields).toMatchObject({ title: "Open day", subtitle: "", active: true, image: undefined });
});

// Texts are compared as they would be sent, so the spaces around "Open day" do not matter. With a
// new picture, "/1.jpg" is still the old address and "/2.jpg" proves the change.
test("a slide is saved when it has the texts, and another picture if one was sent", () => {
  const slide = { id: 1, title: "Open day", image: "/1.jpg" };
  const image = { uri: "new", upload: { uri: "new", name: "2.jpg", type: "image/jpeg" } };
  expect(isSaved({ ...toValues(slide), title: " Open day " }, slide)(slide)).toBe(true);
  expect(isSaved({ ...toValues(slide), link: "/songs" }, slide)(slide)).toBe(false);
  expect(isSaved({ ...toValues(slide), image }, slide)(slide)).toBe(false);
  expect(isSaved({ ...toValues(slide), image }, slide)({ ...slide, image: "/2.jpg" })).toBe(true);
});

test.each([
  [
    { id: 1, title: "A", link: "/b" },
    { title: "#0 A", detail: "/b", meta: "/b" },
  ],
  [
    { id: 1, title: "A", active: 0 as const, sort_order: 4 },
    { title: "Inactive • #4 A", detail: "—" },
  ],
])("the row of %j", (slide, row) => {
  expect(slideRow(slide)).toMatchObject(row);
});
