import { type ComponentProps, type ReactNode, useEffect, useRef } from "react";
import { View, type ViewInstance } from "react-native";
import type { Id } from "@/api/address";
import { AdminFeedback } from "@/kit/admin/AdminFeedback";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Row } from "@/ui/Row";
import { scrollTo } from "@/ui/scrollIntoView";

type RecordFormCardProps = {
  form: {
    item?: { id: Id };
    isSaving: boolean;
    submit: () => void;
    cancel: () => void;
    banner: ComponentProps<typeof AdminFeedback>;
  };
  title: string;
  description: string;
  /** On the button, for a new record. */
  publish: string;
  children: ReactNode;
};

export function RecordFormCard(props: RecordFormCardProps) {
  const { form, title, description, publish, children } = props;
  const card = useRef<ViewInstance>(null);
  const id = form.item?.id;
  const opened = useRef(id);
  useEffect(() => {
    // "Edit" may have been pressed far below.
    if (id !== undefined && id !== opened.current && card.current) scrollTo(card.current, 0);
    opened.current = id;
  }, [id]);
  return (
    <View ref={card}>
      <Card title={title} description={description}>
        {children}
        <Row wrap gap="s">
          <Button
            icon="checkmark"
            label={form.item ? "Save changes" : publish}
            busy={form.isSaving}
            onPress={form.submit}
          />
          {form.item && (
            <Button
              variant="secondary"
              label="Cancel"
              disabled={form.isSaving}
              onPress={form.cancel}
            />
          )}
        </Row>
        <AdminFeedback {...form.banner} />
      </Card>
    </View>
  );
}
