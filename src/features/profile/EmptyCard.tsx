import type { ReactNode } from "react";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Card } from "@/ui/Card";
import { EmptyState } from "@/ui/states";

type EmptyCardProps = {
  text: string;
  /** Tells players where their own plays come from. */
  isOwnPlays?: boolean;
  children?: ReactNode;
};

/** In place of a list without entries. */
export const EmptyCard = ({ text, isOwnPlays, children }: EmptyCardProps) => (
  <Card>
    <EmptyState
      title={text}
      {...(isOwnPlays && {
        body: "Your plays come from PIUGame: link it in My Account, then sync.",
        actionLabel: "Open My Account",
        onAction: () => openPath(links.account()),
      })}
    />
    {children}
  </Card>
);
