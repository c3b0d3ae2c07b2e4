{ "family": "UI", "blending": "Alpha", "testDepth": false, "writeDepth": false, "queue": 3000,
  "properties": {
    "_MainTex": { "slot": "Texture" }, "_Color": { "slot": "Tint", "value": [1, 1, 1, 1] },
    "_Offset": { "slot": "Extra", "value": [0, 0, 0, 0] }, "_Size": { "slot": "Soft.w", "value": 1 } } }
