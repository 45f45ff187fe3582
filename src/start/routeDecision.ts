type RouteFacts = { segments: readonly string[]; signedIn: boolean };

/** Pages that open for everybody who has the link. */
export function isPublicRoute([first, second]: readonly string[]) {
  if (first === "play" || first === "song") return true;
  if (first === "songs") return second === "chart";
  return (first === "battle" || first === "duel") && !!second && second !== "new";
}

export const isSignIn = ([first]: readonly string[]) => first === "(auth)";

/** Where the user has to go instead of the present page, if anywhere. */
export function routeDecision({ segments, signedIn }: RouteFacts) {
  // A reset link works for somebody who is signed in, too.
  const isReset = isSignIn(segments) && segments[1] === "reset-password";
  if (!signedIn) return isSignIn(segments) || isPublicRoute(segments) ? undefined : "login";
  return isSignIn(segments) && !isReset ? "home" : undefined;
}
