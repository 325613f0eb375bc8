using Silk.NET.OpenGL;

namespace Viruzurive.Engine.Drawing;

/// <summary>Corners and triangles that wait to be drawn together.</summary>
internal sealed unsafe class VertexStore : IDisposable
{
    public const int Most = 65536;   // what two bytes can count

    private readonly GL gl;
    private readonly uint array;
    private readonly uint cornerBuffer;
    private readonly uint orderBuffer;
    private readonly Vertex[] corners = new Vertex[Most];
    private readonly ushort[] order = new ushort[Most * 3 / 2];
    private int cornerCount;
    private int orderCount;

    public VertexStore(GL gl)
    {
        this.gl = gl;
        array = gl.GenVertexArray();
        cornerBuffer = gl.GenBuffer();
        orderBuffer = gl.GenBuffer();
        gl.BindVertexArray(array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, cornerBuffer);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, orderBuffer);
        uint size = (uint)sizeof(Vertex);
        gl.VertexAttribPointer(0, 4, VertexAttribPointerType.Float, false, size, (void*)0);
        gl.VertexAttribPointer(1, 4, VertexAttribPointerType.UnsignedByte, true, size, (void*)16);
        gl.VertexAttribPointer(2, 4, VertexAttribPointerType.UnsignedByte, true, size, (void*)20);
        gl.VertexAttribPointer(3, 4, VertexAttribPointerType.UnsignedByte, false, size, (void*)24);
        for (uint i = 0; i < 4; i++) gl.EnableVertexAttribArray(i);
    }

    public bool IsEmpty => orderCount == 0;

    public bool HasRoom(int moreCorners, int moreTriangles) => cornerCount + moreCorners <= Most && orderCount + moreTriangles * 3 <= order.Length;

    /// <summary>Room for a four-cornered picture, ordered around its edge.</summary>
    public Span<Vertex> AddQuad()
    {
        int first = cornerCount;
        cornerCount += 4;
        AddTriangle(first, first + 1, first + 2);
        AddTriangle(first, first + 2, first + 3);
        return corners.AsSpan(first, 4);
    }

    /// <summary>Gives back what <see cref="AddQuad"/> gave last.</summary>
    public void TakeBackQuad()
    {
        cornerCount -= 4;
        orderCount -= 6;
    }

    /// <summary>Room for corners of which each three are a triangle.</summary>
    public Span<Vertex> AddTriangles(int count)
    {
        int first = cornerCount;
        cornerCount += count;
        for (int i = 0; i < count; i++) order[orderCount++] = (ushort)(first + i);
        return corners.AsSpan(first, count);
    }

    /// <summary>A shape without dents.</summary>
    public void AddFan(ReadOnlySpan<Vertex> shape)
    {
        int first = cornerCount;
        shape.CopyTo(corners.AsSpan(first));
        cornerCount += shape.Length;
        for (int i = 2; i < shape.Length; i++) AddTriangle(first, first + i - 1, first + i);
    }

    public void Draw()
    {
        gl.BindVertexArray(array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, cornerBuffer);
        fixed (Vertex* c = corners) gl.BufferData(BufferTargetARB.ArrayBuffer, (nuint)(cornerCount * sizeof(Vertex)), c, BufferUsageARB.StreamDraw);
        fixed (ushort* o = order) gl.BufferData(BufferTargetARB.ElementArrayBuffer, (nuint)(orderCount * sizeof(ushort)), o, BufferUsageARB.StreamDraw);
        gl.DrawElements(PrimitiveType.Triangles, (uint)orderCount, DrawElementsType.UnsignedShort, (void*)0);
        cornerCount = orderCount = 0;
    }

    public void Dispose()
    {
        gl.DeleteVertexArray(array);
        gl.DeleteBuffer(cornerBuffer);
        gl.DeleteBuffer(orderBuffer);
    }

    private void AddTriangle(int a, int b, int c)
    {
        order[orderCount++] = (ushort)a;
        order[orderCount++] = (ushort)b;
        order[orderCount++] = (ushort)c;
    }
}
