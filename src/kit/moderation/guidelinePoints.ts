/**
 * Lists the short rules shown as cards in the guidelines sheet, in the order of this array. The
 * sheet uses each title as its React key, so no two may be the same. This is only the summary; the
 * full text is behind the link below the cards.
 */
export const GUIDELINE_POINTS = [
  {
    title: "Be respectful",
    body: "No harassment, bullying, threats or targeted abuse. Disagree about charts, not about people.",
  },
  {
    title: "No hate",
    body: "Nothing that attacks people for who they are — race, religion, disability, gender, sexuality, age or anything similar.",
  },
  {
    title: "Keep it clean",
    body: "No sexual, pornographic or graphically violent content, and nothing that endangers or sexualises minors.",
  },
  {
    title: "Be yourself and play fair",
    body: "No impersonation, no fake accounts, no fabricated scores or doctored screenshots.",
  },
  {
    title: "Respect privacy",
    body: "Don’t share anyone’s personal information without their consent.",
  },
  {
    title: "No spam",
    body: "No unsolicited ads, scams or repetitive posting. Only upload images you have the right to share.",
  },
];
