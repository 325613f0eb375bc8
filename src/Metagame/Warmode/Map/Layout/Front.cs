using Viruzurive.Engine.Pictures;

namespace Viruzurive.Metagame.Warmode.Map.Layout;

/// <summary>The border lines of one province, on its own side.</summary>
public sealed class Front
{
    /// <summary>Stands for the border that touches no province.</summary>
    public const int NoProvince = -1;

    private readonly Dictionary<int, MeshRenderer> segments = [];

    public IEnumerable<int> neighbours => segments.Keys;
    public IEnumerable<MeshRenderer> lines => segments.Values;

    public void AddSegment(int neighbourId, MeshRenderer mesh)
    {
        segments[neighbourId] = mesh;
        mesh.color = default;
    }

    public void SetSegmentColor(int neighbourId, Vector4 color)
    {
        if (segments.TryGetValue(neighbourId, out MeshRenderer? mesh))
            mesh.color = color;
    }
}
