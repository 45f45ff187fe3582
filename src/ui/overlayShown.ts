import { createContext } from "react";

/** Whether the overlay around a component is on screen and can take the focus; undefined outside of overlays. */
export const OverlayShown = createContext<boolean | undefined>(undefined);
