import type { ReactNode } from "react";

/** A page of the tab bar. Phones take the covered ones out of the screen. */
export const TabScene = ({ children }: { children: ReactNode }) => children;
