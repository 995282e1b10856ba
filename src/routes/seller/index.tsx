export { default } from '@/components/transactions/SellerDashboard';
