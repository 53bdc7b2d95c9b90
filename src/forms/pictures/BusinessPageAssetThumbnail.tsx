export { default as BusinessPageAssetThumbnail } from '@/img/business_page_asset.svg';
