/*
 * Makes a GL object whose function pointers lead to two stubs, so that drawing code runs without a
 * driver. Questions about shaders and programs are answered with 1, which reads as compiled and
 * linked.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Bench;

/// <summary>OpenGL whose functions do nothing, to see what calling them costs.</summary>
static unsafe class EmptyGraphics
{
    public static GL Make() => GL.GetApi(name => name is "glGetProgramiv" or "glGetShaderiv"
        ? (nint)(delegate* unmanaged[Cdecl]<uint, uint, int*, void>)&SayYes
        : (nint)(delegate* unmanaged[Cdecl]<nint>)&Nothing);

    /// <summary>
    /// Stands in for functions with any parameters: under cdecl the caller clears the arguments, so
    /// they can be ignored.
    /// </summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static nint Nothing() => 0;

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void SayYes(uint what, uint question, int* answer) => *answer = 1;
}
