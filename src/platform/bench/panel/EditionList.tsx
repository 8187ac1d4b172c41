import { host, knownEditions } from '../../host';
import { editionAddress } from './addresses';
import './bench.css';

/** In the place of an edition that doesn't exist. */
export const EditionList = () => (
  <div className="bench">
    <main className="bench-editions">
      <h1>There is no edition “{host.edition}”</h1>
      <p>The address may say one of these:</p>
      <ul>
        {knownEditions.map((edition) => (
          <li key={edition}>
            <a href={editionAddress(edition)}>{edition}</a>
          </li>
        ))}
      </ul>
    </main>
  </div>
);
