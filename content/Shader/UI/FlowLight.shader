{ "family": "UI", "blending": "Alpha", "testDepth": false, "writeDepth": false, "queue": 3000,
  "properties": {
    "_MainTex": { "slot": "Texture" }, "_Color": { "slot": "Tint", "value": [1, 1, 1, 1] },
    "_FlowlightTex": { "slot": "Second" }, "_Power": { "slot": "Soft.w", "value": 1 }, "_SpeedX": { "value": 0 } } }
