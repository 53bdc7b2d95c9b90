/** Stands in for a video service: an animation of the video's picture. */
export const videoPage = (id: string) => `<!doctype html>
<html lang="en">
  <meta charset="utf-8" />
  <meta name="viewport" content="width=device-width" />
  <title>Video</title>
  <style>
    body { display: grid; place-items: center; height: 100vh; margin: 0; background: #000 }
    .container { width: 100%; aspect-ratio: 16 / 9; overflow: hidden }
    img { width: 100%; height: 100%; object-fit: cover; animation: look 8s ease-in-out infinite alternate }
    @keyframes look { from { transform: scale(1.6) translateX(15%) } to { transform: scale(1.6) translateX(-15%) } }
  </style>
  <div class="container"><img src="/vi/${encodeURIComponent(id)}/1.jpg" alt="" /></div>
</html>`;
