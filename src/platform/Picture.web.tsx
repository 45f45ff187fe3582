import type { CSSProperties, SyntheticEvent } from "react";
import type { PictureProps } from "./Picture";

const addressOf = (source: PictureProps["source"] | { uri: string }) =>
  typeof source === "object" ? source.uri : String(source);

const setSeen = (visibility: "visible" | "hidden") => (event: SyntheticEvent<HTMLImageElement>) => {
  event.currentTarget.style.visibility = visibility;
};
const show = setSeen("visible");
/** A browser would draw a torn sheet in place of a missing picture. */
const hide = setSeen("hidden");

/** The browser's own element. The library's view draws each picture several times and clips it in a layer of its own. */
export const Picture = ({ source, style, contentFit = "cover" }: PictureProps) => (
  <img
    // Before the address, or it is asked for at once.
    loading="lazy"
    src={addressOf(source)}
    alt=""
    decoding="async"
    onLoad={show}
    onError={hide}
    style={{ ...(style as CSSProperties), objectFit: contentFit }}
  />
);
