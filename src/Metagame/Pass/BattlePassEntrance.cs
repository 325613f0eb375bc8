/*
 * Connects the battle pass button on the map with the pass itself. The loader takes the button and
 * its marker from the view, and registers one object that opens the pass and reveals the button,
 * and another that keeps the count of ready rewards. Both read the present state when created and
 * then follow events.
 */
using Viruzurive.Core.Windows.Elements;
using Viruzurive.Metagame.Warmode.Screen;
using Viruzurive.Player.Pass;
using Viruzurive.PlayerView.Profile.ClientModes;

namespace Viruzurive.Metagame.Pass;

/// <summary>Loads the pass's button on the map.</summary>
public sealed class BattlePassEntranceLoader : ObjectUnderProfiler, IClientModeEntitiesLoader
{
    /// <summary>
    /// The view, the unlock condition, the pass and its rewards must be registered before this
    /// call. All work is done within it, so the callback, if given, hears true before it returns.
    /// </summary>
    public void LoadModeEntities(IGameServicesProvider servicesProvider, Action<bool>? resultCallback)
    {
        WarmodeView view = servicesProvider.Require<WarmodeView>();
        servicesProvider.Register(
            new BattlePassEntrance(
                servicesProvider.Require<IBattlePassUnlockCondition>(),
                servicesProvider.Require<IBattlePass>(),
                view.battlePassButton
            ),
            GameData.Warmode
        );
        servicesProvider.Register(
            new BattlePassButtonMarker(view.battlePassMarker, servicesProvider.Require<IBattlePassRewardsInfo>()),
            GameData.Warmode
        );
        resultCallback?.Invoke(true);
    }
}

public sealed class BattlePassEntrance : ListeningObject
{
    private readonly Button button;

    public BattlePassEntrance(IBattlePassUnlockCondition unlockCondition, IBattlePass battlePass, Button button)
    {
        this.button = button;
        button.clicked = battlePass.Show;
        // The condition may already be satisfied, so it is read here as well as listened to. The
        // button appears when it is met, and nothing here hides it again.
        button.sceneObject.active = unlockCondition.satisfied;
        Listen(() => unlockCondition.OnSatisfied += Show, () => unlockCondition.OnSatisfied -= Show);
    }

    private void Show() => button.sceneObject.active = true;
}

/// <summary>How many rewards lie ready.</summary>
public sealed class BattlePassButtonMarker : ListeningObject
{
    private readonly EventMarker marker;
    private readonly IBattlePassRewardsInfo rewards;

    public BattlePassButtonMarker(EventMarker marker, IBattlePassRewardsInfo rewards)
    {
        (this.marker, this.rewards) = (marker, rewards);
        Listen(() => rewards.OnChanged += Count, () => rewards.OnChanged -= Count);
        // The event tells of changes alone, so the first count has to be made here.
        Count();
    }

    private void Count() => marker.SetEventsTotal(rewards.readyRewardsTotal);
}
