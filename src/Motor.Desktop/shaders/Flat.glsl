// Everything without light: effects and painted grounds, the interface, text. FULL knows what few of them need.
SHARED vec4 Corner;
#ifdef FULL
SHARED vec2 World;
flat SHARED vec4 Blend, Clip, Soft, Extra;
#endif

#ifdef VERTEX
void main()
{
    vec4 world = aWorld * vec4(aPosition, 1.0);
    gl_Position = ViewProjection * world;
    Uv = aUv * aTiling.xy + aTiling.zw;
    Corner = aColor * aTint;
#ifdef FULL
    World = world.xy;
    Blend = aBlend;
    Clip = aClip;
    Soft = aSoft;
    Extra = aExtra;
#endif
}
#elif defined(FULL)
uniform sampler2D Second;
uniform int HasSecond;
uniform int IsMask;

// 1 inside the box, fading to its edges over the soft width.
float inside(float value, float low, float high, float soft)
{
    float room = min(value - low, high - value);
    return soft > 0.0 ? clamp(room / soft, 0.0, 1.0) : step(0.0, room);
}

void main()
{
    vec4 color = texture(Texture, Uv);
    // A mask is as wide as its picture, however clear it is drawn.
    if (IsMask != 0 && color.a < 0.5)
        discard;

    color *= Corner;
    color.rgb = mix(color.rgb, vec3(dot(color.rgb, vec3(0.299, 0.587, 0.114))), Soft.z);
    if (HasSecond != 0)
    {
        // A light that flows over the picture, or a shape that cuts it.
        vec4 second = texture(Second, Uv * Extra.xy + Extra.zw);
        if (Soft.w < 0.0)
            color.a *= second.a;
        else
            color.rgb += second.rgb * second.a * Soft.w;
    }
    else if (Extra.x > 0.0)
    {
        // A hole with round corners and a soft edge, so many times as large. Its sides lie at 1.
        vec2 from = (Uv - 0.5 - Extra.zw) * 2.0 / (Extra.xy * max(Soft.w, 0.0001));
        from *= from;
        color.a *= smoothstep(0.5, 1.0, dot(from, from));
    }

    color.rgb = mix(color.rgb, Blend.rgb, Blend.a);
    color.a *= inside(World.x, Clip.x, Clip.z, Soft.x) * inside(World.y, Clip.y, Clip.w, Soft.y);
    if (color.a <= 0.0 && IsMask == 0)
        discard;
    Result = color;
}
#else
void main()
{
    Result = texture(Texture, Uv) * Corner;
}
#endif
