import { Image } from "expo-image";
import type { ImageStyle } from "react-native";

export type PictureProps = {
  /** A URL, or a bundled asset. */
  source: string | number;
  style?: ImageStyle;
  contentFit?: "cover" | "contain";
  /** How long it takes to appear once loaded. Not for lists: their rows are reused, and would fade again and again. */
  fadeMs?: number;
};

/** An image that lists can hold by the hundred. */
export const Picture = ({ source, fadeMs, ...rest }: PictureProps) => (
  <Image
    source={source}
    recyclingKey={String(source)}
    cachePolicy="memory-disk"
    transition={fadeMs}
    {...rest}
  />
);
