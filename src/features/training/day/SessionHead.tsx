/*
 * Heads a session with its icon, its name in the colour of its type, and its text if there is one.
 * The caller adds its own lines as children, which follow in the same column.
 */
import type { ReactNode } from "react";
import type { PlanDayEntry } from "@/api/records/trainingPlans";
import { sessionMeta } from "@/kit/plan/vocabulary";
import { markOf } from "@/ui/colors";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";

type SessionHeadProps = {
  /**
   * Asks only for the fields it draws, so callers can pass any record that has these three.
   */
  session: Pick<PlanDayEntry, "type" | "skipped" | "text">;
  nameKind: "display" | "title";
  /** What else there is to say about it. */
  children: ReactNode;
};

/** What a day's session is called, and what it asks for. */
export function SessionHead({ session, nameKind, children }: SessionHeadProps) {
  const { theme } = useTheme();
  const { icon, label, color } = sessionMeta(session.type);
  // The icon is hidden from screen readers, as the label beside it already names the session.
  return (
    <Row gap="m" align="flex-start">
      <Txt kind="display" aria-hidden>
        {icon}
      </Txt>
      <Column fill gap="xxs">
        <Txt kind={nameKind} color={markOf(theme, color).ink}>
          {session.skipped ? `${label} · skipped` : label}
        </Txt>
        {!!session.text && <Txt>{session.text}</Txt>}
        {children}
      </Column>
    </Row>
  );
}
