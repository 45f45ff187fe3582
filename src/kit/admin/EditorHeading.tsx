import type { ReactElement } from "react";
import type { Id } from "@/api/address";
import { Outcome } from "@/ui/Outcome";

type EditorHeadingProps = { editor: { item?: { id: Id } }; spoken: string; children: ReactElement };

/** Comes into view when a record is to be edited: its list is far below the form. */
export const EditorHeading = ({ editor: { item }, spoken, children }: EditorHeadingProps) =>
  item ? (
    <Outcome key={item.id} spoken={spoken}>
      {children}
    </Outcome>
  ) : (
    children
  );
