import { uploadPicture } from "../../media/uploadPicture";

/** A write of its own, since the conversation tells only of a message that has failed. */
export const photoUpload = (threadId: string) => ({
  name: "upload-instagram-photo",
  item: threadId,
  nowOrNever: true,
  failureTitle: "Your photo was not sent",
  mutationFn: uploadPicture,
});
