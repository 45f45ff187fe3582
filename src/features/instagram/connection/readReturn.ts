/** How a login has ended, from the link with which its page leads back into the app. */
export function readReturn(link: string) {
  const query = new URLSearchParams(link.replace(/#.*/s, "").split("?")[1]);
  return {
    isError: query.get("instagram") === "error",
    message: query.get("instagram_message")?.trim() || undefined,
  };
}
