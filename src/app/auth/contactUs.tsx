export { ContactUs as default } from '@/features/settings/contact/ContactUs';
