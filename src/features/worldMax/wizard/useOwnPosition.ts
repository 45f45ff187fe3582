/*
 * Reads the phone's position on request and puts it into the venue draft as the pin. A press asks
 * for permission, asks to switch location on, then reads the coordinates. Any step that fails
 * leaves a text, which is kept with the draft of that moment and returned only while the place is
 * unchanged.
 */
import { useEffect, useRef, useState } from "react";
import { phoneLocation } from "@/platform/location";
import { isSamePlace, moveToPhone, type VenueDraft } from "./draft";
import type { VenueForm } from "./VenueForm";

const whatIsMissing = async () =>
  (await phoneLocation.isApproximate())
    ? "Tavoro only gets your approximate location. Allow precise location to place the pin from it."
    : "Location permission is needed to place the pin from your current position.";

/** Puts the pin where the phone is, unless the step has been left by the time that this is known. */
export function useOwnPosition({ values, edit }: VenueForm) {
  const [problem, setProblem] = useState<{ text: string; atPress: VenueDraft }>();
  const isShown = useRef(false);
  // Set to true here and not only initially: strict mode runs effects twice, and the cleanup would
  // leave it false.
  useEffect(() => {
    isShown.current = true;
    return () => {
      isShown.current = false;
    };
  }, []);

  async function find() {
    const fail = (text: string) => setProblem({ text, atPress: values });
    setProblem(undefined);
    try {
      if (!(await phoneLocation.askPermission())) {
        return fail(await whatIsMissing());
      }
      await phoneLocation.askToSwitchOn();
      const { coords } = await phoneLocation.current();
      // The edit gets both the draft of now and the one from the press, as the wait may have been
      // long.
      if (isShown.current) edit((now: VenueDraft) => moveToPhone(now, values, coords));
    } catch {
      fail("Your location could not be read. Enter the venue manually or try again.");
    }
  }

  // Whoever has found another way needs no advice.
  return { find, problem: problem && isSamePlace(values, problem.atPress) && problem.text };
}
