{ "family": "Effect", "blending": "Solid", "testDepth": true, "writeDepth": true, "queue": 2100,
  "properties": { "_MainTex": { "slot": "Texture" }, "_Color": { "slot": "Tint", "value": [1, 1, 1, 1] } } }
