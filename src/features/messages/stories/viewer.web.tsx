import { type ComponentProps, lazy, Suspense } from "react";
import type { StoryViewer as Loaded } from "./StoryViewer";

// Asked for as soon as one of the two pages is, which the browser loads ahead.
const loading = import("./StoryViewer");
const Viewer = lazy(async () => ({ default: (await loading).StoryViewer }));

/** In a file of its own: what two routes share would go into the browser's first load. */
export const StoryViewer = (props: ComponentProps<typeof Loaded>) => (
  <Suspense>
    <Viewer {...props} />
  </Suspense>
);
