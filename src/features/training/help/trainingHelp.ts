/**
 * Holds the help texts of the training page, keyed by topic, and derives the type of those keys
 * from the texts themselves. A topic travels as a plain key: `HelpButton`, `HelpSection` and
 * `HelpTile` hand it to `onHelp`, and `HelpSheet` looks up its content and draws each section as a
 * card. The texts are fixed and compute nothing, so a number changed here changes what players
 * read and not how a figure is reckoned. Within a topic each `label` must be unique, because the
 * sheet uses it as the React key of its card as well as its heading.
 */
type HelpSection = { label: string; body: string };

/**
 * The shape that `satisfies` checks each topic against, without widening the type of the object. A
 * topic that lacks a field or misspells one fails to compile, yet the keys stay known by name for
 * `HelpTopic`. Several topics describe the same reckoning and have to be changed together: the 28
 * days of Base Skill and the 7 of Current Form return in "Form vs Base", and the average load is
 * explained both under its own topic and under Chronic Clears, as a division by the number of
 * clears.
 */
type HelpContent = {
  /**
   * Read in two places: as the heading of the sheet, and as the hint of `HelpButton`, where a
   * screen reader may speak it before anything is opened. It should therefore make sense without
   * the subtitle.
   */
  title: string;
  /**
   * Shown in the sheet alone, so nothing that a player needs before opening the help should be put
   * here.
   */
  subtitle: string;
  /**
   * Drawn in the order given; an empty list would leave a sheet with a title and subtitle only. In
   * the zone topic the order runs from the highest ratio down, and the ranges join without
   * overlap: 150 and up, 100 to 149, 80 to 99, 50 to 79, 1 to 49. A form of 120 on a base of 100
   * makes 120%, which falls in the second. The last two states, Calibrating and Idle, rest on how
   * much recent play there is and not on a percentage, so they stand outside that scale.
   */
  sections: readonly HelpSection[];
};

