import type { HighlightCircle, StatusNote, StoryHighlights } from "@/api/records/stories";

/** The words of a status note; empty without one. */
export const getNoteContent = (note: StatusNote | null | undefined) =>
  (note?.content || note?.text || "").trim();

export type Circle = HighlightCircle & { user: { id: string } };

const hasUser = (circle: HighlightCircle | null | undefined): circle is Circle =>
  !!circle?.user?.id;

/** Everybody with a story or a note, each once, the viewer first. */
export function circlesOf({ me, circles }: StoryHighlights): Circle[] {
  const own = hasUser(me) ? [{ ...me, is_self: true }] : [];
  const others = (circles ?? [])
    .filter(hasUser)
    .filter(({ has_story, is_self, note }) => has_story || is_self || getNoteContent(note));
  const known = new Set<string>();
  return [...own, ...others].filter(({ user }) => !known.has(user.id) && known.add(user.id));
}
