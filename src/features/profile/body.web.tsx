import { type ComponentProps, use } from "react";
import type { ProfileBody as Loaded } from "./ProfileBody";

// Asked for as soon as one of the two pages is, which the browser loads ahead.
const loading = import("./ProfileBody").then((file) => file.ProfileBody);
// React would note that only once it has waited, and shows whatever has waited 0.3 s later.
void loading.then((value) => Object.assign(loading, { status: "fulfilled", value }));

/** In a file of its own: what two routes share would go into the browser's first load. */
export function ProfileBody(props: ComponentProps<typeof Loaded>) {
  const Body = use(loading);
  return <Body {...props} />;
}
