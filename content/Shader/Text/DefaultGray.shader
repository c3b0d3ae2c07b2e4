{ "family": "Text", "blending": "Alpha", "testDepth": false, "writeDepth": false, "queue": 3000,
  "properties": {
    "_MainTex": { "slot": "Texture" }, "_Color": { "slot": "Tint", "value": [0.45, 0.45, 0.45, 1] },
    "_Gray": { "slot": "Soft.z", "value": 1 } } }
