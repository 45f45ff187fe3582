/*
 * Shows the latest linking or import result; its time as key mounts each anew.
 */
import { useStore } from "@/lib/store";
import { Notice } from "@/ui/states";
import { feedback } from "./feedback";

export function LastResult() {
  const result = useStore(feedback);
  return result && <Notice key={result.at} tone={result.tone} text={result.text} />;
}
