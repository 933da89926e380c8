export { AddBottlesActionSearchScreen as default } from '@/features/actionQueue/addSearch/AddBottlesActionSearchScreen';
