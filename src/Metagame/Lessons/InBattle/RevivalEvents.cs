/*
 * Tells lessons when fallen heroes can be brought back, in two ways. BattleNeedReviveUnitsEvent
 * answers the start of a revival by waiting in a coroutine until the death animations are over.
 * BattleReviveButtonIsActiveEvent goes through two stages: it listens for a hero's death first,
 * and then, if the button isn't ready yet, for its activation.
 */
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;

namespace Viruzurive.Metagame.Lessons.InBattle;

/// <summary>Comes when fallen heroes are about to be revived, once their deaths have been shown.</summary>
[TutorialEvent("Battle", "Battle Revive Units")]
public sealed class BattleNeedReviveUnitsEvent : BattleBaseEvent
{
    public BattleNeedReviveUnitsEvent(IGameServicesProvider services)
        : base(services)
    {
        Listen(() => battleLogicStatusProvider.OnStartRevive += StartRevive, () => battleLogicStatusProvider.OnStartRevive -= StartRevive);
    }

    private void StartRevive() => battleLogicStatusProvider.StartCoroutine(WaitForDeaths());

    private IEnumerator WaitForDeaths()
    {
        SceneManager scene = SceneManager.Running;
        // Input stays locked from here until the event has been raised, so the player can't act
        // while the deaths are still being shown.
        scene.uiGameHud.LockInput();
        // The loop runs over several frames, so it walks a copy that changes to deadUnits can't
        // disturb. With no team to revive the list is empty, and the event is raised without
        // waiting.
        foreach (Unit fallen in scene.context.teamToRevive?.deadUnits.ToArray() ?? [])
            while (scene.groundView.GetUnitById(fallen) is { isDeathCoroutinePlayed: true })
                yield return null;
        TryRaiseEvent();
        scene.uiGameHud.UnlockInput();
    }
}

/// <summary>A hero has fallen, and the button that brings him back can be pressed.</summary>
[TutorialEvent("Battle", "Battle Revive Button Is Active")]
public sealed class BattleReviveButtonIsActiveEvent : BattleBaseEvent
{
    public BattleReviveButtonIsActiveEvent(IGameServicesProvider services)
        : base(services)
    {
        Listen(
            () => battleLogicStatusProvider.OnUserUnitDied += UserUnitDied,
            () => battleLogicStatusProvider.OnUserUnitDied -= UserUnitDied
        );
    }

    private void UserUnitDied()
    {
        // The first subscription is dropped before the second one is made below, so another death
        // can't start this again.
        StopListening();
        if (BattleInjection.current is not { isReviveEnabled: true })
            return;
        // The button may be usable already, and then there is no activation to wait for. A missing
        // HUD counts as not usable and leads to the waiting branch.
        if (SceneManager.UiGameHud?.IsReviveButtonInteractable() == true)
            TryRaiseEvent();
        else
            Listen(
                () => battleLogicStatusProvider.OnReviveButtonActivated += ReviveButtonActivated,
                () => battleLogicStatusProvider.OnReviveButtonActivated -= ReviveButtonActivated
            );
    }

    private void ReviveButtonActivated()
    {
        StopListening();
        TryRaiseEvent();
    }
}
