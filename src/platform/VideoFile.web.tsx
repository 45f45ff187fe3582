/**
 * Plays a video file with the browser's own controls; `preload="none"` asks it to fetch nothing
 * before playback, and an empty poster is left out.
 */
type VideoFileProps = { uri: string; poster?: string };

export const VideoFile = ({ uri, poster }: VideoFileProps) => (
  // biome-ignore lint/a11y/useMediaCaption: the files come without any
  <video
    src={uri}
    poster={poster || undefined}
    controls
    playsInline
    preload="none"
    style={{ display: "block", width: "100%", height: "100%", backgroundColor: "#000" }}
  />
);
