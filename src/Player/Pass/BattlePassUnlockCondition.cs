using Viruzurive.Player.City;

namespace Viruzurive.Player.Pass;

/// <summary>Whether there is a pass for this player.</summary>
public interface IBattlePassUnlockCondition
{
    /// <summary>Raised once, when the condition is fulfilled; never if it was fulfilled from the start.</summary>
    event Action OnSatisfied;

    bool satisfied { get; }
}

/// <summary>
/// The pass is available when the player's town is large enough for duels, and his clock doesn't show a time before the first season.
/// </summary>
public sealed class BattlePassUnlockCondition : ListeningObject, IBattlePassUnlockCondition
{
    private const int Founded = 1_598_918_400; // 1 September 2020

    private readonly ICityLevelProvider cityLevelProvider;
    private readonly int desiredCityLevel;
    private readonly IClock clock;

    public BattlePassUnlockCondition(ICityLevelProvider cityLevelProvider, int desiredCityLevel, IClock clock)
    {
        (this.cityLevelProvider, this.desiredCityLevel, this.clock) = (cityLevelProvider, desiredCityLevel, clock);
        if (satisfied)
            return;
        Listen(() => cityLevelProvider.OnCityLevelChanged += Check, () => cityLevelProvider.OnCityLevelChanged -= Check);
        if (!isFounded)
            Listen(() => clock.OnGameTimeChanged += Check, () => clock.OnGameTimeChanged -= Check);
    }

    public event Action? OnSatisfied;

    public bool satisfied => cityLevelProvider.currentCityLevel >= desiredCityLevel && isFounded;

    private bool isFounded => clock.gameTime >= Founded;

    private void Check(int levelOrTime)
    {
        if (!satisfied)
            return;
        StopListening();
        OnSatisfied?.Invoke();
    }
}
