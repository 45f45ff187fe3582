import { AdminEmpty } from "@/kit/admin/AdminEmpty";

export const TrainingPlansAdminPanel = () => <AdminEmpty>Coming soon.</AdminEmpty>;
