import 'leaflet/dist/leaflet.css';

export * from 'leaflet';
