import { Screen } from "./Screen";

/** The home tab, until its content is built. */
export function HomeFrame() {
  return <Screen scroll={false}>{null}</Screen>;
}
