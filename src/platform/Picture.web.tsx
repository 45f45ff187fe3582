import type { CSSProperties, SyntheticEvent } from "react";
import type { PictureProps } from "./Picture";

const addressOf = (source: PictureProps["source"] | { uri: string }) =>
  typeof source === "object" ? source.uri : String(source);

const setSeen = (visibility: "visible" | "hidden") => (event: SyntheticEvent<HTMLImageElement>) => {
  event.currentTarget.style.visibility = visibility;
};
const show = setSeen("visible");
const fadeIn = (duration: number) => (event: SyntheticEvent<HTMLImageElement>) => {
  show(event);
  event.currentTarget.animate({ opacity: [0, 1] }, duration);
};
/** Or the browser shows its broken-image icon. */
const hide = setSeen("hidden");

/** A plain `img`: the library's view renders each picture several times, in a layer of its own. */
export const Picture = ({ source, style, contentFit = "cover", onEnd, ...rest }: PictureProps) => (
  <img
    // Must come before `src`, or the image loads at once.
    loading={rest.canBeCaptured ? "eager" : "lazy"}
    src={addressOf(source)}
    alt=""
    decoding="async"
    onLoad={(event) => {
      (rest.fadeMs ? fadeIn(rest.fadeMs) : show)(event);
      onEnd?.();
    }}
    onError={(event) => {
      hide(event);
      rest.onFail?.();
      onEnd?.();
    }}
    style={{
      // Between four edges, an `img` would keep its own size.
      ...(style?.position === "absolute" && { width: "100%", height: "100%" }),
      ...(style as CSSProperties),
      objectFit: contentFit,
    }}
  />
);
