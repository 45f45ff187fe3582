type RouteFacts = { segments: readonly string[]; signedIn: boolean };

/** Pages that anybody with the link can open. */
export function isPublicRoute([first, second]: readonly string[]) {
  if (first === "play" || first === "song") return true;
  if (first === "songs") return second === "chart";
  return (first === "battle" || first === "duel") && !!second && second !== "new";
}

export const isSignIn = ([first]: readonly string[]) => first === "(auth)";

/** Where to redirect from the current page, if anywhere. */
export function routeDecision({ segments, signedIn }: RouteFacts) {
  // Signed-in users may use a reset link, too.
  const isReset = isSignIn(segments) && segments[1] === "reset-password";
  if (!signedIn) return isSignIn(segments) || isPublicRoute(segments) ? undefined : "login";
  return isSignIn(segments) && !isReset ? "home" : undefined;
}
