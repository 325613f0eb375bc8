namespace Viruzurive.Metagame.BattleSetup.Preparation;

/// <summary>Asks the player to confirm a battle, and then loads it.</summary>
public interface IBattleLoader
{
    event Action OnBattleConfirmed;

    /// <param name="showNotFullTeamWarning">Whether to warn the player that his team still has room for another hero.</param>
    void TryConfirmBattle(IBattleConfig config, bool showNotFullTeamWarning);

    /// <summary>Loads the battle. Call this only after it was confirmed.</summary>
    void LoadBattle();
}

public sealed class GameFlowBattleLoader(IMessageDialog messageDialog, IQuestionDialog questionDialog, IBattleRegimeStarter battleStarter)
    : IBattleLoader
{
    private IBattleConfig? battleConfig;

    public event Action? OnBattleConfirmed;

    public void TryConfirmBattle(IBattleConfig config, bool showNotFullTeamWarning)
    {
        battleConfig = config;
        if (!config.playerHeroesIds.Any())
            messageDialog.ShowMessageId("default/ID_SELECT_ATTACK_TEAM", closedCallback: null);
        else if (showNotFullTeamWarning)
            questionDialog.ShowQuestionId("default/ID_USE_PARTIAL_TEAM", OnPartialTeamUseQuestionAnswerReceived);
        else
            OnBattleConfirmed?.Invoke();
    }

    public void LoadBattle() =>
        battleStarter.StartBattleRegime(battleConfig ?? throw new InvalidOperationException("No battle was confirmed."));

    private void OnPartialTeamUseQuestionAnswerReceived(bool accepted)
    {
        if (accepted)
            OnBattleConfirmed?.Invoke();
    }
}
