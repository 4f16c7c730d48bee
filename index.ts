import { registerRootComponent } from 'expo';
import { App } from '@/app/App';
import { startServices } from '@/app/startServices';

startServices();
registerRootComponent(App);
