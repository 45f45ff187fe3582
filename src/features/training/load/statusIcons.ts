/**
 * Gives the emoji for a status, which has to match a name to the letter.
 */
const icons: Record<string, string> = {
  Overclocked: "🔥",
  "In The Zone": "⚡",
  Cruising: "🎯",
  "Warming Up": "📈",
  "Cooling Down": "❄️",
  Resting: "💤",
  Calibrating: "📡",
};

/**
 * Looks at own keys alone, so that a status such as "constructor" gets the fallback too.
 */
export const statusIcon = (status: string) => (Object.hasOwn(icons, status) ? icons[status] : "🏋️");
