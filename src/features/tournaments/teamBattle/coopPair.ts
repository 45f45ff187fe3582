const asText = (id: unknown) => String(id ?? "").trim();

/**
 * Chooses two players by tapping one after the other. A complete pair is to be submitted; a third player then takes the
 * place of the one who was chosen first.
 */
export function advanceCoopPair(chosen: readonly unknown[], tapped: unknown) {
  const selectedIds = [...new Set(chosen.map(asText).filter(Boolean))].slice(-2);
  const id = asText(tapped);
  const unchanged = { selectedIds, pairToSubmit: null };
  if (!id) return unchanged;
  if (selectedIds.includes(id)) {
    return selectedIds.length === 1 ? { selectedIds: [], pairToSubmit: null } : unchanged;
  }
  const [last] = selectedIds.slice(-1);
  if (!last) return { selectedIds: [id], pairToSubmit: null };
  const pair: [string, string] = [last, id];
  return { selectedIds: pair, pairToSubmit: pair };
}
