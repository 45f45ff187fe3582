import { Children, Fragment, type ReactNode } from "react";
import { Card } from "./Card";
import { Rule } from "./Rule";

/** A card of rows, with lines between them. */
export const SettingsCard = ({ children }: { children: ReactNode }) => (
  <Card padded={false}>
    {Children.map(children, (row, index) => (
      <Fragment>
        {index > 0 && <Rule />}
        {row}
      </Fragment>
    ))}
  </Card>
);
