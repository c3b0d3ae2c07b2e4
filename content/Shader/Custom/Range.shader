{ "family": "Effect", "blending": "Alpha", "testDepth": false, "writeDepth": false, "queue": 2900,
  "properties": {
    "_MainTex": { "slot": "Texture" }, "_Color": { "slot": "Tint", "value": [1, 1, 1, 1] },
    "_MinX": { "slot": "Clip.x", "value": -10000 }, "_MinY": { "slot": "Clip.y", "value": -10000 },
    "_MaxX": { "slot": "Clip.z", "value": 10000 }, "_MaxY": { "slot": "Clip.w", "value": 10000 } } }
