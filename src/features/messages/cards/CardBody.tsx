import type { ReactNode } from "react";
import { Picture } from "@/platform/Picture";
import { Column, Row } from "@/ui/Row";
import { radius } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import type { Ground } from "../themes";

type CardBodyProps = {
  ground: Ground;
  picture?: string | number;
  title?: string | null;
  titleLines?: number;
  /** Below the title. */
  children?: ReactNode;
};

/** A title with the picture that goes with it. */
export function CardBody({ ground, picture, title, titleLines = 1, children }: CardBodyProps) {
  return (
    <Row gap="s">
      {picture && (
        <Picture
          source={picture}
          style={{
            flexShrink: 0,
            width: 56,
            height: 56,
            borderRadius: radius.s,
            backgroundColor: ground.line,
          }}
        />
      )}
      {/* The card is as wide as its words ask for. On phones, `fill` asks for nothing. */}
      <Column gap="xs" style={{ flexGrow: 1, flexShrink: 1 }}>
        {!!title && (
          <Txt kind="label" weight="800" color={ground.text} numberOfLines={titleLines}>
            {title}
          </Txt>
        )}
        {children}
      </Column>
    </Row>
  );
}
