import 'expo-router/entry';
import './src/widget/register';
