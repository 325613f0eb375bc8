namespace Viruzurive.Player.Warmode.Provinces;

/// <summary>How provinces lie to each other.</summary>
public interface IProvinceRelations
{
    bool AreNeighbours(int provinceId1, int provinceId2);

    /// <returns>Borders on the way, or the largest number where there is none.</returns>
    int GetDistanceBetween(int provinceId1, int provinceId2);
}

public static class ProvinceRelationsExtensions
{
    /// <summary>Whether the province borders on the player's land. Only such provinces can be attacked.</summary>
    public static bool IsAtUserBorder(this IProvinceRelations relations, IProvincesProvider provinces, int provinceId) =>
        provinces.GetUserProvinces().Any(own => own.id != provinceId && relations.AreNeighbours(own.id, provinceId));
}

/// <summary>Finds the distances from the neighbours in the configuration, so that no map has to be loaded.</summary>
public sealed class ProvinceRelations : ObjectUnderProfiler, IProvinceRelations
{
    private readonly int[,] distances;

    public ProvinceRelations(IProvincesConfig config)
    {
        int total = config.provincesTotal;
        distances = new int[total, total];
        for (int from = 0; from < total; from++)
        {
            for (int to = 0; to < total; to++)
                distances[from, to] = to == from ? 0 : int.MaxValue;
            Queue<int> reached = new([from]);
            while (reached.TryDequeue(out int at))
                foreach (int next in config.GetNeighbours(at))
                    if (distances[from, next] == int.MaxValue)
                    {
                        distances[from, next] = distances[from, at] + 1;
                        reached.Enqueue(next);
                    }
        }
    }

    public bool AreNeighbours(int provinceId1, int provinceId2) => GetDistanceBetween(provinceId1, provinceId2) == 1;

    public int GetDistanceBetween(int provinceId1, int provinceId2) => distances[provinceId1, provinceId2];
}
