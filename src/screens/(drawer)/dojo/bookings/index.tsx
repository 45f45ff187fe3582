export { BookingsScreen as default } from "@/features/dojo/bookings/BookingsScreen";
