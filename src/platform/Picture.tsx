import { Image } from "expo-image";
import type { ImageStyle } from "react-native";

export type PictureProps = {
  /** An address, or a file that comes with the app. */
  source: string | number;
  style?: ImageStyle;
  contentFit?: "cover" | "contain";
};

/** A picture for lists: it shows as soon as it is there. */
export const Picture = ({ source, ...rest }: PictureProps) => (
  <Image source={source} recyclingKey={String(source)} cachePolicy="memory-disk" {...rest} />
);
