export * from '@/data/users/userActivity';
