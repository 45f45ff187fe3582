export { BookingDayScreen as default } from "@/features/dojo/bookings/BookingDayScreen";
