/*
 * Reads an archive summary field by field, with nested readers for the highlights and play days it
 * lists.
 */
import type { ArchiveHighlight, Phoenix1ArchiveSummary } from "@/api/records/plays";
import { listOf, recordReader, text } from "@/lib/recordReader";

export const readArchive = recordReader<Phoenix1ArchiveSummary>({
  label: text,
  description: text,
  highlights: listOf(recordReader<ArchiveHighlight>({ song_title: text })),
  play_days: listOf(recordReader({})),
});
