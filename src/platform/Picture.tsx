import { Image } from "expo-image";
import { type ImageStyle, Image as PlainImage } from "react-native";
import { SERVICE_ORIGIN } from "@/settings";

export type PictureProps = {
  /** A URL, or a bundled asset. */
  source: string | number;
  style?: ImageStyle;
  contentFit?: "cover" | "contain";
  /** How long it takes to appear once loaded; in the reused rows of a list, each time. */
  fadeMs?: number;
  /** For views that are drawn into a file. */
  canBeCaptured?: boolean;
  /** Once it is loaded, or can't be. */
  onEnd?: () => void;
  onFail?: () => void;
};

/** Android loads nothing by `http`, unless the service itself is reached by it, as in development. */
const isSecure = SERVICE_ORIGIN.startsWith("https:");
const securely = (source: PictureProps["source"]) =>
  isSecure && typeof source === "string" ? source.replace(/^http:/i, "https:") : source;

/** An image that lists can hold by the hundred. */
export const Picture = ({
  source: given,
  fadeMs,
  canBeCaptured,
  onEnd,
  onFail,
  ...rest
}: PictureProps) => {
  const source = securely(given);
  const fail = () => {
    onFail?.();
    onEnd?.();
  };
  return canBeCaptured ? (
    // The library's bitmaps live in graphics memory, from where Android can't draw them into a file.
    <PlainImage
      source={typeof source === "string" ? { uri: source } : source}
      resizeMethod="resize"
      resizeMode={rest.contentFit}
      fadeDuration={fadeMs ?? 0}
      onLoadEnd={onEnd}
      onError={fail}
      style={rest.style}
    />
  ) : (
    <Image
      source={source}
      recyclingKey={String(source)}
      cachePolicy="memory-disk"
      transition={fadeMs}
      onLoad={onEnd}
      onError={fail}
      {...rest}
    />
  );
};
