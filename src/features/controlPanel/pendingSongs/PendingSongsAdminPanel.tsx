import { AdminEmpty } from "@/kit/admin/AdminEmpty";

export const PendingSongsAdminPanel = () => <AdminEmpty>Coming soon.</AdminEmpty>;
