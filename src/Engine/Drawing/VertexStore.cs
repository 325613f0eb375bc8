/*
 * Gathers corners in one fixed array while draw calls note, by index, which of them form their
 * triangles. Once a batch is complete, Send uploads the corners together, and then Draw uploads
 * and draws the order of one call at a time. HasRoom has to be asked before adding, since the
 * adding methods don't check it themselves. The indices of a call hold only until the next Send
 * replaces the corners.
 */
using Silk.NET.OpenGL;

namespace Viruzurive.Engine.Drawing;

/// <summary>Corners that wait to be drawn, and the driver's room for them.</summary>
internal sealed unsafe class VertexStore : IDisposable
{
    public const int Most = 65536; // what two bytes can count

    private readonly GL gl;
    private readonly uint array;
    private readonly uint cornerBuffer;
    private readonly uint orderBuffer;
    private readonly Vertex[] corners = new Vertex[Most];
    private int count;

    public VertexStore(GL gl)
    {
        this.gl = gl;
        array = gl.GenVertexArray();
        cornerBuffer = gl.GenBuffer();
        orderBuffer = gl.GenBuffer();
        gl.BindVertexArray(array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, cornerBuffer);
        // The vertex array remembers this binding, so binding the array in Send brings the order
        // buffer back. The corner buffer isn't remembered that way and is bound again there.
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, orderBuffer);
        uint size = (uint)sizeof(Vertex);
        // The offsets follow the fields of Vertex: At and Uv share the first 16 bytes, then come
        // Tint, Flash and four single bytes. Change both together.
        gl.VertexAttribPointer(0, 4, VertexAttribPointerType.Float, false, size, (void*)0);
        gl.VertexAttribPointer(1, 4, VertexAttribPointerType.UnsignedByte, true, size, (void*)16);
        gl.VertexAttribPointer(2, 4, VertexAttribPointerType.UnsignedByte, true, size, (void*)20);
        // Not normalized, unlike the colours: the shader gets 1 as 1, not as 1/255.
        gl.VertexAttribPointer(3, 4, VertexAttribPointerType.UnsignedByte, false, size, (void*)24);
        for (uint i = 0; i < 4; i++)
            gl.EnableVertexAttribArray(i);
    }

    public bool HasRoom(int more) => count + more <= Most;

    /// <summary>Makes room for triangles of a call: each three corners are one.</summary>
    public Span<Vertex> AddTriangles(DrawCall call, int more)
    {
        // The number must be a multiple of three, or the last triangle would point past the new
        // corners.
        for (int i = count; i < count + more; i += 3)
            call.AddTriangle(i, i + 1, i + 2);
        count += more;
        // The span still holds old corners, so the caller must fill all of it before Send.
        return corners.AsSpan(count - more, more);
    }

    /// <summary>Adds a shape without dents, its corners in their order around its edge.</summary>
    public void AddFan(DrawCall call, ReadOnlySpan<Vertex> shape)
    {
        shape.CopyTo(corners.AsSpan(count));
        // Each triangle starts at the first corner: four corners from 10 on give 10, 11, 12 and
        // 10, 12, 13.
        for (int i = 2; i < shape.Length; i++)
            call.AddTriangle(count, count + i - 1, count + i);
        count += shape.Length;
    }

    /// <summary>Hands all corners to the driver, for the calls that follow.</summary>
    public void Send()
    {
        gl.BindVertexArray(array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, cornerBuffer);
        // The driver copies the data during this call, so the array can be refilled right after.
        fixed (Vertex* c = corners)
            gl.BufferData(BufferTargetARB.ArrayBuffer, (nuint)(count * sizeof(Vertex)), c, BufferUsageARB.StreamDraw);
        count = 0;
    }

    public void Draw(DrawCall call)
    {
        ReadOnlySpan<ushort> order = call.Order;
        fixed (ushort* o = order)
            gl.BufferData(BufferTargetARB.ElementArrayBuffer, (nuint)(order.Length * sizeof(ushort)), o, BufferUsageARB.StreamDraw);
        // With an order buffer bound, the last argument is an offset into it, not an address.
        gl.DrawElements(PrimitiveType.Triangles, (uint)order.Length, DrawElementsType.UnsignedShort, (void*)0);
    }

    public void Dispose()
    {
        gl.DeleteVertexArray(array);
        gl.DeleteBuffer(cornerBuffer);
        gl.DeleteBuffer(orderBuffer);
    }
}
