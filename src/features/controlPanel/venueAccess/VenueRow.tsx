import type { ComponentProps } from "react";
import { useWindowDimensions } from "react-native";
import { AdminDataRow } from "@/kit/admin/AdminDataRow";
import { Avatar } from "@/ui/Avatar";
import { Button } from "@/ui/Button";

type VenueRowProps = Omit<ComponentProps<typeof AdminDataRow>, "leading" | "actions"> & {
  person: { username?: string | null; avatar?: string | null };
  action?: { label: string; of: string; icon?: "trash"; disabled: boolean; onPress: () => void };
};

/** Somebody, what is known of them, and what can be taken from them. */
export function VenueRow({ person, action, ...row }: VenueRowProps) {
  const { width, fontScale } = useWindowDimensions();
  return (
    <AdminDataRow
      {...row}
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
            accessibilityLabel={`${action.label}: ${action.of}`}
            disabled={action.disabled}
            onPress={action.onPress}
          />
        )
      }
    />
  );
}
