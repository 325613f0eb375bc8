using System.Runtime.InteropServices;

namespace Viruzurive.Engine.Drawing;

/// <summary>What the shaders take for each corner. The last four bytes are theirs alone: see <see cref="ShaderSet"/>.</summary>
[StructLayout(LayoutKind.Sequential)]
internal struct Vertex
{
    public Vector2 At;
    public Vector2 Uv;
    public Tint Tint;
    public Tint Flash;
    public byte Grey;
    public byte IsLight;
    public byte IsPremultiplied;
    public byte Unused;

    public static Vertex Between(in Vertex a, in Vertex b, float share)
    {
        Vertex made = a;
        made.At = Vector2.Lerp(a.At, b.At, share);
        made.Uv = Vector2.Lerp(a.Uv, b.Uv, share);
        if (a.Tint != b.Tint)
            made.Tint = Vector4.Lerp(a.Tint.ToVector4(), b.Tint.ToVector4(), share);
        return made;
    }
}
