import { useEffect, useRef, useState } from "react";
import { phoneLocation } from "@/platform/location";
import { moveToPhone, type VenueDraft } from "./draft";
import type { VenueForm } from "./VenueForm";

/** Puts the pin where the phone is, unless the step has been left by the time that this is known. */
export function useOwnPosition({ values, edit }: VenueForm) {
  const [problem, setProblem] = useState<string>();
  const isShown = useRef(false);
  useEffect(() => {
    isShown.current = true;
    return () => {
      isShown.current = false;
    };
  }, []);

  async function find() {
    setProblem(undefined);
    try {
      if (!(await phoneLocation.askPermission())) {
        return setProblem(
          "Location permission is needed to place the pin from your current position.",
        );
      }
      const { coords } = await phoneLocation.current();
      if (isShown.current) edit((now: VenueDraft) => moveToPhone(now, values, coords));
    } catch {
      setProblem("Your location could not be read. Enter the venue manually or try again.");
    }
  }

  return { find, problem };
}
