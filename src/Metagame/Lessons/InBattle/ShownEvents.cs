/*
 * Raises a lesson's event when the battle reports something worth explaining, such as a kindred
 * bonus, a refill of movement points, an evaded spell or a lucky one. ShownEvent does the work: it
 * subscribes, passes over signals that come after the battle is won, and otherwise stops listening
 * and raises. A derived class merely picks the signal, by returning a reference to the matching
 * field of BattleLogicStatusProvider.
 */
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Status;

namespace Viruzurive.Metagame.Lessons.InBattle;

/// <summary>The player has just seen something happen for the first time.</summary>
public abstract class ShownEvent : BattleBaseEvent
{
    protected ShownEvent(IGameServicesProvider services)
        : base(services)
    {
        // Both actions ask Signal afresh, because a lambda can't capture a ref local. Signal may
        // be called while the base constructor is still running, so an override should rely on its
        // argument and not on state that a derived constructor body sets.
        Listen(() => Signal(battleLogicStatusProvider) += OnEvent, () => Signal(battleLogicStatusProvider) -= OnEvent);
    }

    protected override bool isForFight => true;

    /// <summary>
    /// The result is a reference, so += and -= change the provider's own delegate and not a copy of
    /// it. For that the signal has to be a plain field: C# doesn't let other classes take a
    /// reference to an event.
    /// </summary>
    protected abstract ref Action? Signal(BattleLogicStatusProvider battle);

    private void OnEvent()
    {
        // The return comes before StopListening, which keeps the subscription for later. Without a
        // battle context there is no winner, and the event goes on to be raised.
        if (SceneManager.Context is { winner: not null })
            return; // it would lie over the victory, and comes in another battle
        StopListening();
        TryRaiseEvent();
    }
}

[TutorialEvent("Battle", "Battle Kindred Champions")]
public sealed class BattleKindredChampionsEvent(IGameServicesProvider services) : ShownEvent(services)
{
    protected override ref Action? Signal(BattleLogicStatusProvider battle) => ref battle.OnKindredChampions;
}

[TutorialEvent("Battle", "Battle Kindred Damned")]
public sealed class BattleKindredDamnedEvent(IGameServicesProvider services) : ShownEvent(services)
{
    protected override ref Action? Signal(BattleLogicStatusProvider battle) => ref battle.OnKindredDamned;
}

[TutorialEvent("Battle", "Battle Kindred Feat")]
public sealed class BattleKindredFeatEvent(IGameServicesProvider services) : ShownEvent(services)
{
    protected override ref Action? Signal(BattleLogicStatusProvider battle) => ref battle.OnKindredFeat;
}

[TutorialEvent("Battle", "Battle Kindred Nomads")]
public sealed class BattleKindredNomadsEvent(IGameServicesProvider services) : ShownEvent(services)
{
    protected override ref Action? Signal(BattleLogicStatusProvider battle) => ref battle.OnKindredNomads;
}

[TutorialEvent("Battle", "Battle Kindred Wise")]
public sealed class BattleKindredWiseEvent(IGameServicesProvider services) : ShownEvent(services)
{
    protected override ref Action? Signal(BattleLogicStatusProvider battle) => ref battle.OnKindredWise;
}

[TutorialEvent("Battle", "Battle Movepoints Refill")]
public sealed class BattleMovepointsRefillEvent(IGameServicesProvider services) : ShownEvent(services)
{
    protected override ref Action? Signal(BattleLogicStatusProvider battle) => ref battle.OnMovepointsRefill;
}

[TutorialEvent("Battle", "Battle Spell Evade")]
public sealed class BattleSpellEvadeEvent(IGameServicesProvider services) : ShownEvent(services)
{
    protected override ref Action? Signal(BattleLogicStatusProvider battle) => ref battle.OnSpellEvade;
}

[TutorialEvent("Battle", "Battle Spell Luck")]
public sealed class BattleSpellLuckEvent(IGameServicesProvider services) : ShownEvent(services)
{
    protected override ref Action? Signal(BattleLogicStatusProvider battle) => ref battle.OnSpellLuck;
}
