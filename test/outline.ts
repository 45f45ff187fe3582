/*
 * Turns a rendered tree into indented text, close to what a screen reader would tell. linesOf
 * walks the tree, takes the line of each element from describe, and puts the lines of its children
 * beneath it. outline cuts the result to a limited length.
 */
import type { JsonElement, JsonNode } from "test-renderer";

/**
 * Longer screens are cut: 153 lines become the first 150 and "… and 3 more".
 */
const maxLines = 150;

const textOf = (node: JsonNode): string =>
  typeof node === "string" ? node : node.children.map(textOf).join(" ");

/** False for icons, which are characters of an icon font. */
const canBeRead = (line: string) => /[\p{L}\p{N}\p{P}\p{S}]/u.test(line);

/**
 * Styles may be nested lists with gaps in them, hence flat and the optional access.
 */
export const isHidden = ({ props }: JsonElement) =>
  props["aria-hidden"] === true ||
  props.importantForAccessibility === "no-hide-descendants" ||
  [props.style].flat(9).some((style) => style?.display === "none");

/**
 * The first that is set wins, even an empty string, because ?? passes over just null and
 * undefined.
 */
export const nameOf = ({ props }: JsonElement) =>
  String(props["aria-label"] ?? props.accessibilityLabel ?? props.placeholder ?? "");

/** Role, name, value and state of an element. Empty for plain containers. */
function describe(element: JsonElement) {
  const { type, props } = element;
  const name = nameOf(element);
  // Strictly true, so that false states and a "mixed" checkbox add no word.
  const states = Object.entries(props.accessibilityState ?? {}).filter(([, is]) => is === true);
  return [
    type === "TextInput" ? "field" : (props.role ?? props.accessibilityRole),
    name && `"${name}"`,
    type === "TextInput" && `= "${props.value ?? props.defaultValue ?? ""}"`,
    ...states.map(([state]) => state),
  ]
    .filter(Boolean)
    .join(" ");
}

function linesOf(node: JsonNode): string[] {
  if (typeof node === "string") return canBeRead(node) ? [node] : [];
  // What is hidden shrinks to one line of at most 60 characters, without its structure.
  if (isHidden(node)) {
    const text = textOf(node);
    return canBeRead(text) ? [`(hidden: ${text.trim().slice(0, 60)})`] : [];
  }
  const about = describe(node);
  // The pieces of a Text are joined without spaces: "£" and "5" read as "£5". Elsewhere each child
  // keeps its own lines.
  const inside =
    node.type === "Text"
      ? [node.children.flatMap(linesOf).join("")].filter(canBeRead)
      : node.children.flatMap(linesOf);
  // A container without a description adds no line and no indentation.
  if (!about || !inside.length) return about ? [about] : inside;
  // One line inside goes on the same line, as in `button "Save": Save`. Several are indented by
  // two spaces, which add up level by level.
  return inside.length === 1
    ? [`${about}: ${inside}`]
    : [about, ...inside.map((line) => `  ${line}`)];
}

/** The screen as its users perceive it: one line per text, field and button. */
export function outline(screen: JsonElement) {
  const lines = linesOf(screen);
  const more = lines.length - maxLines;
  return [...lines.slice(0, maxLines), ...(more > 0 ? [`… and ${more} more`] : [])].join("\n");
}
