/*
 * Sets out what the map may ask of a province's view without knowing how it is drawn. Calls bring
 * in currencies, amounts, ownership, layout and the army, and GetPartAt answers what a point
 * touches. Clicks travel the other way, through OnSimulateTouch.
 */
using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Pointers;
using Viruzurive.Metagame.Warmode.Map.Grid;
using Viruzurive.Metagame.Warmode.Map.Layout;
using Viruzurive.Player.Storehouse;
using Viruzurive.PlayerView.Hints;

namespace Viruzurive.Metagame.Warmode.Map.Provinces;

/// <summary>Shows a province's income and the army in it, but not its land.</summary>
public abstract class ProvinceViewBase : ComponentUnderProfiler, ITutorialPointerClickHandler
{
    /// <summary>
    /// Raised by OnPointerClick with this view and the click's position; without a listener the
    /// click does nothing.
    /// </summary>
    public event Action<ProvinceViewBase, Vector2>? OnSimulateTouch;

    public abstract bool belongsToUser { get; }

    public virtual void OnPointerClick(PointerEventData data) => OnSimulateTouch?.Invoke(this, data.position);

    public abstract void AddCurrency(string currencyId, int maxAmount);
    /// <summary>
    /// Expects AddCurrency for the same id first; ProvinceView ignores an id it does not know.
    /// </summary>
    public abstract void SetCurrencyAmount(string currencyId, int amount);
    public abstract void SetBelongToUser(bool belong);
    public abstract void ShowEnemyArmyIcon(bool animate, Action? animationFinishedCallback);
    public abstract void HideEnemyArmyIcon();
    public abstract void ApplyLayout(ProvinceLayoutSettings layout);

    /// <returns>The part that was touched, and for an income badge the id of its currency.</returns>
    public abstract (TouchedPart, string) GetPartAt(float x, float y);
    public abstract Vector3 GetArmyIconPosition(bool worldSpace);
    public abstract void MoveEnemyArmyIcon(Vector3 toPosition, Action? moveFinishedCallback);
    public abstract void SetCenter(Vector2 center);
    public abstract IResourceCollectionEffectConfig? GetResourceCollectionEffectConfig(string currencyId);
}
