using Viruzurive.Metagame.Warmode.Map;
using Viruzurive.Player.Storehouse;

namespace Viruzurive.Metagame.Warmode.Screen;

public interface IWarmodeView : IConquestMapView, IEnemyArmyMoveController, IResourcesCollectionEffectParametersProvider
{
    event Action<int> OnProvinceArmyTouched;

    /// <summary>Raised when an income badge was touched, with the province's id and the currency's id.</summary>
    event Action<int, string> OnProvinceResourceTouched;
    event Action OnResourcesTouched;
    event Action OnExitChapter;
    event Action OnCollectAllResources;
    event Action OnSpellBookTouched;
    event Action OnX2ExpTouched;
    event Action OnPvPModeActivated;

    void ShowEnemyArmyAt(int provinceId, bool animate, Action? animationFinishedCallback);
    void ShowEnemyArmyAttackAt(int provinceId, Action? animationFinishedCallback);

    /// <summary>The player's banner falls onto a province that he has won.</summary>
    /// <param name="landed">Called when it stands.</param>
    void ShowConquest(int provinceId, string name, Action landed);
    void ShowGrabAllResourcesButton(bool show);
    void ShowExitChapterButton(bool show);
    void SetSpellbookActivities(int count);
    void X2ExpChanged(bool unlocked, bool available, int timeLeft);
}

public interface IEnemyArmyMoveController
{
    void MoveArmy(int fromProvinceId, int toProvinceId, Action? moveFinishedCallback);
}

/// <summary>Tells from where collected coins fly.</summary>
public interface IResourcesCollectionEffectParametersProvider
{
    IResourceCollectionEffectConfig? GetResourceCollectionEffectConfig(int provinceId, string currencyId);
}
