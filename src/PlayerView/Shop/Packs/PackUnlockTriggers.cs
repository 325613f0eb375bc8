using System.Globalization;
using Viruzurive.Player.City;
using Viruzurive.Player.Shop;
using Viruzurive.Player.Warmode;

namespace Viruzurive.PlayerView.Shop.Packs;

/// <summary>Decides when a pack becomes available.</summary>
public interface IPackUnlockTrigger : IReleasable
{
    event Action OnRaised;

    /// <summary>Whether the pack's moment has come.</summary>
    bool raised { get; }
}

public abstract class PackUnlockTrigger : ListeningObject, IPackUnlockTrigger
{
    public event Action? OnRaised;

    public abstract bool raised { get; }

    protected void Raise()
    {
        StopListening();
        OnRaised?.Invoke();
    }
}

public sealed class CityLevelChangedUnlockPackTrigger : PackUnlockTrigger
{
    private readonly ICityLevelProvider cityLevelProvider;
    private readonly int desiredLevel;

    public CityLevelChangedUnlockPackTrigger(ICityLevelProvider cityLevelProvider, int desiredLevel)
    {
        (this.cityLevelProvider, this.desiredLevel) = (cityLevelProvider, desiredLevel);
        Listen(() => cityLevelProvider.OnCityLevelChanged += LevelChanged, () => cityLevelProvider.OnCityLevelChanged -= LevelChanged);
    }

    public override bool raised => cityLevelProvider.currentCityLevel >= desiredLevel;

    private void LevelChanged(int newLevel)
    {
        if (newLevel >= desiredLevel)
            Raise();
    }
}

public sealed class BuildingBuiltUnlockPackTrigger : PackUnlockTrigger
{
    private readonly ICityBuildingStructure buildingStructure;
    private readonly string buildingName;
    private readonly int desiredGrade;

    public BuildingBuiltUnlockPackTrigger(ICityBuildingStructure buildingStructure, string buildingName, int desiredGrade)
    {
        (this.buildingStructure, this.buildingName, this.desiredGrade) = (buildingStructure, buildingName, desiredGrade);
        Listen(
            () => buildingStructure.OnBuildingUpgradeFinished += BuildingBuilt,
            () => buildingStructure.OnBuildingUpgradeFinished -= BuildingBuilt
        );
    }

    public override bool raised => buildingStructure.GetBuildingBy(buildingName)?.currentGradeLevel >= desiredGrade;

    private void BuildingBuilt(ICityBuilding building)
    {
        if (building.name == buildingName && building.currentGradeLevel >= desiredGrade)
            Raise();
    }
}

/// <summary>
/// Unlocks a pack when the player owns a province. It is checked on every return from a battle, since the town hears of no changes to
/// provinces.
/// </summary>
/// <param name="desiredChapterNo">The chapter's number, counted from 1.</param>
public sealed class OccupyProvinceUnlockPackTrigger(IWarmodeStorage warmodeStorage, int desiredChapterNo, int desiredProvinceId)
    : PackUnlockTrigger
{
    public override bool raised =>
        warmodeStorage.currentChapter >= desiredChapterNo
        || warmodeStorage.currentChapter == desiredChapterNo - 1 && warmodeStorage.GetProvinceBelongToUser(desiredProvinceId);
}

/// <summary>Unlocks a pack after a defeat in a province. It is also checked on every return from a battle.</summary>
/// <param name="desiredChapterNo">The chapter's number, counted from 1.</param>
/// <param name="desiredProvinceId">The province's id; -1 for any.</param>
public sealed class DefeatBattleUnlockPackTrigger(IWarmodeStorage warmodeStorage, int desiredChapterNo, int desiredProvinceId)
    : PackUnlockTrigger
{
    public override bool raised =>
        warmodeStorage.currentChapter == desiredChapterNo - 1
        && warmodeStorage.GetLastLostBattleProvinceId() is >= 0 and int lost
        && (desiredProvinceId == -1 || lost == desiredProvinceId);
}

public sealed class PurchaseUnlockPackTrigger : PackUnlockTrigger
{
    private readonly ISeller seller;
    private readonly int[]? productIndices;

    /// <param name="products">The store's indices of the products whose purchase unlocks the pack, or "any".</param>
    public PurchaseUnlockPackTrigger(ISeller seller, string products)
    {
        this.seller = seller;
        if (products != "any")
            productIndices = ReadIndices(products);
        Listen(() => seller.OnProductBought += ProductBought, () => seller.OnProductBought -= ProductBought);
    }

    public override bool raised => productIndices?.Any(seller.HasCompletedPaymentsFor) ?? seller.hasCompletedPayments;

    public static int[] ReadIndices(string products) =>
        [.. products.Split(',').Select(static index => int.Parse(index, CultureInfo.InvariantCulture))];

    private void ProductBought(int productIndex)
    {
        if (productIndices?.Contains(productIndex) != false)
            Raise();
    }
}
