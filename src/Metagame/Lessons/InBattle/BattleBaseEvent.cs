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
        OnRaised?.Invoke();
    }
}
