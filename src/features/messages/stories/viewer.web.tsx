import { type ComponentProps, lazy, Suspense } from "react";
import type { StoryViewer as Loaded } from "./StoryViewer";

// Asked for as soon as one of the two pages is, which the browser loads ahead. If it doesn't come, they go on without.
const loading = import("./StoryViewer").catch(() => ({
  StoryViewer: (() => null) as typeof Loaded,
}));
const Viewer = lazy(async () => ({ default: (await loading).StoryViewer }));

/** In a file of its own: what two routes share would go into the browser's first load. */
export const StoryViewer = (props: ComponentProps<typeof Loaded>) => (
  <Suspense>
    <Viewer {...props} />
  </Suspense>
);
