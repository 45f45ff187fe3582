import type { ComponentProps } from "react";
import { links } from "@/shell/links";
import { Screen } from "@/shell/Screen";
import { IconButton } from "@/ui/IconButton";

type PlanPageProps = Omit<ComponentProps<typeof Screen>, "rightExtra"> & {
  /** For a page that is one of many: the arrows lead to its neighbours. */
  onPrev?: () => void;
  onNext?: () => void;
};

/** The frame of the plan's own pages. */
export const PlanPage = ({ onPrev, onNext, ...page }: PlanPageProps) => (
  <Screen
    {...page}
    backTo={links.training({ tab: "plan" })}
    backTitle="the plan"
    rightExtra={
      onPrev && (
        <>
          <IconButton icon="chevron.left" label="Previous day" onPress={onPrev} />
          <IconButton icon="chevron.right" label="Next day" onPress={onNext} />
        </>
      )
    }
  />
);
