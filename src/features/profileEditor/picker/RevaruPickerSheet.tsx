/*
 * A bottom sheet that loads the gallery once it is shown and hands the query on to the list of
 * pictures. The mode decides the wording and whether habitats or sprites are counted in the
 * subtitle.
 */
import { useQuery } from "@tanstack/react-query";
import { BottomSheet } from "@/ui/BottomSheet";
import { galleryQuery } from "../queries";
import { Gallery, type GalleryProps } from "./Gallery";

type RevaruPickerSheetProps = Omit<GalleryProps, "query"> & {
  visible: boolean;
  onClose: () => void;
};

/** The gallery, to pick an avatar or a backdrop from. */
export function RevaruPickerSheet({ visible, onClose, ...picker }: RevaruPickerSheetProps) {
  // Nothing is fetched while the sheet is hidden, though pictures cached earlier are still
  // returned.
  const query = useQuery({ ...galleryQuery, enabled: visible });
  const isHero = picker.mode === "hero";
  // Undefined until the gallery is there, which leaves the subtitle out.
  const pictures = isHero ? query.data?.habitats : query.data?.sprites;
  return (
    <BottomSheet
      visible={visible}
      onClose={onClose}
      motion="slide"
      maxHeight="88%"
      scroll={false}
      title={isHero ? "Choose your hero" : "Choose your sprite"}
      subtitle={pictures && `${pictures.length} ${isHero ? "elemental backdrops" : "pixel heroes"}`}
      closeLabel="Close picker"
    >
      {/* Starts anew with another kind of picture. */}
      <Gallery key={picker.mode} query={query} {...picker} />
    </BottomSheet>
  );
}
