import type { ReactNode } from "react";

type TabSceneProps = { children: ReactNode };

/** Around the tab bar with its pages. */
export const TabScenes = ({ children }: TabSceneProps) => children;

/** A page of the tab bar. Phones take the covered ones out of the screen. */
export const TabScene = ({ children }: TabSceneProps) => children;
