using Viruzurive.Player.Duels.Results;
using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.Metagame.Duels.Battles;

/// <summary>Offers to go on with a duel that was cut short. A player who doesn't want to has lost it.</summary>
public sealed class ContinuePvpBattleAutoEvent(
    IWidgetsStatusProvider widgetsStatusProvider,
    IPvpBattleRecover battleRecover,
    IQuestionDialog questionDialog
) : MetagameAutoEvent(widgetsStatusProvider)
{
    protected override void RunEvent() =>
        battleRecover.CheckInterruptedBattleExists(exists =>
        {
            if (!exists)
                GiveUp();
            else
                questionDialog.ShowDecisionId("pvp/ID_CONTINUE_INTERRUPTED_BATTLE_QUESTION", goOn =>
                {
                    if (!goOn)
                        GiveUp();
                    else
                        battleRecover.ContinueInterruptedBattle(started =>
                        {
                            if (!started)
                                GiveUp();
                        });
                });
        });

    private void GiveUp()
    {
        battleRecover.FinishInterruptedBattle();
        OnEventShown();
    }
}

/// <summary>Shows how the player's attacks ended, and who attacked him while he was away.</summary>
public sealed class PvpResultsAutoEvent(IWidgetsStatusProvider widgetsStatusProvider, IPvpChampionship pvpChampionship)
    : MetagameAutoEvent(widgetsStatusProvider)
{
    protected override void RunEvent() => pvpChampionship.SyncResults(OnEventShown);
}
