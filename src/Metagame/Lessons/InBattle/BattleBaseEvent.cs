using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Pause;
using Viruzurive.BattleScene.Status;
using Viruzurive.Common.Stores;

namespace Viruzurive.Metagame.Lessons.InBattle;

/// <summary>A moment in a battle. While the player pauses it waits.</summary>
public abstract class BattleBaseEvent(IGameServicesProvider services) : ListeningObject, ITutorialEvent
{
    private readonly IPauseController? pauseController = services.Get<IPauseController>();
    private readonly NewsOfTheRound? news = services.Get<NewsOfTheRound>();

    public event Action? OnRaised;

    protected IPreferences preferences { get; } = services.Require<IPreferences>();
    protected BattleLogicStatusProvider battleLogicStatusProvider { get; } = services.Require<BattleLogicStatusProvider>();

    public bool IsBattleTutorialCompleted() => preferences.GetInt(ITutorialStorage.FirstBattleKey) != 0;

    /// <summary>
    /// Checks whether a tip that can also be shown another time may be shown now. Only one such tip is shown in each round.
    /// </summary>
    /// <returns>Whether the battle goes on and the player hasn't heard of anything else in this round.</returns>
    protected bool IsFirstNews() =>
        SceneManager.Context is not { winner: not null } && news?.Take(SceneManager.Match?.team1.round ?? 0) != false;

    protected void TryRaiseEvent()
    {
        if (pauseController is not null)
        {
            pauseController.OnViewClosed -= TryRaiseEvent;
            if (pauseController.isShown)
            {
                pauseController.OnViewClosed += TryRaiseEvent;
                return;
            }
        }
        OnRaised?.Invoke();
    }
}

/// <summary>Allows one piece of news in each round, so that the player isn't told two things at once.</summary>
public sealed class NewsOfTheRound
{
    private int lastRound = -1;

    public bool Take(int round)
    {
        if (round == lastRound)
            return false;
        lastRound = round;
        return true;
    }
}
