using Viruzurive.Player.Storehouse;
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.Metagame.Warmode.Map.Grid;

/// <summary>The provinces of the map as one sees and touches them.</summary>
public interface IProvincesGrid : IProvinceRelations
{
    /// <summary>A province was clicked through the tutorial's dark sheet: its id, and the place on the screen.</summary>
    event Action<int, Vector2> OnSimulateTouch;

    void UpdateBoundaries();

    /// <param name="x">The point's horizontal position in the world.</param>
    ITouchData? HandleTouchAt(float x, float y);
    void AddProvinceCurrency(int provinceId, string currencyId, int limit);
    void SetProvinceCurrencyAmount(int provinceId, string currencyId, int amount);
    void SetBelongToUser(int provinceId, bool belong);
    void ShowEnemyArmyAt(int provinceId, bool animate, Action? animationFinishedCallback);
    void ShowEnemyArmyAttackAt(int provinceId, Action? animationFinishedCallback);
    void MoveEnemyArmy(int fromProvinceId, int toProvinceId, Action? moveFinishedCallback);
    IResourceCollectionEffectConfig? GetResourceCollectionEffectConfig(int provinceId, string currencyId);
}

public interface IProvincesBlinkHandler
{
    /// <param name="blinksCount">-1 blinks until it is stopped.</param>
    void BlinkProvince(int provinceId, int blinksCount);
    void StopBlinkProvince(int provinceId);
}

/// <summary>What lies under a touch.</summary>
public interface ITouchData
{
    int provinceId { get; }
    TouchedPart touchedPart { get; }

    /// <summary>The currency's id, if a badge was touched.</summary>
    string tag { get; }
}

public enum TouchedPart
{
    None = 0,
    Army = 1,
    Resource = 2,
    Province = 3,
}
