/** Which tool's page is open, by its id: empty for the list of all tools. */
export function activeTool(pathname: string) {
  const id = pathname.replace(/^\/tools\/?/, "").replace(/\/$/, "");
  try {
    return decodeURIComponent(id);
  } catch {
    return id;
  }
}
