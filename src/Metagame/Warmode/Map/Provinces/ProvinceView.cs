/*
 * Arranges what stands on a province: a banner, income badges, an army and the attack signs. The
 * picture depends on two things, the reach last given to ShowReach and whether the army's object
 * is active. Showing or hiding the army therefore runs ShowReach again with the kept reach.
 * AddCurrency makes the badges, and Place lays them out, by the layout from ApplyLayout in the
 * user's own province and around the attack sign elsewhere. GetPartAt tells which part lies under
 * a point.
 */
using Viruzurive.Engine.Pointers;
using Viruzurive.Metagame.Warmode.Map.Grid;
using Viruzurive.Metagame.Warmode.Map.Layout;
using Viruzurive.Player.Storehouse;

namespace Viruzurive.Metagame.Warmode.Map.Provinces;

public abstract class ProvinceView : ProvinceViewBase
{
    private const float MoveDelay = 1;
    private const float MoveSeconds = 2;

    /// <summary>The distances between the attack sign and the icon beside it, and between icons without a bar.</summary>
    private const float BesideSign = .92f,
        BetweenIcons = .78f;

    private static readonly LayoutElementSettings noPlace = new(Vector3.Zero, 0, Vector3.One);

    private readonly List<ProvinceCurrencyViewBase> currencies = [];
    /// <summary>
    /// Empty until ApplyLayout; an index past its end falls back to noPlace.
    /// </summary>
    private LayoutElementSettings[] currenciesLayout = [];
    /// <summary>
    /// Kept so that a change of the army can redraw the signs without asking the caller for the
    /// reach again.
    /// </summary>
    private ProvinceReach reach;

    public required IViewTemplate<ProvinceCurrencyViewBase> currencyViewPrefab { get; init; }
    public required Transform currenciesViewParent { get; init; }
    public required EnemyArmyIcon enemyArmyIcon { get; init; }

    /// <summary>
    /// The player's banner, the enemy's banner, and the sign of a province that can be attacked now. An army has a sign of its own.
    /// </summary>
    public required SceneObject userBanner { get; init; }
    public required SceneObject enemyBanner { get; init; }
    public required SceneObject attackSign { get; init; }
    public required SceneObject armyAttackSign { get; init; }

    public override void AddCurrency(string currencyId, int maxAmount)
    {
        if (Find(currencyId) is { } known)
        {
            known.limit = maxAmount; // the storehouse may have grown
            return;
        }
        ProvinceCurrencyViewBase badge = currencyViewPrefab.Instantiate(currenciesViewParent);
        // The object's name is the key by which Find and GetPartAt know the badge, so it must stay
        // the currency's id.
        badge.sceneObject.name = currencyId;
        (badge.limit, badge.currencyId) = (maxAmount, currencyId);
        currencies.Add(badge);
        Place(currencies.Count - 1);
    }

    public override void SetCurrencyAmount(string currencyId, int amount)
    {
        // A currency that was not added first is ignored.
        if (Find(currencyId) is not { } badge)
            return;
        badge.SetAmount(amount);
        // The icon loses its colour in one case: the province is the user's and holds less than 1.
        // Elsewhere it stays coloured even at 0.
        badge.ActivateCurrencyIcon(amount >= 1 || !belongsToUser);
    }

    public override IResourceCollectionEffectConfig? GetResourceCollectionEffectConfig(string currencyId) =>
        Find(currencyId)?.GetResourceCollectionEffectConfig();

    public override void ShowEnemyArmyIcon(bool animate, Action? animationFinishedCallback)
    {
        // The icon is switched before ShowReach, which reads its active state to choose the sign
        // and to place the badges.
        enemyArmyIcon.Show(animate, animationFinishedCallback);
        ShowReach(reach);
    }

    public override void HideEnemyArmyIcon()
    {
        enemyArmyIcon.Hide();
        ShowReach(reach);
    }

