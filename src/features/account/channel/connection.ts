/** What a linking attempt ended with. */
export type Outcome = { tone: "success" | "error"; text: string };

/** Reads the link with which the consent page leads back into the app. */
export function readReturn(link: string): Outcome | undefined {
  const query = new URLSearchParams(link.replace(/#.*/s, "").split("?")[1]);
  const message = query.get("youtube_message")?.trim();
  switch (query.get("youtube")) {
    case "connected":
      return { tone: "success", text: message || "YouTube channel connected." };
    case "error":
      return { tone: "error", text: message || "YouTube connection failed." };
    default:
      return undefined;
  }
}
