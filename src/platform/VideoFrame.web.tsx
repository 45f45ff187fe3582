/*
 * Embeds the player's page in an iframe and grants it the listed browser features, without
 * `web-share` where `navigator` has no `share`.
 */
import { playerFeatures } from "./videoPage";

// Browsers without web share warn about it.
const features = playerFeatures.filter((name) => name !== "web-share" || "share" in navigator);

export function VideoFrame({ src }: { src: string }) {
  return (
    <iframe
      title="Video"
      src={src}
      allow={features.join("; ")}
      referrerPolicy="origin"
      allowFullScreen
      style={{ width: "100%", height: "100%", border: 0, backgroundColor: "#000" }}
    />
  );
}
