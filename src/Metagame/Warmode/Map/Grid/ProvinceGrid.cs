using System.Globalization;
using Viruzurive.Core.Lifetime;
using Viruzurive.Metagame.Warmode.Map.Layout;
using Viruzurive.Metagame.Warmode.Map.Provinces;
using Viruzurive.Player.Storehouse;
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.Metagame.Warmode.Map.Grid;

/// <summary>Holds a view for each province. Derived classes know how the provinces are connected.</summary>
public abstract class ProvinceGrid : ReleasableComponent, IProvincesGrid
{
    public event Action<int, Vector2>? OnSimulateTouch;

    public required IViewTemplate<ProvinceViewBase> provincesViewPrefab { get; init; }
    public required IViewTemplate<Ship> shipPrefab { get; init; }
    public ProvinceViewBase[] provincesViews { get; private set; } = [];
    public ProvincesViewLayout? provincesLayout { get; private set; }

    protected abstract int provincesTotal { get; }

    public abstract bool AreNeighbours(int provinceId1, int provinceId2);
    public abstract int GetDistanceBetween(int provinceId1, int provinceId2);
    public abstract void UpdateBoundaries();
    public abstract void ShowEnemyArmyAttackAt(int provinceId, Action? animationFinishedCallback);

    public void SetProvincesLayout(ProvincesViewLayout layout)
    {
        provincesLayout = layout;
        foreach (LayoutElementSettings ship in layout.shipsLayout)
            AddShip(new(ship.position.X, ship.position.Y), ship.rotation, ship.scale);
    }

    public Ship AddShip() => AddShip(default, 0, Vector3.One);

    public Ship AddShip(Vector2 position, float rotation, Vector3 scale)
    {
        Ship ship = shipPrefab.Instantiate(transform);
        (ship.transform.localPosition, ship.transform.localRotation, ship.transform.localScale) = (new(position, 0), rotation, scale);
        return ship;
    }

    public void InstantiateProvincesViews(IProvincesProvider provincesProvider)
    {
        provincesViews = new ProvinceViewBase[provincesTotal];
        Vector3 scale = transform.localScale;
        for (int id = 0; id < provincesViews.Length; id++)
        {
            ProvinceViewBase view = provincesViews[id] = provincesViewPrefab.Instantiate(transform);
            view.sceneObject.name = string.Create(CultureInfo.InvariantCulture, $"province_id_{id}");
            view.transform.localScale = Vector3.One / scale;
            view.SetCenter(GetProvinceCenter(id));
            if (id < provincesLayout?.setting.Length)
            {
                if (provincesProvider.GetProvinceBy(id)?.tag is { Length: > 0 } tag)
                    view.sceneObject.tag = tag;
                view.ApplyLayout(provincesLayout.setting[id]);
            }
            view.OnSimulateTouch += SimulateTouch;
        }
    }

    /// <summary>Finds what was touched. An army comes before the badges under it, and a badge before its province.</summary>
    public virtual ITouchData? HandleTouchAt(float x, float y)
    {
        for (int id = 0; id < provincesViews.Length; id++)
            if (provincesViews[id].GetPartAt(x, y) is (not TouchedPart.None and var part, var tag))
                return new TouchData(id, part, tag);
        return GetProvinceIdAt(x, y) is >= 0 and var found ? new TouchData(found, TouchedPart.Province, "") : null;
    }

    public virtual void AddProvinceCurrency(int provinceId, string currencyId, int limit) =>
        Find(provinceId)?.AddCurrency(currencyId, limit);

    public virtual void SetProvinceCurrencyAmount(int provinceId, string currencyId, int amount) =>
        Find(provinceId)?.SetCurrencyAmount(currencyId, amount);

    public virtual void SetBelongToUser(int provinceId, bool belong) => Find(provinceId)?.SetBelongToUser(belong);

    public virtual void ShowEnemyArmyAt(int provinceId, bool animate, Action? animationFinishedCallback)
    {
        foreach (ProvinceViewBase view in provincesViews)
            view.HideEnemyArmyIcon();
        if (Find(provinceId) is { } shown)
            shown.ShowEnemyArmyIcon(animate, animationFinishedCallback);
        else
            animationFinishedCallback?.Invoke();
    }

    public virtual void MoveEnemyArmy(int fromProvinceId, int toProvinceId, Action? moveFinishedCallback)
    {
        if (Find(fromProvinceId) is not { } from || Find(toProvinceId) is not { } to)
        {
            moveFinishedCallback?.Invoke();
            return;
        }
        from.MoveEnemyArmyIcon(to.GetArmyIconPosition(worldSpace: true), () =>
        {
            to.ShowEnemyArmyIcon(animate: false, null);
            from.HideEnemyArmyIcon();
            moveFinishedCallback?.Invoke();
        });
    }

    public virtual IResourceCollectionEffectConfig? GetResourceCollectionEffectConfig(int provinceId, string currencyId) =>
        Find(provinceId) is { } view ? view.GetResourceCollectionEffectConfig(currencyId) : new DoNotShowResourceCollectionEffectConfig();

    protected abstract Vector2 GetProvinceCenter(int provinceId);
    protected abstract int GetProvinceIdAt(float x, float y);

    protected override void Destroyed()
    {
        foreach (ProvinceViewBase view in provincesViews)
            view.OnSimulateTouch -= SimulateTouch;
        base.Destroyed();
    }

    private ProvinceViewBase? Find(int provinceId) => provinceId < provincesViews.Length ? provincesViews[provinceId] : null;

    private void SimulateTouch(ProvinceViewBase view, Vector2 screenPosition) =>
        OnSimulateTouch?.Invoke(Array.IndexOf(provincesViews, view), screenPosition);

    public sealed record TouchData(int provinceId, TouchedPart touchedPart, string tag) : ITouchData;
}
