import { build } from './build.ts';
import { serve } from './server.ts';

await build();
const { address } = await serve(Number(process.env['PORT'] ?? 8100));
console.log(`
The application is at ${address}
Sign in as membro, lider, equipe, outra or novato, with the password demonstracao.`);
