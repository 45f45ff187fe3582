/** The permissions of the player's frame. */
export const playerFeatures = [
  "accelerometer",
  "autoplay",
  "clipboard-write",
  "encrypted-media",
  "gyroscope",
  "picture-in-picture",
  "web-share",
];

const codes: Record<string, string> = {
  "&": "&amp;",
  '"': "&quot;",
  "'": "&#39;",
  "<": "&lt;",
  ">": "&gt;",
};

/** A text between the quotes of an attribute. */
export const inAttribute = (text: string) => text.replace(/[&"'<>]/g, (sign) => codes[sign] ?? "");

/** Scripts for the page below. The phone's web view wants a value at the end of each. */
export const leaveFullscreen = "document.exitFullscreen(); true;";
export const pauseVideo = `document.querySelector("iframe").contentWindow.postMessage(
  JSON.stringify({ event: "command", func: "pauseVideo", args: [] }), "*"); true;`;

/** A page around the player, which has a query in its address. It tells the app when the video fills the screen. */
export function videoPage(src: string) {
  // The player takes no commands unasked.
  const address = inAttribute(`${src}&enablejsapi=1`);
  return `<!doctype html>
<html>
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1.0, maximum-scale=1.0, user-scalable=no">
<style>
html, body { margin: 0; padding: 0; height: 100%; background: #000; overflow: hidden; }
div { position: fixed; inset: 0; }
iframe { width: 100%; height: 100%; border: 0; background: #000; }
</style>
</head>
<body>
<div><iframe src="${address}" allow="${playerFeatures.join("; ")}" referrerpolicy="origin" allowfullscreen></iframe></div>
<script>
document.addEventListener("fullscreenchange", () =>
  ReactNativeWebView.postMessage(document.fullscreenElement ? "fullscreen" : "page"));
</script>
</body>
</html>`;
}
