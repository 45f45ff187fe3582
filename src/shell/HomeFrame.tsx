import { Screen } from "./Screen";

/** The home tab until its content stands. */
export function HomeFrame() {
  return <Screen scroll={false}>{null}</Screen>;
}
