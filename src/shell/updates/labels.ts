const kb = 1024;
const mb = kb * kb;

export function formatBytes(bytes: number | undefined) {
  if (!bytes) return "—";
  if (bytes < kb) return `${bytes} B`;
  if (bytes < mb) return `${Math.round(bytes / kb)} KB`;
  return `${(Math.round((bytes / mb) * 10) / 10).toFixed(1)} MB`;
}
