namespace Viruzurive.Player.Warmode.Provinces;

/// <summary>All provinces of the chapter.</summary>
public interface IProvincesProvider
{
    IEnumerable<int> availableProvincesIds { get; }
    IProvince? GetProvinceBy(int provinceId);

    /// <returns>The player's provinces. Each enumeration checks anew which ones belong to him.</returns>
    IEnumerable<IProvince> GetUserProvinces();
}

public sealed class ProvincesProvider : ObjectUnderProfiler, IProvincesProvider
{
    private readonly OrderedDictionary<int, IProvince> provinces = [];

    public IEnumerable<int> availableProvincesIds => provinces.Keys;

    public void AddProvince(IProvince province) => provinces.Add(province.id, province);

    public IProvince? GetProvinceBy(int provinceId) => provinces.GetValueOrDefault(provinceId);

    public IEnumerable<IProvince> GetUserProvinces() => provinces.Values.Where(province => province.belongToUser);
}
