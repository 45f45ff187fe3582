import { View } from "react-native";
import { type Space, space } from "./scale";

const gapOf = (size: Space) => () => <View style={{ height: space[size] }} />;

/** What keeps the rows of a `LongList` apart. */
export const gaps = { xs: gapOf("xs"), s: gapOf("s"), m: gapOf("m") };
