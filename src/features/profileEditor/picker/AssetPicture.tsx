/*
 * Draws a gallery picture from its asset, resolving the `url` to a full address first.
 */
import type { ImageStyle } from "react-native";
import { fullImageUrl } from "@/api/images";
import type { GalleryAsset } from "@/api/records/gallery";
import { Picture, type PictureProps } from "@/platform/Picture";

type AssetPictureProps = Pick<PictureProps, "contentFit"> & {
  asset: GalleryAsset;
  style: ImageStyle;
};

export function AssetPicture({ asset, ...rest }: AssetPictureProps) {
  const source = fullImageUrl(asset.url);
  // Without an address nothing is drawn, so a caller that needs the space has to hold it.
  return source && <Picture source={source} {...rest} />;
}
