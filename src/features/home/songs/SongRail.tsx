import type { ReactNode } from "react";
import { Rail } from "@/ui/Rail";
import { space } from "@/ui/scale";

/** Song tiles side by side. */
export const SongRail = ({ children }: { children: ReactNode }) => (
  <Rail contentContainerStyle={{ gap: space.m }}>{children}</Rail>
);
