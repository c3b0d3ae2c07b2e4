// Units and things: painted light in two steps, a cold rim, glazed spots. The alpha of a corner is its surface.
// Only where each light begins is found pixel by pixel. What it adds is mixed at the corners, which is smooth enough; without
// a graphics chip every value that a pixel has to look up costs more than the sums.
SHARED vec3 Normal;
SHARED vec4 Shaded;                         // the surface without any light, and its opacity
SHARED vec3 ByMoon, ByRim, ByGlaze;         // what each light adds
flat SHARED vec4 ToMoon, ToRim, ToGlaze;    // its direction and where it begins: 0 none yet, 1 all of it
flat SHARED vec3 Over;                      // mixed over everything

#ifdef VERTEX
uniform vec4 Step, Rim, Glaze;

void main()
{
    vec4 world = aWorld * vec4(aPosition, 1.0);
    gl_Position = ViewProjection * world;
#ifdef TEXTURED
    Uv = aUv * aTiling.xy + aTiling.zw;
#endif

    // Squashed bodies need the normal of the squashed surface.
    vec3 x = aWorld[0].xyz, y = aWorld[1].xyz, z = aWorld[2].xyz;
    vec3 n = normalize(aNormal.x * cross(y, z) + aNormal.y * cross(z, x) + aNormal.z * cross(x, y));
    vec3 eye = normalize(Eye.xyz - world.xyz * Eye.w);
    Normal = n;
    ToMoon = vec4(Moon.xyz, -Step.x) / (Step.y - Step.x);
    ToRim = vec4(-eye, 1.0 - Rim.w) / 0.2;
    ToGlaze = vec4(normalize(Moon.xyz + eye), -Glaze.w) / 0.02;

    float glow = max(0.0, 1.0 - 2.0 * aColor.a);
    float gloss = max(0.0, 2.0 * aColor.a - 1.0);
    vec3 shade = mix(Equator.rgb, n.y < 0.0 ? Ground.rgb : Sky.rgb, abs(n.y));
    vec3 seen = aTint.rgb * (1.0 - glow) * (1.0 - aBlend.a);
    Shaded = vec4(aColor.rgb * (shade * seen + glow * (1.0 - aBlend.a)), aTint.a);
    ByMoon = aColor.rgb * (Light.rgb - shade) * seen;
    ByRim = Rim.rgb * smoothstep(-0.1, 0.5, n.y + 0.6 * n.z) * seen;
    ByGlaze = Glaze.rgb * gloss * seen;
    Over = aBlend.rgb * aBlend.a;
}
#else
float rise(vec4 n, vec4 light)
{
    float x = clamp(dot(n, light), 0.0, 1.0);
    return x * x * (3.0 - 2.0 * x);
}

void main()
{
    vec4 n = vec4(normalize(Normal), 1.0);
    vec4 color = Shaded + vec4(ByMoon * rise(n, ToMoon), 0.0);
#ifdef TEXTURED
    color *= texture(Texture, Uv);
#endif
    Result = color + vec4(ByRim * rise(n, ToRim) + ByGlaze * rise(n, ToGlaze) + Over, 0.0);
}
#endif
