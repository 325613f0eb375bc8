using Viruzurive.Metagame.Warmode.Map.Layout;

namespace Viruzurive.Metagame.Warmode.Map.Grid;

/// <summary>The provinces with their bent borders. Whose land begins where is drawn by <see cref="Territory"/>.</summary>
public sealed class BezierProvincesGrid : ProvinceGrid, IProvincesBlinkHandler
{
    private readonly List<ProvinceInfo> provinces = [];
    private readonly Dictionary<int, Dictionary<int, int>> distances = [];
    private readonly List<int> activeTerritories = [];
    private readonly Dictionary<int, Front> fronts = [];
    private ClickMap? clickMap;
    private ProvinceBlinks? blinks;
    private PointedBorder? pointed;

    /// <summary>How often a province blinks when it is attacked.</summary>
    public int blinksTotal { get; init; } = 3;
    public float blinkDuration { get; init; } = 1;

    /// <summary>The colour of a blinking province when it is brightest.</summary>
    public Vector4 blinkColor { get; init; }
    public Vector4 userProvincesBoundaryColor { get; init; } = Vector4.One;
    public Vector4 userEnemiesProvincesBoundaryColor { get; init; } = Vector4.One;

    /// <summary>The colour of the border round the province under the mouse.</summary>
    public Vector4 pointedBoundaryColor { get; init; } = Vector4.One;

    /// <summary>Shows who owns each province by more than the border's colour; null on a plain map.</summary>
    public Territory? territory { get; set; }

    /// <summary>Lists the figures of the enemy army on the map, the first in front.</summary>
    public Func<IReadOnlyList<string>>? armyOnMap { get; set; }

    public IReadOnlyList<ProvinceInfo> all => provinces;
    protected override int provincesTotal => provinces.Count;
    private ProvinceBlinks Blinks => blinks ??= new(this, ColorizeProvince);

    public void AddProvince(ProvinceInfo province)
    {
        provinces.Add(province);
        foreach (Viruzurive.Engine.Pictures.MeshRenderer mesh in province.meshes)
            mesh.color = default;
    }

    /// <summary>Reckons once how many borders lie between any two, so that armies needn't search.</summary>
    public void InitializeDistances()
    {
        foreach (ProvinceInfo from in provinces)
        {
            Dictionary<int, int> row = distances[from.id] = [];
            foreach (ProvinceInfo to in provinces)
                if (to.id != from.id)
                    row[to.id] = int.MaxValue;
            Queue<(int Id, int Distance)> reached = new([(from.id, 0)]);
            while (reached.TryDequeue(out (int Id, int Distance) at))
                foreach (int next in provinces[at.Id].neighbours)
                    if (next != from.id && row.GetValueOrDefault(next, int.MaxValue) == int.MaxValue)
                        reached.Enqueue((next, row[next] = at.Distance + 1));
        }
    }

    public void AddFront(int provinceId, Front front) => fronts[provinceId] = front;

    public void SetClickMap(ClickMap map) => clickMap = map;

    public override bool AreNeighbours(int provinceId1, int provinceId2) => provinces[provinceId1].neighbours.Contains(provinceId2);

    public override int GetDistanceBetween(int provinceId1, int provinceId2) =>
        provinceId1 == provinceId2 ? 0
        : distances[provinceId1].TryGetValue(provinceId2, out int distance) ? distance
        : distances[provinceId2][provinceId1];

    /// <summary>Nothing is redrawn before <see cref="UpdateBoundaries"/>.</summary>
    public void SetProvinceBelongToUser(int provinceId, bool belong)
    {
        if (!belong)
            activeTerritories.Remove(provinceId);
        else if (!activeTerritories.Contains(provinceId))
            activeTerritories.Add(provinceId);
    }

    public override void UpdateBoundaries()
    {
        Paint(fronts, userProvincesBoundaryColor, userEnemiesProvincesBoundaryColor);
        territory?.Show(this, activeTerritories);
    }

    public override void ShowEnemyArmyAttackAt(int provinceId, Action? animationFinishedCallback) =>
        Blinks.Show(provinceId, blinksTotal, animationFinishedCallback);

    /// <summary>Finds the province that a touch at this place would reach.</summary>
    /// <returns>The province's id; -1 where no province lies.</returns>
    public int FindProvinceAt(Vector2 place)
    {
        for (int id = 0; id < provincesViews.Length; id++)
            if (provincesViews[id].GetPartAt(place.X, place.Y) is (not TouchedPart.None, _))
                return id;
        return GetProvinceIdAt(place.X, place.Y);
    }

    /// <param name="provinceId">The province's id; -1 for none.</param>
    public void PointAt(int provinceId) =>
        (pointed ??= new()).Show(
            fronts.TryGetValue(provinceId, out Front? front)
                ? [.. front.lines.Select(line => (line, pointedBoundaryColor)), .. territory?.LinesAbout(provinceId) ?? []]
                : []
        );

    public void BlinkProvince(int provinceId, int blinksCount) => Blinks.Show(provinceId, blinksCount, null);

    public void StopBlinkProvince(int provinceId) => Blinks.Stop(provinceId);

    /// <summary>Both sides of the player's border have a colour of their own; all other borders vanish.</summary>
    internal void Paint(Dictionary<int, Front> lines, Vector4 userColor, Vector4 enemyColor)
    {
        foreach ((int provinceId, Front front) in lines)
        {
            bool own = activeTerritories.Contains(provinceId);
            Vector4 color = own ? userColor : enemyColor;
            foreach (int neighbour in front.neighbours)
                front.SetSegmentColor(
                    neighbour,
                    neighbour == Front.NoProvince || activeTerritories.Contains(neighbour) != own ? color : default
                );
        }
    }

    protected override Vector2 GetProvinceCenter(int provinceId) => provinces[provinceId].center;

    protected override int GetProvinceIdAt(float x, float y) => clickMap?.GetProvinceIdAt(x, y) ?? -1;

    private void ColorizeProvince(int provinceId, Vector4 color)
    {
        if (provinces.Find(province => province.id == provinceId) is not { } found)
            return;
        foreach (Viruzurive.Engine.Pictures.MeshRenderer mesh in found.meshes)
            mesh.color = color;
    }
}
