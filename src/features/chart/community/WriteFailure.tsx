import { errorText } from "@/lib/errors";
import { Notice } from "@/ui/states";

/** Why a vote, a note or a tier could not be saved, next to the button that was pressed. */
export const WriteFailure = ({ error }: { error: Error | undefined }) =>
  error && <Notice text={errorText(error, "That did not work.")} />;
