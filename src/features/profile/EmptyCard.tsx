import { EmptyState } from "@/ui/states";

/** In place of a list without entries. */
export const EmptyCard = ({ text }: { text: string }) => <EmptyState title={text} />;
