export { AcceptDelivery as default } from '@/features/bottles/acceptDelivery/AcceptDelivery';
