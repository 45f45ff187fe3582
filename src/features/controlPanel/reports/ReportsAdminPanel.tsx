import { AdminEmpty } from "@/kit/admin/AdminEmpty";

export const ReportsAdminPanel = () => <AdminEmpty>Coming soon.</AdminEmpty>;
