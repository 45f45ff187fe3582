import { AdminEmpty } from "@/kit/admin/AdminEmpty";

export const EmailAlertsAdminPanel = () => <AdminEmpty>Coming soon.</AdminEmpty>;
