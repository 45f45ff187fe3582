import { playerFeatures } from "./videoPage";

// Browsers that can't share complain of being asked to.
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
