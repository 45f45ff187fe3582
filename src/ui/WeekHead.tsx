import { Row } from "./Row";
import { Txt } from "./Txt";

/** The names of the weekdays above a month, from Monday on. */
export const WeekHead = ({ names }: { names: readonly string[] }) => (
  <Row>
    {names.map((name) => (
      <Txt
        key={name}
        kind="caption"
        color="textDim"
        align="center"
        maxFontSizeMultiplier={1.3}
        style={{ flex: 1 }}
      >
        {name}
      </Txt>
    ))}
  </Row>
);
