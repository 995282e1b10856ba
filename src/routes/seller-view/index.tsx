export { default } from '@/components/fulfilment/SellerDashboard';
