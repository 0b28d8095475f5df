// The phone's engine has no secure random numbers of its own.
import 'react-native-get-random-values';
