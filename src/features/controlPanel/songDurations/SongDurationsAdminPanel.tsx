import { AdminEmpty } from "@/kit/admin/AdminEmpty";

export const SongDurationsAdminPanel = () => <AdminEmpty>Coming soon.</AdminEmpty>;
