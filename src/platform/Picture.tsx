import { Image } from "expo-image";
import type { ImageStyle } from "react-native";

export type PictureProps = {
  /** A URL, or a bundled asset. */
  source: string | number;
  style?: ImageStyle;
  contentFit?: "cover" | "contain";
};

/** An image for lists, without a fade: recycled rows would fade again and again. */
export const Picture = ({ source, ...rest }: PictureProps) => (
  <Image source={source} recyclingKey={String(source)} cachePolicy="memory-disk" {...rest} />
);
