/*
 * Turns clicks and touches on the campaign's map into events, and passes orders to show something
 * on to the grid, the markers and the buttons. WarmodeViewTemplate binds its buttons to the public
 * click methods, while touches on the map arrive in ProcessTouchAt. The grid and the announcements
 * may be absent, and calls meant for them are then dropped. ShowConquest is the exception, since
 * it reports back even when it has nothing to play.
 */
using Viruzurive.Core.Windows.Elements;
using Viruzurive.Metagame.Warmode.Conquest;
using Viruzurive.Metagame.Warmode.Map;
using Viruzurive.Metagame.Warmode.Map.Grid;
using Viruzurive.Player.Storehouse;

namespace Viruzurive.Metagame.Warmode.Screen;

/// <summary>The screen of the campaign's map.</summary>
public sealed class WarmodeView : ConquestMapView, IWarmodeView
{
    /// <summary>
    /// WarmodeViewTemplate gives the button this name, so code that looks for it by name should use
    /// the constant.
    /// </summary>
    public const string PvpButtonName = "Pvp";

    public event Action<int>? OnProvinceArmyTouched;
    public event Action<int, string>? OnProvinceResourceTouched;
    public event Action? OnResourcesTouched;
    public event Action? OnExitChapter;
    public event Action? OnCollectAllResources;
    public event Action? OnSpellBookTouched;
    public event Action? OnX2ExpTouched;
    public event Action? OnPvPModeActivated;

    public required Button pvpButton { get; init; }
    public required EventMarker pvpMarker { get; init; }
    public required Button battlePassButton { get; init; }
    public required EventMarker battlePassMarker { get; init; }
    public required GrabAllResourcesButton grabResourcesButton { get; init; }
    public required Button exitChapterButton { get; init; }
    public required EventMarker spellbookMarker { get; init; }

    /// <summary>The column of buttons beside the map.</summary>
    public required Transform buttons { get; init; }

    /// <summary>The badge on the button that leads to the town.</summary>
    public required EventMarker cityMarker { get; init; }

    public required PointedProvince pointedProvince { get; init; }

    /// <summary>The buttons that announce something beside the map.</summary>
    public IWarmodeAnnouncementsView? announcementsView { get; init; }

    /// <summary>
    /// Without a grid the callback is not called, so a caller must not rely on it before the grid
    /// exists. The same holds for the two methods below.
    /// </summary>
    public void ShowEnemyArmyAt(int provinceId, bool animate, Action? animationFinishedCallback) =>
        provincesGrid?.ShowEnemyArmyAt(provinceId, animate, animationFinishedCallback);

    public void ShowEnemyArmyAttackAt(int provinceId, Action? animationFinishedCallback) =>
        provincesGrid?.ShowEnemyArmyAttackAt(provinceId, animationFinishedCallback);

    public void MoveArmy(int fromProvinceId, int toProvinceId, Action? moveFinishedCallback) =>
        provincesGrid?.MoveEnemyArmy(fromProvinceId, toProvinceId, moveFinishedCallback);

    /// <summary>
    /// Plays the conquest over the province and hands landed to the scene.
    /// </summary>
    public void ShowConquest(int provinceId, string name, Action landed)
    {
        // The province id serves as an index into the views. With 20 views, the ids -1 and 20 both
        // find nothing instead of throwing. Then landed is called at once, so that a caller
        // waiting for it can go on.
        if ((provincesGrid as ProvinceGrid)?.provincesViews.ElementAtOrDefault(provinceId) is not { } province)
        {
            landed();
            return;
        }
        ConquestScene conquest = transform.MakeView<ConquestScene>(ConquestTemplate.Path);
        conquest.transform.SetAsFirstSibling(); // below the buttons
        conquest.Play(province, name, landed);
    }

    public void ShowGrabAllResourcesButton(bool show) => grabResourcesButton.Show(show);

    public void ShowExitChapterButton(bool show) => exitChapterButton.sceneObject.active = show;

    public void SetSpellbookActivities(int count) => spellbookMarker.SetEventsTotal(count);

    public void X2ExpChanged(bool unlocked, bool available, int timeLeft) => announcementsView?.X2ExpChanged(unlocked, available, timeLeft);

    /// <summary>
    /// Gives null without a grid; WarmodeModel.EffectFrom answers a null with a config that shows
    /// no effect.
    /// </summary>
    public IResourceCollectionEffectConfig? GetResourceCollectionEffectConfig(int provinceId, string currencyId) =>
        provincesGrid?.GetResourceCollectionEffectConfig(provinceId, currencyId);

    public void OnPvPButtonClicked() => OnPvPModeActivated?.Invoke();

    public void GrabAllResourcesButtonClicked() => OnCollectAllResources?.Invoke();

    public void ResourcesButtonClicked() => OnResourcesTouched?.Invoke();

    public void ExitChapterButtonClicked() => OnExitChapter?.Invoke();

    public void SpellBookButtonClicked() => OnSpellBookTouched?.Invoke();

    public void X2ExpButtonClicked() => OnX2ExpTouched?.Invoke();

    /// <summary>
    /// The flag is inverted: a covered map passes false to the panel, an uncovered one true.
    /// </summary>
    protected override void ShowCovered(bool isCovered) => infoPanel.LetReachMoreCoins(!isCovered);

    /// <summary>
    /// Only armies and resources are handled here; a touch on another part raises neither event. A
    /// resource also sends its tag, since one province can have several currencies.
    /// </summary>
    protected override void ProcessTouchAt(ITouchData touchedProvinceData)
    {
        if (touchedProvinceData.touchedPart == TouchedPart.Army)
            OnProvinceArmyTouched?.Invoke(touchedProvinceData.provinceId);
        else if (touchedProvinceData.touchedPart == TouchedPart.Resource)
            OnProvinceResourceTouched?.Invoke(touchedProvinceData.provinceId, touchedProvinceData.tag);
    }

    /// <summary>
    /// Both buttons start hidden here, while WarmodeViewTemplate hides only their markers. Whoever
    /// offers duels or the battle pass has to switch the button itself on.
    /// </summary>
    protected override void Created()
    {
        base.Created();
        pvpButton.sceneObject.active = battlePassButton.sceneObject.active = false;
    }

    /// <summary>
    /// Closing comes first, while the base class has not yet cleaned up.
    /// </summary>
    protected override void Destroyed()
    {
        CloseInstantly();
        base.Destroyed();
    }
}

/// <summary>The buttons that announce something beside the map.</summary>
public interface IWarmodeAnnouncementsView
{
    void X2ExpChanged(bool unlocked, bool available, int timeLeft);
}
