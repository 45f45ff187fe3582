/** Words, and between them the panels of a step as pictures: "[0 4]" draws the first and the last panel. */
const pieces: Record<string, string> = {
  twists:
    "Your hips turn away from the screen: after [1] the left foot crosses to [3], and the right one follows behind it to [0]. Keep your weight low, and turn back with the next centre step [2].",
  brackets:
    "One foot presses two panels at once, [0 2] or [2 4], with the heel on one and the toes on the other. Aim for the corner where they meet.",
  bracket_runs:
    "Brackets such as [0 2] and [2 4] in turn, without a rest between them. They are won with small steps.",
  crossovers:
    "The left foot steps to [4] in front of the right one, or the right foot to [0]. Look ahead: the way back is part of the pattern.",
};

/**
 * No slug is both here and in the pieces above, so a skill has either segments or plain text. Some
 * slugs use hyphens and others underscores; the lookup needs the exact spelling.
 */
const texts: Record<string, string> = {
  runs: "Single steps at an even speed, left and right in turn.",
  "long-runs":
    "Runs that last for thirty seconds or more. Breathe with the music, and relax your arms.",
  drills: "The same two panels again and again, left and right in turn.",
  jumps: "Both feet land at the same moment.",
  triples: "Three panels at once: a bracket with one foot, a step with the other.",
  jacks: "The same foot on the same panel, several times in a row.",
  "foot-switch": "Two steps on one panel, each with another foot.",
  staircases: "From one side of the pads to the other, panel by panel, and back.",
  side_switch: "Both feet move over to the other pad.",
  stamina: "Hardly a moment to rest from beginning to end.",
  speed_change: "The arrows speed up or slow down, while the music may not.",
  hold_steps: "One foot stays on its panel while the other one goes on.",
};

/** The panels of each row of a pattern, from top to bottom. */
const patterns: Record<string, readonly string[]> = {
  twists: ["1-3-0-2", "3-1-4-2", "1-2-4-0"],
  brackets: ["02-24-02-24", "12-23-12"],
  bracket_runs: ["02-24-12-23", "24-02-24-02"],
  crossovers: ["0-2-4-2", "4-2-0-2"],
  runs: ["0-1-2-3", "4-3-2-1"],
  drills: ["0-2-0-2", "1-3-1-3"],
  jumps: ["04-13-04"],
  triples: ["024-123"],
  jacks: ["2-2-2-2"],
  staircases: ["0-1-2-3-4"],
};

/** What the reference site tells of a skill. Of some it only has the name. */
export function skillTexts(slug: string, pictureOf: (pattern: string) => string) {
  // Splitting by a pattern with a group keeps what the group caught, so words land on even places
  // and panels on odd ones: "after [1] the" becomes "after ", "1", " the". This also holds for a
  // text that starts with a picture, because the split then puts an empty string first. Without
  // its space, "0 2" becomes "02", the form that the rows of a pattern use.
  const segments = pieces[slug]
    ?.split(/\[([^\]]+)\]/)
    .map((text, place) =>
      place % 2
        ? { type: "image", url: pictureOf(text.replaceAll(" ", "")) }
        : { type: "text", text },
    );
  // Whatever is not known about a slug stays undefined instead of failing. The link needs segments
  // or a text; pattern images alone would not bring one.
  return {
    description_segments: segments,
    description_text: texts[slug],
    pattern_images: patterns[slug]?.map(pictureOf),
    source_url: segments || texts[slug] ? `https://piucenter.example/skill/${slug}` : undefined,
  };
}
