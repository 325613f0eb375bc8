using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Pause;
using Viruzurive.BattleScene.Status;
using Viruzurive.Common.Stores;

namespace Viruzurive.Metagame.Lessons.InBattle;

/// <summary>A moment in a battle. While the player pauses it waits.</summary>
public abstract class BattleBaseEvent(IGameServicesProvider services) : ListeningObject, ITutorialEvent
{
    private readonly IPauseController? pauseController = services.Get<IPauseController>();

    public event Action? OnRaised;

    protected IPreferences preferences { get; } = services.Require<IPreferences>();
    protected BattleLogicStatusProvider battleLogicStatusProvider { get; } = services.Require<BattleLogicStatusProvider>();

    /// <summary>Whether it is only about the fight, so that it would lie over the result once that is decided.</summary>
    protected virtual bool isForFight => false;

    public bool IsBattleTutorialCompleted() => preferences.GetInt(ITutorialStorage.FirstBattleKey) != 0;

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
        if (!isForFight || SceneManager.Context is not { winner: not null })
            OnRaised?.Invoke();
    }
}
