/*
 * Steers a running battle from within a lesson: it holds or releases the battle's logic, moves the
 * camera, brings back fallen heroes, shows the victory and leaves the battle. A step starts in
 * HandleUserActions, or in the coroutine Act where it lasts over several frames. The short steps
 * call Complete at once, while the camera and the revival call it from a callback, so the lesson
 * doesn't run ahead of what is on the screen.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Revival;
using Viruzurive.BattleScene.Sequences;
using Viruzurive.BattleView;
using Viruzurive.BattleView.Sounds;

namespace Viruzurive.Metagame.Lessons.InBattle;

/// <summary>The battle stands still until everybody who holds it has let go.</summary>
[TutorialTask("Battle", "Lock Battle Logic")]
public sealed class LockBattleLogicTask(IGameServicesProvider services) : BattleTask(services)
{
    public override void HandleUserActions()
    {
        // The lock outlives this step, because Complete doesn't release it. The lesson needs a
        // later call of UnlockBattleLogic, or the battle stays still.
        battleLogicStatusProvider.LockBattleLogic();
        Complete();
    }
}

[TutorialTask("Battle", "Unlock Battle Logic")]
public sealed class UnlockBattleLogicTask(IGameServicesProvider services) : BattleTask(services)
{
    public override void HandleUserActions()
    {
        battleLogicStatusProvider.UnlockBattleLogic();
        Complete();
    }
}

/// <param name="parameters">The name of what is looked at.</param>
[TutorialTask("Battle", "Camera Look At")]
public sealed class CameraLookAtTask(IGameServicesProvider services, string parameters) : BattleTask(services)
{
    public override void HandleUserActions()
    {
        if (scene.world.scenes.FindObject(parameters) is { } target)
        {
            scene.gameCamera.TotorialLookAtWorld(target.transform.position, OnCameraMoved);
            return;
        }
        // A wrong name costs the lesson a camera move but doesn't stop it: the step completes
        // here, since OnCameraMoved will not be called.
        Log.Warning($"CameraLookAtTask ~ there is no [{parameters}] to look at");
        Complete();
    }

    private void OnCameraMoved() => battleLogicStatusProvider.StartCoroutine(Settle());

    private IEnumerator Settle()
    {
        // The callback comes from the camera's move, and two frames are let through before the
        // next step may start.
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        Complete();
    }
}

/// <summary>A click on whoever speaks brings all fallen heroes back, and the battle goes on.</summary>
[TutorialTask("Battle", "Revive Units")]
public sealed class ReviveUnitsTask(IGameServicesProvider services) : BattleTask(services)
{
    private readonly IDeadUnitsReviver? deadUnitsReviver = services.Get<IDeadUnitsReviver>();

    public override void HandleUserActions()
    {
        Revert();
        battleLogicStatusProvider.PopupEvent += OnPopupClick;
    }

    public override void IgnoreUserActions() => battleLogicStatusProvider.PopupEvent -= OnPopupClick;

    private void OnPopupClick()
    {
        // A click that finds nobody to revive leaves the subscription in place, so a later click
        // can still do it.
        if (scene.context.teamToRevive is not { } team || deadUnitsReviver is null)
            return;
        TellBegun();
        deadUnitsReviver.Revive(team, confirm: false, OnReviveCompleted);
        scene.context.TeamRevived();
    }

    private void OnReviveCompleted()
    {
        // The next turn starts here and not in OnPopupClick, so that it follows the end of the
        // revival.
        new NextTurnSequence().Start();
        Complete();
    }
}

/// <summary>Ends the battle with a victory, no matter who is still alive.</summary>
[TutorialTask("Battle", "Show Win Popup")]
public sealed class ShowWinPopupTask(IGameServicesProvider services) : LastingBattleTask(services)
{
    protected override IEnumerator Act()
    {
        scene.uiGameHud.LockInput();
        GameService.AudioPlayer.PlaySound(NameAudioHelper.BattleUiWin);
        bool isApplied = false;
        // The callback sets the flag and the loop below looks at it once a frame. If the callback
        // comes at once, no frame is spent waiting.
        BattleInjection.current!.ProcessSuccessBattleResult(_ => isApplied = true);
        while (!isApplied)
            yield return null;
        yield return scene.uiManager.Notification.victory.Show(tapTrigger: false);
        scene.uiGameHud.UnlockInput();
        TellBegun();
    }
}

[TutorialTask("Battle", "Leave Battle")]
public sealed class LeaveBattleTask(IGameServicesProvider services) : BattleTask(services)
{
    public override void HandleUserActions()
    {
        TellBegun();
        Complete();
        SceneManager.LeaveBattle();
    }
}
