/*
 * Starts a lesson after a lost battle whose level has a tip, judged when the victory popup reports
 * its result.
 */
using Viruzurive.BattleScene;
using Viruzurive.Metagame.Lessons.InBattle;

namespace Viruzurive.Metagame.Lessons.OnMap;

/// <summary>Comes when the player has lost a battle for which there is a tip.</summary>
[TutorialEvent("Warmode", "Warmode Level Tip Available")]
public sealed class FirstTipAppearedEvent : BattleBaseEvent
{
    public FirstTipAppearedEvent(IGameServicesProvider services)
        : base(services) =>
        Listen(
            () => battleLogicStatusProvider.OnVictoryPopupShown += PopupShown,
            () => battleLogicStatusProvider.OnVictoryPopupShown -= PopupShown
        );

    private void PopupShown(bool won)
    {
        // The pattern also rejects a missing current battle.
        if (won || BattleInjection.current is not { hasTipToPassLevel: true })
            return;
        // Stops first, so a later defeat doesn't raise it again.
        StopListening();
        TryRaiseEvent();
    }
}
