// Units and things: painted light in two steps, a cold rim, glazed spots. The alpha of a corner is its surface.
SHARED vec3 Normal;

#ifdef VERTEX
void main()
{
    vec4 world = aWorld * vec4(aPosition, 1.0);
    World = world.xyz;
    Uv = aUv * aTiling.xy + aTiling.zw;
    Corner = aColor;
    Tint = aTint;
    Blend = aBlend;

    // Squashed bodies need the normal of the squashed surface.
    vec3 x = aWorld[0].xyz, y = aWorld[1].xyz, z = aWorld[2].xyz;
    Normal = aNormal.x * cross(y, z) + aNormal.y * cross(z, x) + aNormal.z * cross(x, y);
    gl_Position = ViewProjection * world;
}
#else
uniform sampler2D Texture;
uniform vec4 Step, Rim, Glaze;

void main()
{
    vec4 paint = texture(Texture, Uv);
    vec3 color = Corner.rgb * paint.rgb;
    vec3 n = normalize(Normal);
    vec3 v = normalize(Eye.xyz - World * Eye.w);
    float glow = max(0.0, 1.0 - 2.0 * Corner.a);
    float gloss = max(0.0, 2.0 * Corner.a - 1.0);

    vec3 shade = n.y < 0.0 ? mix(Equator.rgb, Ground.rgb, -n.y) : mix(Equator.rgb, Sky.rgb, n.y);
    vec3 lit = color * mix(shade, Light.rgb, smoothstep(Step.x, Step.y, dot(n, Moon.xyz)));
    lit += Rim.rgb * smoothstep(Rim.w, Rim.w + 0.2, 1.0 - dot(n, v)) * smoothstep(-0.1, 0.5, n.y + 0.6 * n.z);
    lit += Glaze.rgb * gloss * smoothstep(Glaze.w, Glaze.w + 0.02, dot(n, normalize(Moon.xyz + v)));
    lit = mix(lit * Tint.rgb, color, glow);
    Result = vec4(mix(lit, Blend.rgb, Blend.a), paint.a * Tint.a);
}
#endif
