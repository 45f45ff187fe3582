import type { ComponentProps } from "react";
import { useWindowDimensions } from "react-native";
import { AdminDataRow } from "@/kit/admin/AdminDataRow";
import { Avatar } from "@/ui/Avatar";
import { Button } from "@/ui/Button";

type VenueRowProps = Omit<ComponentProps<typeof AdminDataRow>, "leading" | "title" | "actions"> & {
  person: { username?: string | null; avatar?: string | null };
  /** Beside the name. */
  fact?: string;
  action?: { label: string; icon?: "trash"; disabled?: boolean; onPress: () => void };
};

/** Somebody, what is known of them, and what can be taken from them. */
export function VenueRow({ person, fact, action, ...row }: VenueRowProps) {
  const { width, fontScale } = useWindowDimensions();
  const name = `@${person.username || "Unknown"}`;
  const title = fact ? `${name} • ${fact}` : name;
  return (
    <AdminDataRow
      {...row}
      title={title}
      // Beside a button, long names and times would be cut off.
      stackActions={!!action?.icon && width / fontScale < 380}
      leading={<Avatar image={person.avatar} size={40} letterOf={person.username || "?"} />}
      actions={
        action && (
          <Button
            small
            variant={action.icon ? "danger" : "quiet"}
            icon={action.icon}
            label={action.label}
            accessibilityLabel={`${action.label}: ${title}`}
            disabled={action.disabled}
            onPress={action.onPress}
          />
        )
      }
    />
  );
}
