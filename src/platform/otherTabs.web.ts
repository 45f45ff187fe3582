/** Tabs share one store. Reloads this one when another changes the value of the key. */
export function reloadWithOtherTabs(key: string) {
  window.addEventListener("storage", (change) => {
    // No key means that the whole store was cleared.
    if (change.key === key || change.key === null) location.reload();
  });
}
