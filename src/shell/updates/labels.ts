/*
 * Writes a byte count in steps of 1024, with a dash for zero or unknown.
 */
import { oneDecimal } from "@/lib/figures";

const kb = 1024;
const mb = kb * kb;

export function formatBytes(bytes: number | undefined) {
  if (!bytes) return "—";
  if (bytes < kb) return `${bytes} B`;
  if (bytes < mb) return `${Math.round(bytes / kb)} KB`;
  return `${oneDecimal(bytes / mb)} MB`;
}
