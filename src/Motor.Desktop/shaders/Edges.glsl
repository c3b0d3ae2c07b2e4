// Smooths the edges of a finished picture: where neighbours differ, a pixel is mixed with those that follow the edge.
#ifdef VERTEX
// One triangle that covers the whole window.
void main()
{
    gl_Position = vec4(gl_VertexID == 1 ? 3.0 : -1.0, gl_VertexID == 2 ? 3.0 : -1.0, 0.0, 1.0);
}
#else
const float Least = 0.06;       // smaller differences are no edge
const float Most = 0.7;         // of the neighbours in a pixel

void main()
{
    ivec2 at = ivec2(gl_FragCoord.xy);
    vec4 left = texelFetch(Texture, at - ivec2(1, 0), 0), right = texelFetch(Texture, at + ivec2(1, 0), 0);
    vec4 below = texelFetch(Texture, at - ivec2(0, 1), 0), above = texelFetch(Texture, at + ivec2(0, 1), 0);

    // The more two neighbours differ, the more the edge follows the other two.
    const vec4 Bright = vec4(0.3, 0.59, 0.11, 0.0);
    float across = abs(dot(right - left, Bright)), up = abs(dot(above - below, Bright));
    float difference = across + up;
    vec4 neighbours = ((left + right) * up + (below + above) * across) * 0.5 / max(difference, 0.001);
    Result = mix(texelFetch(Texture, at, 0), neighbours, Most * clamp((difference - Least) * 8.0, 0.0, 1.0));
}
#endif
