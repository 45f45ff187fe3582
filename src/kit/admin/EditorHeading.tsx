import { type ComponentProps, Fragment, type ReactElement } from "react";
import type { Id } from "@/api/address";
import { EarlierEdits } from "@/shell/EarlierEdits";
import { Outcome } from "@/ui/Outcome";

type EditorHeadingProps = {
  editor: ComponentProps<typeof EarlierEdits>["form"] & { item?: { id: Id } };
  spoken: string;
  children: ReactElement;
};

/** Comes into view when a record is to be edited: its list is far below the form. */
export const EditorHeading = ({ editor, spoken, children }: EditorHeadingProps) =>
  editor.item ? (
    <Fragment key={editor.item.id}>
      <Outcome spoken={spoken}>{children}</Outcome>
      <EarlierEdits form={editor} />
    </Fragment>
  ) : (
    children
  );
