import type { BoardImprovement, BoardImprovements } from "@/api/records/progress";
import { recordReader, text } from "@/lib/recordReader";
import { listFrom, recordFrom } from "@/lib/records";

const readImprovement = recordReader<BoardImprovement>({
  kind: text,
  song_title: text,
  mode: text,
  jacket_url: text,
  player_name: text,
  played_at: text,
  detected_at: text,
});

/** Board moves as `ImprovementsList` takes them, from any of the service's answers that list some. */
export const improvementsFrom = (answer: BoardImprovements) =>
  listFrom(recordFrom(answer).items).map(readImprovement);
