import { Column } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { ProgressAction, type ProgressActionProps } from "./ProgressAction";

type ProgressPromptProps = Omit<ProgressActionProps, "text"> & { text: string; action: string };

/** Stands in for the figures while there are none to show. */
export const ProgressPrompt = ({ text, action, ...rest }: ProgressPromptProps) => (
  <Column gap="xs">
    <Txt kind="small" color="textMuted">
      {text}
    </Txt>
    <ProgressAction {...rest} text={action} />
  </Column>
);
