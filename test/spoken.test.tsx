/*
 * Opens pages and checks the names in the rendered tree: a named view must say the figures inside
 * it, and the buttons of a list must not share a name. `silentNames` walks down the tree and
 * compares each view's name with what `saidIn` gathers beneath it.
 */
import { act, screen } from "@testing-library/react-native";
import type { JsonElement, JsonNode } from "test-renderer";
import { openApp } from "./openApp";
import { isHidden, nameOf } from "./outline";

const saidBy = (node: JsonNode) =>
  typeof node === "string" ? node : isHidden(node) ? "" : nameOf(node) || saidIn(node);
const saidIn = (node: JsonElement): string => node.children.map(saidBy).join(" ");

/** The names that leave out a figure of what they name. "99+" stands for one that they say. */
function silentNames(node: JsonNode): string[] {
  if (typeof node === "string" || isHidden(node)) return [];
  const name = node.type === "View" && nameOf(node);
  // "1,234." gives "1,234", without the full stop. "99+" gives nothing, as `\b` doesn't let the
  // match end after the first 9.
  const figures = saidIn(node).match(/\d[\d,.]*\b(?!\+)/g) ?? [];
  const isSilent = name && !figures.every((figure) => name.includes(figure));
  return [...(isSilent ? [name] : []), ...node.children.flatMap(silentNames)];
}

test.each(["/", "/leaderboards", "/lists", "/messages", "/tournament/4", "/v1a-voz"])(
  "whoever listens to %s hears all figures",
  async (page) => {
    await openApp(page, "mina");
    await act(() => jest.advanceTimersByTimeAsync(2_000));
    expect(silentNames(screen.toJSON() as JsonElement)).toEqual([]);
  },
);

test.each(["reports", "shoes", "pending-songs", "skill-suggestions"])(
  "each button in the list of %s tells what it is about",
  async (section) => {
    await openApp(`/control-panel?section=${section}`, "admin");
    await act(() => jest.advanceTimersByTimeAsync(2_000));
    const names = screen.getAllByRole("button").map(({ props }) => props.accessibilityLabel);
    // Keeps a name that has stood earlier in the list, so two buttons with one name leave one
    // entry. Buttons without a name are passed over.
    expect(names.filter((name, at) => name && names.indexOf(name) < at)).toEqual([]);
  },
);
