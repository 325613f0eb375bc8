using System.Numerics;

namespace Viruzurive.Art.City;

/// <summary>A face of a building on which something flat is drawn: x runs along it, y up.</summary>
/// <param name="IsShaded">Whether the wall looks away from the late sun.</param>
internal readonly record struct Wall(Func<Vector2, Vector2> Place, bool IsShaded);
