#!/usr/bin/env bash
# film.sh <folder>: films night.webm of the tea book into that folder. Needs ffmpeg and xvfb, and a game built by ./play or ./test.
set -euo pipefail
folder=$(realpath "$1")
cd "$(dirname "${BASH_SOURCE[0]}")/../../../.."

inputs=()
dotnet build content/Art/recipes/film/film.cs -nologo -v quiet
for shot in yard terraces tree; do
    xvfb-run -a -s "-screen 0 1280x800x24" dotnet run --no-build content/Art/recipes/film/film.cs "$folder" "$shot"
    inputs+=(-i "$folder/$shot.mkv" -f s16le -ar 44100 -ac 2 -i "$folder/$shot.pcm")
done

# One after the other, with the night's music below them. The rate keeps the film under a megabyte.
ffmpeg -v error -y "${inputs[@]}" -ss 16 -i content/Art/audio/1002.ogg -filter_complex "
    [0][1][2][3][4][5]concat=n=3:a=1[picture][noise];
    [picture]scale=640:360:flags=lanczos,setsar=1,fade=out:st=7.6:d=0.4,format=yuv420p[film];
    [noise][6]amix=duration=first:normalize=0:weights=0.8 0.6,alimiter=limit=0.9:level=0,afade=out:st=7.2:d=0.8[sound]" \
    -map '[film]' -map '[sound]' -c:v libvpx-vp9 -crf 36 -b:v 800k -row-mt 1 -threads 8 -deadline good -cpu-used 3 \
    -c:a libvorbis -q:a 1 "$folder/night.webm"
