import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';
import { useLoadingNews } from './useLoadingNews';

export const Spinner = (props: ActivityIndicatorProps) => <ActivityIndicator {...useLoadingNews()} {...props} />;
