import type { SkillChip, SkillSuggestion } from "@/api/records/songs";

type StatusLook = { label: string; tone: "neutral" | "good" | "bad"; detail?: string };

/** How a suggestion's status is worded. One that the app doesn't know shows as it comes. */
export function suggestionStatus({ status, review_note }: SkillSuggestion): StatusLook {
  switch (status) {
    case "pending":
      return {
        label: "Pending review",
        tone: "neutral",
        detail: "An admin will check your complete chip set before it becomes public.",
      };
    case "approved":
      return {
        label: "Approved",
        tone: "good",
        detail: "Your suggestion was approved and the public chips were updated.",
      };
    case "rejected":
      return {
        label: "Needs revision",
        tone: "bad",
        detail: review_note
          ? "Review the note below, adjust the set, and send a fresh suggestion."
          : "Adjust the set and send a fresh suggestion for review.",
      };
    default:
      return { label: status, tone: "neutral" };
  }
}

/** The chips whose name contains the searched text, or whose slug does with its dashes read as spaces. */
export function searchSkills(catalog: readonly SkillChip[], search: string) {
  const text = search.trim().toLowerCase();
  return catalog.filter(
    ({ name, slug }) =>
      name.toLowerCase().includes(text) || slug.toLowerCase().replace(/[_-]/g, " ").includes(text),
  );
}
