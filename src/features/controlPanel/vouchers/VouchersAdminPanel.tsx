import { AdminEmpty } from "@/kit/admin/AdminEmpty";

export const VouchersAdminPanel = () => <AdminEmpty>Coming soon.</AdminEmpty>;