/** What each figure of the training page measures, how it comes about, and how a player can move it. */
export const TRAINING_HELP = {
  zone: {
    title: "Training Zones",
    subtitle: "How the system labels your current training state.",
    sections: [
      {
        label: "Overclocked (150%+)",
        body: "The percentages here are your Training Ratio. From 150% on, your recent week is far above your long-term baseline. Such short-term peaks feel great, but they are hard to sustain, and tiredness may follow. Enjoy it, then plan an easier day or two.",
      },
      {
        label: "In The Zone (100% to 149%)",
        body: "Your recent week matches your long-term baseline or beats it. This is the healthiest band for building form: you ask a little more of yourself than usual, and you can keep it up.",
      },
      {
        label: "Cruising (80% to 99%)",
        body: "Your recent week is a little lighter than your baseline, but close enough to keep what you have. You are maintaining your level here rather than pushing its ceiling.",
      },
      {
        label: "Warming Up (50% to 79%)",
        body: "Your recent week is clearly below your baseline. You are finding your rhythm again, though this is not yet enough play to hold your top form. A few more regular days will bring you back up.",
      },
      {
        label: "Cooling Down (1% to 49%)",
        body: "You have played much less in the last week than your baseline suggests. A break does you good, but your sharpness may fade if it goes on. Build the load up again step by step when you are ready.",
      },
      {
        label: "Calibrating (1 to 6 play days)",
        body: "There is too little recent history to trust your ratio yet. That happens when you have just started to sync your scores, when you changed to another mode, or when your plays fall on too few separate days. Keep playing, and your real zone will appear.",
      },
      {
        label: "Idle",
        body: "There is not enough current activity to say where you stand. Either no recent play was synced, or your last ones are so long ago that they no longer count. Your profile rebuilds itself as soon as you log plays again.",
      },
    ],
  },
  training_ratio: {
    title: "Training Ratio",
    subtitle: "How your recent week compares with your longer baseline.",
    sections: [
      {
        label: "Calculation",
        body: "Your ratio is Current Form divided by Base Skill, times 100. With a form of 120 and a base of 100 you are at 120%.",
      },
      {
        label: "Why it matters",
        body: "Around 100% your recent week matches your baseline. Above that you are running hot, below it your week was lighter than usual. The ratio reacts faster than Base Skill does, and still smooths out the noise of a single day.",
      },
      {
        label: "How to push it up",
        body: "Play more this week than you usually do: stronger runs, harder clears or simply more days. You will see the ratio rise within days.",
      },
    ],
  },
  base_skill: {
    title: "Base Skill",
    subtitle: "Your long-term training baseline.",
    sections: [
      {
        label: "In plain English",
        body: "Every song you play adds training-load points: more for harder levels and better results, and a little even for a song you fail. The points are added up for each day. Base Skill smooths the last 28 days with an exponentially weighted moving average (EWMA), in which recent days weigh more.",
      },
      {
        label: "Why it moves slowly",
        body: "It looks at four weeks at once, so one big day will not make it jump. When your Base Skill falls, your recent weeks were lighter than the ones before them.",
      },
      {
        label: "How to grow it",
        body: "Collect more clears, on more days, at levels that mean something to you. Hold that for 2 to 4 weeks, and your baseline follows.",
      },
    ],
  },
  current_form: {
    title: "Current Form",
    subtitle: "Your recent sharpness and momentum.",
    sections: [
      {
        label: "In plain English",
        body: "Current Form takes the same daily points as Base Skill, but smooths them with an EWMA over about the last 7 days. It tells how much you have been training just now.",
      },
      {
        label: "Why it matters",
        body: "No other figure here reacts as quickly. A hot streak shows in it almost at once, and so do a few days off.",
      },
      {
        label: "How to push it up",
        body: "Put in a few strong days this week. The latest days weigh most here, so you will soon see your form rise.",
      },
    ],
  },
  play_days: {
    title: "Play Days",
    subtitle: "How often you have shown up to play.",
    sections: [
      {
        label: "In plain English",
        body: "This is the number of separate days with at least one logged play in the last 56 days, by your local calendar. Twenty songs on one day still count as one day.",
      },
      {
        label: "Why it matters",
        body: "Play Days reward you for being consistent. When the number falls, your calibration and the other figures on this page take longer to become trustworthy.",
      },
      {
        label: "How to grow it",
        body: "Spread your play over more separate days. Even a short visit counts as much as a long one.",
      },
    ],
  },
  avg_play_load: {
    title: "Avg Load / Clear",
    subtitle: "The average difficulty weight of the clears supporting your profile.",
    sections: [
      {
        label: "In plain English",
        body: "This is your Base Skill divided by your smoothed number of clears. It tells how much a typical clear of yours weighs. Take it as a careful baseline of difficulty, and not as a promise that you will pass a level.",
      },
      {
        label: "Why it matters",
        body: "It helps to estimate your comfortable level and the ceiling of what you can pass. It is only one of the things that count there, and never decides alone.",
      },
      {
        label: "How to push it up",
        body: "Go for stronger clears and better grades. Many easy clears pull the average down, because your number of clears then grows faster than your load.",
      },
    ],
  },
  chronic_clears: {
    title: "Chronic Clears",
    subtitle: "Your smoothed weekly clear count.",
    sections: [
      {
        label: "In plain English",
        body: "This is the number of clears per week that you sustain. It is smoothed with an EWMA, so your recent weeks weigh more than older ones.",
      },
      {
        label: "Why it matters",
        body: "Your Avg Load / Clear is divided by this number. If you collect many clears at low difficulty, the count grows and pulls that average down.",
      },
    ],
  },
  sparkline: {
    title: "Form vs Base",
    subtitle: "Reading the trend chart.",
    sections: [
      {
        label: "The filled line",
        body: "The coloured line with the filled area below it is your Current Form: your load over about the last 7 days, smoothed with an EWMA. It moves quickly, up and down with your week.",
      },
      {
        label: "The dashed line",
        body: "The dashed grey line is your Base Skill. It is drawn from the same data, but smoothed over about 28 days, so it moves much more calmly.",
      },
      {
        label: "Reading the gap",
        body: "Where your form lies above your base, your week was harder than your baseline; where it lies below, you are cooling off. The wider the gap, the bigger the change.",
      },
    ],
  },
  likely_pass: {
    title: "Next Target",
    subtitle: "The level you are most likely to break next.",
    sections: [
      {
        label: "How it is picked",
        body: "We look at the levels above your comfortable bracket where you have the most attempts and near-passes, and weigh them by your current form. Your target is the lowest of them where you can expect a clear with a meaningful grade.",
      },
      {
        label: "Confidence",
        body: "High means that you have several recent clears or strong near-passes at that level, and the form to support them. Medium means mixed signals. Low is mostly extrapolated from your other levels, so take it as a stretch goal.",
      },
      {
        label: "Predicted grade",
        body: "The grade chip shows what you can expect to land there at your current form. It is a baseline: on a great run you can beat it.",
      },
      {
        label: "Sample clears",
        body: "These are clears of your own at the target level, with their score and grade. They show that you have been there before.",
      },
    ],
  },
  grade_predictions: {
    title: "Grade Predictions",
    subtitle: "Predicted grade for each level you might attempt.",
    sections: [
      {
        label: "What you are seeing",
        body: "For each level around your comfortable bracket, this is the grade you would most likely land today. It assumes a typical chart of that level, so your favourites may go better and your nemesis worse.",
      },
      {
        label: "How to read it",
        body: "Sky-blue grades (SSS, SSS+) mean that you reach the top of the scoring tier there. Gold ones (SS, SS+) are solid clears. The lower the grade, the closer you are to the edge of passing.",
      },
      {
        label: "Why it matters",
        body: "The drop from level to level shows you where to aim your training. If an SSS+ at one level falls to an A four levels higher, the levels in between are where you can gain the most.",
      },
    ],
  },
  percentile: {
    title: "Percentile",
    subtitle: "Where your average load per clear ranks against everyone else in this mode.",
    sections: [
      {
        label: "In plain English",
        body: "Your Avg Load / Clear is compared with that of every other player of this mode. The percentile is the share of players you are ahead of: at the 80th you are ahead of 80% of them.",
      },
      {
        label: "Why this metric",
        body: "The game gives steeply higher base points to harder levels: 650 at level 20, 880 at level 22 and 1150 at level 24. If you clear harder charts steadily, your average rises in proportion, so it says more about you than the number of your plays would.",
      },
    ],
  },
  milestone: {
    title: "Next Milestone",
    subtitle: "The next average-load bracket above where you are now.",
    sections: [
      {
        label: "In plain English",
        body: "Milestones are thresholds of the average load, each tied to a bracket of levels. Your next one is the smallest jump above your current Avg Load / Clear. When you reach it, the estimates of your comfortable level and of your ceiling both move up.",
      },
      {
        label: "How to close the gap",
        body: "Aim high rather than often. The figure is an average, so one clear at a much harder level moves it more than ten easy clears do.",
      },
    ],
  },
  ceiling: {
    title: "Ceiling",
    subtitle: "The highest level you are likely to clear with effort.",
    sections: [
      {
        label: "In plain English",
        body: "This is the highest level we think you can break with focused effort, given your current form and your Avg Load / Clear. “+2 from comfort” means that it lies two levels above your comfortable bracket.",
      },
      {
        label: "How to push it",
        body: "Play the level just above your comfortable one, and clear it again and again. Nothing raises your ceiling faster.",
      },
    ],
  },
} satisfies Record<string, HelpContent>;

/**
 * A union of the literal keys, such as "zone" or "base_skill", which follows the object by itself:
 * a new entry becomes a valid topic at once, and removing or renaming one makes the places that
 * still name it fail to compile. This works because the object is checked with `satisfies`. Were
 * it annotated as `Record<string, HelpContent>` instead, `keyof` would give plain `string`, a
 * mistyped topic would compile, and `HelpSheet` would fail on reading the title of undefined.
 */
export type HelpTopic = keyof typeof TRAINING_HELP;
