using Viruzurive.Engine.Pictures;
using Viruzurive.Metagame.Warmode.Map.Layout;
using Viruzurive.Metagame.Warmode.Map.Provinces;

namespace Viruzurive.Metagame.Warmode.Map.Grid;

/// <summary>What a player can do with a province now.</summary>
public enum ProvinceReach
{
    Far,
    Near,
    Own,
}

/// <summary>
/// Shows the owner of each province without relying on colour: teeth along the player's border point at the enemy, the player's banners
/// hang there, and provinces out of reach are darkened.
/// </summary>
/// <param name="shades">The areas over each province, by its id. One without an area has none.</param>
/// <param name="things">What stands in each province.</param>
public sealed class Territory(IReadOnlyList<IReadOnlyList<MeshRenderer>> shades, IReadOnlyList<Renderer> things)
{
    private static readonly Vector4 dusk = new(.24f, .23f, .47f, 1);

    private readonly List<(FrontOrnament Kind, Dictionary<int, Front> Fronts)> ornaments = [];

    public void Add(FrontOrnament kind, Dictionary<int, Front> fronts) => ornaments.Add((kind, fronts));

    /// <summary>What runs along a province's borders, and its colour while the mouse points there.</summary>
    public IEnumerable<(MeshRenderer Line, Vector4 Colour)> LinesAbout(int provinceId) =>
        from ornament in ornaments
        where ornament.Kind.pointedColor.W > 0 && ornament.Fronts.ContainsKey(provinceId)
        from line in ornament.Fronts[provinceId].lines
        select (line, ornament.Kind.pointedColor);

    public void Show(BezierProvincesGrid grid, IReadOnlyCollection<int> own)
    {
        foreach ((FrontOrnament kind, Dictionary<int, Front> fronts) in ornaments)
            grid.Paint(fronts, kind.userColor, kind.enemyColor);
        foreach (ProvinceInfo province in grid.all)
        {
            ProvinceReach reach =
                own.Contains(province.id) ? ProvinceReach.Own
                : province.neighbours.Any(own.Contains) ? ProvinceReach.Near
                : ProvinceReach.Far;
            foreach (MeshRenderer shade in shades[province.id])
                shade.color = reach == ProvinceReach.Far ? dusk with { W = .26f } : default;
            if (province.id < things.Count)
                things[province.id].blinkColor = reach == ProvinceReach.Far ? dusk with { W = .2f } : default;
            if (province.id < grid.provincesViews.Length)
                (grid.provincesViews[province.id] as ProvinceView)?.ShowReach(reach);
        }
    }
}
