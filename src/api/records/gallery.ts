/** One picture of the gallery. A sprite is kept as its `url`, a backdrop as its `file`. */
export type GalleryAsset = { file: string; url: string };

export type RevaruGallery = {
  sprites?: readonly GalleryAsset[];
  habitats?: readonly GalleryAsset[];
};
