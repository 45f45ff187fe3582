import { Image } from "expo-image";
import { type ImageStyle, Image as PlainImage } from "react-native";

export type PictureProps = {
  /** A URL, or a bundled asset. */
  source: string | number;
  style?: ImageStyle;
  contentFit?: "cover" | "contain";
  /** How long it takes to appear once loaded. Not for lists: their rows are reused, and would fade again and again. */
  fadeMs?: number;
  /** Only its colours are left. A blur among the styles would need Android 12. */
  blurred?: boolean;
  /** For views that are drawn into a file. */
  canBeCaptured?: boolean;
};

/** An image that lists can hold by the hundred. */
export const Picture = ({ source, fadeMs, blurred, canBeCaptured, ...rest }: PictureProps) =>
  canBeCaptured ? (
    // The library's bitmaps live in graphics memory, from where Android can't draw them into a file.
    <PlainImage
      source={typeof source === "string" ? { uri: source } : source}
      resizeMethod="resize"
      resizeMode={rest.contentFit}
      fadeDuration={fadeMs ?? 0}
      style={rest.style}
    />
  ) : (
    <Image
      source={source}
      recyclingKey={String(source)}
      cachePolicy="memory-disk"
      transition={fadeMs}
      blurRadius={blurred ? 25 : undefined}
      {...rest}
    />
  );
