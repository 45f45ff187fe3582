import { ImageChoice } from "@/kit/photos/ImageChoice";
import type { PickedImage } from "@/platform/images";
import { useWrite } from "@/ui/useWrite";
import { photoUpload } from "./photoUpload";

type PhotoChoiceProps = {
  threadId: string;
  photo: PickedImage | undefined;
  onChange: (photo: PickedImage | undefined) => void;
};

/** The photo that a customer will get. */
export function PhotoChoice({ threadId, photo, onChange }: PhotoChoiceProps) {
  // While this is open, the sheet tells of a failed upload. Afterwards a notice does.
  useWrite(photoUpload(threadId));
  return (
    <ImageChoice
      required
      label="Choose photo"
      value={photo}
      onChange={(image) => onChange(image ?? undefined)}
    />
  );
}
