/** Flat surfaces with light from the side: what recolouring makes of them can be checked. */
export const defaultRoom = `<svg xmlns="http://www.w3.org/2000/svg" width="1200" height="800">
  <defs>
    <linearGradient id="left"><stop stop-color="#efe9dc"/><stop offset="1" stop-color="#b9b2a4"/></linearGradient>
    <linearGradient id="right"><stop stop-color="#a39c8f"/><stop offset="1" stop-color="#d9d2c5"/></linearGradient>
  </defs>
  <rect width="1200" height="800" fill="#ffffff"/>
  <path d="M0 720L700 560 1200 720V800H0z" fill="#7a5a3c"/>
  <path d="M0 60L700 140V560L0 720z" fill="url(#left)"/>
  <path d="M700 140L1200 60V720L700 560z" fill="url(#right)"/>
  <rect x="250" y="200" width="200" height="140" fill="#e8f4ff" stroke="#3a332c" stroke-width="10"/>
  <path d="M350 200V340" stroke="#3a332c" stroke-width="6"/>
  <rect x="150" y="430" width="380" height="190" fill="#5b6b7a"/>
</svg>`;
