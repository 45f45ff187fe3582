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

export function videoPage(src: string) {
  const address = src.replace(/[&"'<>]/g, (character) => codes[character] ?? "");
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
</body>
</html>`;
}