    public override (TouchedPart, string) GetPartAt(float x, float y)
    {
        // The order settles overlaps: the army comes before the badges, and the badges before the
        // attack sign. Among badges, the one added first wins.
        if (enemyArmyIcon.ContainsPoint(x, y) || IsOn(armyAttackSign))
            return (TouchedPart.Army, "");
        foreach (ProvinceCurrencyViewBase badge in currencies)
            if (badge.ContainsPoint(x, y))
                return (TouchedPart.Resource, badge.sceneObject.name);
        return (IsOn(attackSign) ? TouchedPart.Province : TouchedPart.None, "");

        // The sign is tested by its own area, since it may hang over a neighbouring province.
        bool IsOn(SceneObject sign) => sign.activeInHierarchy && sign.Get<BoxArea>().Contains(new(x, y));
    }

    public override Vector3 GetArmyIconPosition(bool worldSpace) =>
        worldSpace ? enemyArmyIcon.transform.position : enemyArmyIcon.transform.localPosition;

    public override void MoveEnemyArmyIcon(Vector3 toPosition, Action? moveFinishedCallback)
    {
        Transform icon = enemyArmyIcon.transform;
        // The flight runs in world space, but the place to return to is kept in local space, so it
        // still holds if the province moves meanwhile.
        Vector3 home = icon.localPosition;
        armyAttackSign.active = false;
        world
            .tweens.Sequence()
            .AppendDelay(MoveDelay)
            .Append(world.tweens.To(() => icon.position, value => icon.position = value, toPosition, MoveSeconds))
            .For(this)
            .Then(() =>
            {
                // Three seconds after the call the icon is put back, before the callback, which
                // thus finds it at home. The army's attack sign stays hidden until ShowReach next
                // decides about it.
                icon.localPosition = home;
                moveFinishedCallback?.Invoke();
            });
    }

    public override void ApplyLayout(ProvinceLayoutSettings layout)
    {
        // The whole view goes first, because Place may read the world position of a sign that
        // moves with it.
        layout.viewSetting.ApplyTo(transform);
        currenciesLayout = layout.resSettings;
        for (int i = 0; i < currencies.Count; i++)
            Place(i);
        layout.armyIconSettings.ApplyTo(enemyArmyIcon.transform);
    }

    public override void SetCenter(Vector2 center) => transform.position = new(center, 0);

    public void ShowReach(ProvinceReach reach)
    {
        this.reach = reach;
        userBanner.active = reach == ProvinceReach.Own;
        enemyBanner.active = reach != ProvinceReach.Own;
        // An army brings its own sign, so this one gives way to it.
        attackSign.active = reach == ProvinceReach.Near && !enemyArmyIcon.sceneObject.active;
        // Needs no test for the army: the sign is the army icon's child and is not seen while the
        // icon is hidden.
        armyAttackSign.active = reach == ProvinceReach.Near;
        for (int i = 0; i < currencies.Count; i++)
            Place(i);
    }

    protected override void Created() => HideEnemyArmyIcon();

    private ProvinceCurrencyViewBase? Find(string currencyId) => currencies.Find(badge => badge.sceneObject.name == currencyId);

    private void Place(int index)
    {
        Transform badge = currencies[index].transform;
        // Moves the badge so that its icon, not its own origin, lands on the place. If the icon
        // stands .36 to the left of the origin, the badge ends .36 to the right of the place.
        if (reach != ProvinceReach.Own)
            badge.position = PlaceBesideSign(index) + badge.position - currencies[index].currencyIconOrigin.position;
        else if (index < currenciesLayout.Length)
            currenciesLayout[index].ApplyTo(badge);
        else
            (badge.position, badge.localRotation) = (noPlace.position, noPlace.rotation);
    }

    // The icons of the rewards lie on both sides of the attack sign, or in its place if it is hidden.
    private Vector3 PlaceBesideSign(int index)
    {
        Vector3 sign = (enemyArmyIcon.sceneObject.active ? armyAttackSign : attackSign).transform.position;
        int after = currencies.Count - 1 - index;
        // In Far the row is centred: three icons stand at -.78, 0 and .78. Otherwise they
        // alternate from the last one back, beginning on the right: of three, the last stands at
        // .92, the middle one at -.92 and the first at 1.7. The whole-number division after / 2 is
        // what gives both icons of a pair the same distance.
        float aside =
            reach == ProvinceReach.Far
                ? (index - (currencies.Count - 1) / 2f) * BetweenIcons
                : (after % 2 == 0 ? 1 : -1) * (BesideSign + after / 2 * BetweenIcons);
        return sign + new Vector3(aside, 0, 0);
    }
}
