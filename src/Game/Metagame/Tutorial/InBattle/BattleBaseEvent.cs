/*
 * Base for battle events of the tutorial, whose subclasses call TryRaiseEvent when their moment
 * comes. If the pause view is shown, the raise is put off until that view closes. Without a pause
 * controller OnRaised fires at once.
 */
using Viruzurive.Common.Stores;
using Viruzurive.Game.BattleScene.Pause;
using Viruzurive.Game.BattleScene.Status;

namespace Viruzurive.Game.Metagame.Tutorial.InBattle;

/// <summary>A moment in a battle. While the player pauses it waits.</summary>
public abstract class BattleBaseEvent(IGameServicesProvider services) : ListeningObject, ITutorialEvent
{
    /// <summary>Set once the first battle is behind the player.</summary>
    public const string BattleTutorialCompletedKey = "TUTCOMP_CONFIRM";

    private readonly IPauseController? pauseController = services.Get<IPauseController>();

    public event Action? OnRaised;

    protected IPreferences preferences { get; } = services.Require<IPreferences>();
    protected BattleLogicStatusProvider battleLogicStatusProvider { get; } = services.Require<BattleLogicStatusProvider>();

    public bool IsBattleTutorialCompleted() => preferences.GetInt(BattleTutorialCompletedKey) != 0;

    protected void TryRaiseEvent()
    {
        if (pauseController is not null)
        {
            // Removing first keeps a single subscription, so two tries during one pause give one
            // raise. It also clears the subscription when OnViewClosed itself has led here.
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
