// What the whole pass shares.
layout(std140) uniform Pass
{
    mat4 ViewProjection;
    vec4 Eye;               // xyz, w 1: the viewer's place; w 0: the direction to it
    vec4 Moon;              // the direction to the light
    vec4 Light, Sky, Equator, Ground;
};

#ifdef VERTEX
layout(location = 0) in vec3 aPosition;
layout(location = 1) in vec2 aUv;
layout(location = 2) in vec4 aColor;
layout(location = 3) in vec3 aNormal;
layout(location = 4) in mat4 aWorld;
layout(location = 8) in vec4 aTint;
layout(location = 9) in vec4 aBlend;
layout(location = 10) in vec4 aTiling;
layout(location = 11) in vec4 aClip;
layout(location = 12) in vec4 aSoft;
layout(location = 13) in vec4 aExtra;
#define SHARED out
#else
out vec4 Result;
#define SHARED in
#endif

SHARED vec2 Uv;
#ifndef VERTEX
uniform sampler2D Texture;
#endif
