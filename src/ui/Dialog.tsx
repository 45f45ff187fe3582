import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { t } from "@/i18n/texts";
import { errorText } from "@/lib/errors";
import { Button } from "./Button";
import { DialogFrame } from "./DialogFrame";
import { useIsFromHere } from "./Rest";
import { Column, Row } from "./Row";
import { space } from "./scale";
import { Notice } from "./states";
import { Txt } from "./Txt";

type DialogProps = {
  title: string;
  text?: string;
  /** The fields. One with `autoFocus` opens the keyboard; its `onSubmitEditing` can confirm. */
  children?: ReactNode;
  confirmLabel: string;
  onConfirm: () => void;
  /** Called by "Cancel", the back key and a tap beside the dialog. The button rests while it is too late to cancel. */
  onClose: () => void;
  /** What has been entered can't be sent yet. */
  disabled?: boolean;
  /** Confirmed, and still on its way. "Cancel" rests for as long, so the write is `nowOrNever`. */
  busy?: boolean;
  /** Why confirming has failed. */
  error?: unknown;
  /** For errors without a message of their own. */
  errorText?: string;
};

/** A few fields over the page. Mounted only while open; questions without a field are `confirmAction`. */
export function Dialog(props: DialogProps) {
  const { title, text, children, busy = false, error, onClose } = props;
  const rests = useIsFromHere(busy);
  return (
    <DialogFrame
      title={title}
      onClose={onClose}
      footer={
        <Row wrap gap="s" justify="flex-end" style={styles.buttons}>
          <Button
            variant="secondary"
            label={t("common.cancel")}
            disabled={rests}
            onPress={onClose}
          />
          <Button
            label={props.confirmLabel}
            disabled={props.disabled}
            busy={busy}
            onPress={props.onConfirm}
          />
        </Row>
      }
    >
      <Column gap="m" rests={rests} style={styles.content}>
        <Column gap="xs">
          <Txt kind="title" role="heading">
            {title}
          </Txt>
          {text && <Txt color="textMuted">{text}</Txt>}
        </Column>
        {children}
        {!!error && !busy && (
          <Notice text={errorText(error, props.errorText ?? "Please try again.")} />
        )}
      </Column>
    </DialogFrame>
  );
}

const styles = StyleSheet.create({
  content: { padding: space.l, paddingBottom: space.xs },
  buttons: { paddingHorizontal: space.l, paddingTop: space.m, paddingBottom: space.l },
});
