import type { ReactNode } from "react";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import type { Ground } from "../themes";

type CardBodyProps = {
  ground: Ground;
  /** Before the title: a picture, a chart's level. */
  left?: ReactNode;
  title?: string | null;
  line?: string | null | false;
  children?: ReactNode;
};

export const CardBody = ({ ground, left, title, line, children }: CardBodyProps) => (
  <Row gap="s">
    {left}
    {/* The card is as wide as its words ask for. On phones, `fill` asks for nothing. */}
    <Column gap="xs" style={{ flexGrow: 1, flexShrink: 1 }}>
      {!!title && (
        <Txt kind="label" weight="800" color={ground.text} numberOfLines={1}>
          {title}
        </Txt>
      )}
      {!!line && (
        <Txt kind="small" color={ground.soft} numberOfLines={2}>
          {line}
        </Txt>
      )}
      {children}
    </Column>
  </Row>
);
