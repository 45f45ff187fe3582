/*
 * Shows a duel as one row that can't be pressed, and therefore groups it into a single accessible
 * element.
 */
import { View } from "react-native";
import type { DuelEntry } from "@/api/records/competitions";
import { ItemRow } from "@/ui/ItemRow";
import { dateAndSongs, sides } from "./labels";

export const DuelRow = ({ entry }: { entry: DuelEntry }) => (
  <View accessible>
    <ItemRow wide picture={null} title={sides(entry)} line={dateAndSongs(entry)} />
  </View>
);
