/** The page of a list that a request asks for, and how much there is. */
export function pageOf<T>(
  all: readonly T[],
  { page = "1", limit = "50" }: Record<string, string | undefined>,
) {
  const size = Number(limit);
  const from = (Number(page) - 1) * size;
  return {
    rows: all.slice(from, from + size),
    total: all.length,
    total_pages: Math.ceil(all.length / size),
  };
}
