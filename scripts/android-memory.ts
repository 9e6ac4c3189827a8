// Android's release build checks and shrinks the whole app in one process. The written project gives that too little memory,
// and the build would stop.
import { AndroidConfig, type ConfigPlugin, withGradleProperties } from 'expo/config-plugins';

const withMemory: ConfigPlugin = (config) =>
  withGradleProperties(config, (mod) => {
    AndroidConfig.BuildProperties.updateAndroidBuildProperty(
      mod.modResults,
      'org.gradle.jvmargs',
      '-Xmx4g -XX:MaxMetaspaceSize=1g',
    );
    return mod;
  });

export default withMemory;
