{ "family": "Model", "blending": "Solid", "testDepth": true, "writeDepth": true, "queue": 2000,
  "properties": {
    "_MainTex": { "slot": "Texture" },
    "_Color": { "slot": "Tint", "value": [1, 1, 1, 1] }, "_Alpha": { "slot": "Tint.w", "value": 1 },
    "_ColorBlend": { "slot": "Blend", "value": [0, 0, 0, 0] },
    "_Step": { "slot": "Step", "value": [0.18, 0.34, 0, 0] },
    "_Rim": { "slot": "Rim", "level": 1000, "value": [0.40, 0.34, 0.52, 0.42] }, "_Glaze": { "slot": "Glaze", "level": 1000, "value": [0.75, 0.72, 0.66, 0.955] } } }
