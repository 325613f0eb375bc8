using Viruzurive.Engine.Pictures;

namespace Viruzurive.Metagame.Warmode.Map.Layout;

/// <summary>A province as it lies on the map.</summary>
/// <param name="center">The province's middle, in units of the world.</param>
/// <param name="meshes">The surfaces that cover the province's area.</param>
public sealed record ProvinceInfo(int id, Vector2 center, IReadOnlyList<int> neighbours, IReadOnlyList<MeshRenderer> meshes);
