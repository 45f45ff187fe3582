import { type ComponentProps, use } from "react";
import type { ProfileBody as Loaded } from "./ProfileBody";

let Body: typeof Loaded | undefined;

// Asked for as soon as one of the two pages is, which the browser loads ahead.
const loading = import("./ProfileBody").then((file) => {
  Body = file.ProfileBody;
});

/** In a file of its own: what two routes share would go into the browser's first load. */
export function ProfileBody(props: ComponentProps<typeof Loaded>) {
  // Only if it must: React shows whatever has waited 0.3 s later.
  if (!Body) use(loading);
  return Body && <Body {...props} />;
}
