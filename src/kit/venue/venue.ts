/** The one venue whose members use the app, as the service addresses it. */
export const VENUE_SLUG = "london-corvane";

/** How the venue's cabinets begin their names. */
const prefix = "corvane ";

/** A cabinet's name, where everybody knows at which venue it stands. */
export function cabinetName(name: string | null | undefined) {
  const isOurs = name?.toLowerCase().startsWith(prefix);
  return (isOurs ? name?.slice(prefix.length) : name) || "Cabinet";
}
