using Viruzurive.BattleScene.Status;

namespace Viruzurive.BattleScene.Hud.Gladiator;

/// <summary>The buttons with which the player stops watching a battle between others, or pauses it for a closer look.</summary>
public sealed class UiGameHudGladiatorLeave : HudPart
{
    public required GladiatorButton leaveView { get; init; }
    public required GladiatorButton pauseView { get; init; }

    /// <summary>Says which side the player has bet on.</summary>
    public required Label bet { get; init; }
    public bool isPaused { get; private set; }

    private static BattleLogicStatusProvider? Status => BattleInjection.current?.ServicesProvider?.Get<BattleLogicStatusProvider>();

    /// <summary>Stops watching: the rest of the battle is simulated at once.</summary>
    public void Leave()
    {
        if (leaveView.status == GladiatorButton.Status.DISABLED)
            return;
        scene.context.EnableAutoBattle();
        BattleInjection.current?.ServicesProvider?.Get<IAnalyticsTracker>()?.TrackEvent("BetWatchStop");
        leaveView.SetDisabled();
        if (!isPaused)
            return;
        UnpauseAction();
        pauseView.sceneObject.active = false;
    }

    public void Pause()
    {
        if (isPaused)
            UnpauseAction();
        else
            PauseAction();
    }

    public void PauseAction()
    {
        if (isPaused || Status is not { } status)
            return;
        pauseView.SetDisabled();
        isPaused = true;
        status.LockBattleLogic();
    }

    public void UnpauseAction()
    {
        if (!isPaused || Status is not { } status)
            return;
        pauseView.SetNormal();
        isPaused = false;
        status.UnlockBattleLogic();
    }
}
