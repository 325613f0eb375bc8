using Viruzurive.Player.Storehouse;

namespace Viruzurive.Tests.Player.Warmode;

/// <summary>
/// An economy without houses that raise a province's income or the room for it. Tests can set levels that speed the income up.
/// </summary>
internal sealed class PlainEconomy : IResourcesStorageCapacityProvider, IResourcesAccelerator
{
    public event Action OnLevelChanged
    {
        add { }
        remove { }
    }

    public Level[] Levels { get; set; } = [];

    public void SetLevel(IEnumerable<string> currencyIds, int level) { }

    public int GetGlobalResourceLimit(string currencyId) => int.MaxValue;

    public int GetProvinceResourceLimit(string currencyId, int baseLimit) => baseLimit;

    public IEnumerable<IResourceAccelerationFactor> GetFactorsForIncome(string currencyId) => Levels;
}

internal sealed record Level(float factor, int unlockGameTime) : IResourceAccelerationFactor;
