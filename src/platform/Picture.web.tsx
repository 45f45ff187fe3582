import type { CSSProperties } from "react";
import type { PictureProps } from "./Picture";

const addressOf = (source: PictureProps["source"] | { uri: string }) =>
  typeof source === "object" ? source.uri : String(source);

/** The browser's own element. The library's view draws each picture several times and clips it in a layer of its own. */
export const Picture = ({ source, style, contentFit = "cover" }: PictureProps) => (
  <img
    src={addressOf(source)}
    alt=""
    decoding="async"
    style={{ ...(style as CSSProperties), objectFit: contentFit }}
  />
);
