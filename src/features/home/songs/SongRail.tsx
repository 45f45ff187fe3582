import type { ReactNode } from "react";
import { Rail } from "@/ui/Rail";

/** Song tiles side by side. */
export const SongRail = ({ children }: { children: ReactNode }) => (
  <Rail contentContainerStyle={{ gap: 10 }}>{children}</Rail>
);
