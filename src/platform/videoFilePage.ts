import { inAttribute } from "./videoPage";

/** Scripts of the app for the page below, which may have none of its own. */
export const pauseFile = `document.querySelector("video").pause(); true;`;
export const tellFullscreen = `document.addEventListener("fullscreenchange", () =>
  ReactNativeWebView.postMessage(document.fullscreenElement ? "fullscreen" : "page")); true;`;

const policy = "default-src 'none'; media-src *; img-src * data:; style-src 'unsafe-inline'";

/** A page with nothing but a video. Nothing is loaded before it is played. */
export const videoFilePage = (uri: string, poster = "") => `<!doctype html>
<html>
<head>
<meta charset="utf-8">
<meta http-equiv="Content-Security-Policy" content="${policy}">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1, user-scalable=no">
<style>
html, body { margin: 0; padding: 0; height: 100%; background: #000; overflow: hidden; }
video { display: block; width: 100%; height: 100%; object-fit: contain; background: #000; }
</style>
</head>
<body><video src="${inAttribute(uri)}" poster="${inAttribute(poster)}" controls playsinline preload="none"></video></body>
</html>`;
