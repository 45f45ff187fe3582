/*
 * Shows a tournament as a row with its phase, date and number of matches.
 */
import { View } from "react-native";
import type { TournamentEntry } from "@/api/records/competitions";
import { plural } from "@/lib/labels";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { ItemRow } from "@/ui/ItemRow";
import { Txt } from "@/ui/Txt";
import { phaseAndDate } from "./labels";

/** A tournament that the player entered. Opens it. */
export function TournamentRow({ entry }: { entry: TournamentEntry }) {
  const { tournament, matches } = entry;
  // Without this id the row has nothing to open, and the View around it becomes one accessible
  // element. With it the View steps aside, because grouping would hide the link inside from screen
  // readers.
  const id = tournament?.tournament_id;
  return (
    <View accessible={!id}>
      <ItemRow
        wide
        role="link"
        picture={null}
        title={tournament?.tournament_name || tournament?.name || "Tournament"}
        line={phaseAndDate(entry)}
        right={
          <Txt kind="small" color="textDim" tabular>
            {plural(matches?.length, "match", "matches")}
          </Txt>
        }
        onPress={id ? () => openPath(links.tournament(id)) : undefined}
      />
    </View>
  );
}
