import { startStage } from '.';

const wanted = Number(process.env.PORT ?? 8600);
const webRoot = process.env.WEB_ROOT;

async function startOnFreePort() {
  for (let port = wanted; port < wanted + 100; port++) {
    try {
      return await startStage({ port, webRoot });
    } catch (error) {
      if ((error as NodeJS.ErrnoException).code !== 'EADDRINUSE') throw error;
    }
  }
  return startStage({ webRoot });
}

const stage = await startOnFreePort();
console.log(`\nVelto is at ${process.env.APP_URL ?? stage.url}\nCtrl-C stops it.\n`);
const stop = async () => {
  await stage.close();
  process.exit(0);
};
process.on('SIGINT', stop);
process.on('SIGTERM', stop);
