/*
 * Turns a map's binary asset into numbers and scene objects in one forward pass. Each call
 * consumes the next bytes, so callers have to ask for things in the order in which they were
 * written. Mesh builds one object below the given transform; Meshes and Fronts read a count and
 * call it for each entry.
 */
using System.Text;
using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.Metagame.Warmode.Map.Layout;

/// <summary>
/// Reads a binary asset of a map: little-endian numbers one after another. Every mesh becomes an object of its own, so that its colour can
/// change alone.
/// </summary>
internal sealed class LayoutReader(byte[] asset, Transform triangles, float gridScale) : IDisposable
{
    private const float PixelsPerUnit = 100;

    private readonly BinaryReader reader = new(new MemoryStream(asset), Encoding.UTF8);

    public int Number() => reader.ReadInt32();

    public int[] Numbers()
    {
        int[] numbers = new int[reader.ReadInt32()];
        for (int i = 0; i < numbers.Length; i++)
            numbers[i] = reader.ReadInt32();
        return numbers;
    }

    public MeshRenderer[] Meshes(string name, int sortingOrder)
    {
        MeshRenderer[] meshes = new MeshRenderer[reader.ReadInt32()];
        for (int i = 0; i < meshes.Length; i++)
            meshes[i] = Mesh(name, sortingOrder);
        return meshes;
    }

    public MeshRenderer Mesh(string name, int sortingOrder)
    {
        MeshCorner[] corners = new MeshCorner[reader.ReadInt32()];
        for (int i = 0; i < corners.Length; i++)
        {
            // The order of the reads is the format: x, y, then opacity. At a gridScale of 1, pixel
            // 250 lies at 2.5 units.
            Vector2 at = new Vector2(reader.ReadSingle(), reader.ReadSingle()) / PixelsPerUnit * gridScale;
            corners[i] = new(at, Tint.White.Faded(reader.ReadSingle()));
        }
        return new SceneObject(name, triangles).Add(
            new MeshRenderer
            {
                mesh = new(corners),
                sortingOrder = sortingOrder,
                stands = true,
            }
        );
    }

    public Dictionary<int, Front> Fronts(int sortingOrder)
    {
        Dictionary<int, Front> fronts = [];
        for (int rest = reader.ReadInt32(); rest > 0; rest--)
        {
            Front front = fronts[reader.ReadInt32()] = new();
            // The neighbour's id precedes its mesh in the data, and arguments are evaluated in
            // that order. AddSegment clears the line's colour, so it shows only after
            // SetSegmentColor.
            for (int segments = reader.ReadInt32(); segments > 0; segments--)
                front.AddSegment(reader.ReadInt32(), Mesh("front", sortingOrder));
        }
        return fronts;
    }

    public void Dispose() => reader.Dispose();
}
