import type { Color } from "./colors";
import { IconButton } from "./IconButton";

type CloseButtonProps = { onPress: () => void; label?: string; color?: Color };

/** In the head of whatever lies over a page. */
export const CloseButton = ({ label = "Close", ...rest }: CloseButtonProps) => (
  <IconButton {...rest} icon="xmark" label={label} size={18} box={32} filled />
);
