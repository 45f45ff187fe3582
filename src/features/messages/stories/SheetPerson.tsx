/*
 * Draws one row for a person in a story's sheets: picture, name and age, with room below for what
 * the caller nests. A missing user still gets a row, with the letter U and the name "Player".
 */
import type { ReactNode } from "react";
import type { StoryPerson } from "@/api/records/stories";
import { displayUsername } from "@/kit/people/systemAccount";
import { Age } from "@/ui/Age";
import { Avatar } from "@/ui/Avatar";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { storyAge } from "./storyFacts";

type SheetPersonProps = {
  user: StoryPerson | null | undefined;
  /** When they did it. */
  at: string | null | undefined;
  /**
   * With something nested the picture moves to the top, beside the name; without it the picture is
   * centred on the single line.
   */
  children?: ReactNode;
};

/** Somebody who has seen a story or commented on it. */
export const SheetPerson = ({ user, at, children }: SheetPersonProps) => (
  <QuietBoundary>
    <Row gap="m" align={children ? "flex-start" : "center"}>
      <Avatar image={user?.avatar} size={34} letterOf={user?.username || "U"} />
      <Column fill gap="xxs">
        <Row gap="s">
          <Txt kind="label" numberOfLines={1} style={{ flex: 1 }}>
            {displayUsername(user?.username) || "Player"}
          </Txt>
          <Age of={at} by={storyAge} />
        </Row>
        {children}
      </Column>
    </Row>
  </QuietBoundary>
);
