/*
 * Chooses an enemy army, its province and its time of arrival, and stores them as a pending army.
 * From then on the clock is watched until that time has come; then `OnArmyAppearedAtMap` is raised
 * and the watching stops. The state of an army lives in the storage, and only `waiting` and
 * `secondHand` are kept here, so a new spawner can take up the wait where the profile left it.
 */
using Viruzurive.Core.Device;
using Viruzurive.Player.City;
using Viruzurive.Player.Warmode;

namespace Viruzurive.Metagame.Warmode.Armies;

/// <summary>Creates enemy armies. They are kept in the profile, so an army also arrives while the player is in the town or away.</summary>
public sealed class ArmiesSpawner : ListeningObject, IArmiesSpawner
{
    private readonly IEnemyArmiesConfig config;
    private readonly IWarmodeStorage storage;
    private readonly IClock clock;
    private readonly IRandom<float> chance;
    private readonly IRandom<int> choice;
    private readonly ICityLevelProvider cityLevelProvider;
    private bool waiting;
    private SecondHand secondHand;

    public ArmiesSpawner(
        IEnemyArmiesConfig config,
        IWarmodeStorage storage,
        IClock clock,
        IRandom<float> chance,
        IRandom<int> choice,
        ICityLevelProvider cityLevelProvider
    )
    {
        (this.config, this.storage, this.clock) = (config, storage, clock);
        (this.chance, this.choice, this.cityLevelProvider) = (chance, choice, cityLevelProvider);
        // An army saved earlier has no one watching the clock for it yet.
        if (storage.GetPendingSpawnedArmy() is not null)
            Wait();
    }

    public event Action? OnNewArmySpawned;
    public event Action? OnArmyAppearedAtMap;

    /// <summary>
    /// A pending army counts from the very second of its arrival: with a stored time of 500 the
    /// answer is false at 499 and true at 500. A time of zero or less never counts.
    /// </summary>
    public bool hasSpawnedArmy =>
        storage.GetActiveArmy() is not null
        || storage.GetPendingSpawnedArmy() is not null && storage.GetPendingSpawnedArmyTime() is > 0 and var time && time <= clock.gameTime;

    /// <summary>
    /// Does nothing while an army is active. A pending army with a maximum level of 5 stays at city
    /// level 5 and may be replaced at 6, or when the config no longer lists it. If no army fits,
    /// the pending one is left as it is.
    /// </summary>
    public void SpawnArmy()
    {
        if (storage.GetActiveArmy() is not null)
            return;
        int cityLevel = cityLevelProvider.currentCityLevel;
        // A waiting army is replaced only when it has become too weak for the player.
        if (
            storage.GetPendingSpawnedArmy() is { } pending
            && config.availableArmies.Contains(pending.armyId)
            && config.GetArmyMaxLevel(pending.armyId) >= cityLevel
        )
            return;
        IReadOnlyList<string> armies = config.GetArmiesFor(cityLevel, storage.currentChapter);
        if (armies.Count > 0)
            SpawnArmy(armies[choice.Range(0, armies.Count)]);
    }

    public void SpawnArmy(string armyId)
    {
        // Both draws are made before anything is stored, so a failed one leaves the profile
        // untouched.
        int provinceId = SelectProvinceFor(armyId),
            delay = SelectArmyDestinationTime();
        if (provinceId < 0 || delay <= 0)
            return;
        storage.RemoveActiveArmy();
        storage.SetPendingSpawnedArmy(provinceId, armyId);
        storage.SetPendingSpawnedArmyTime(delay + clock.gameTime);
        storage.SetShouldMoveActiveArmy(false);
        OnNewArmySpawned?.Invoke();
        // If the clock is already watched this changes nothing, and the new time is still
        // respected, because it is read from the storage at each check.
        Wait();
    }

    private void Wait()
    {
        if (waiting)
            return;
        (waiting, secondHand) = (true, default);
        Listen(() => clock.OnGameTimeChanged += GameTimeChanged, () => clock.OnGameTimeChanged -= GameTimeChanged);
    }

    private void GameTimeChanged(int gameTime)
    {
        if (!secondHand.MovesTo(gameTime))
            return;
        if (!hasSpawnedArmy)
            return;
        // The wait is fully ended before the event is raised, so a listener may spawn the next
        // army at once and have its new wait kept.
        waiting = false;
        StopListening();
        OnArmyAppearedAtMap?.Invoke();
    }

    /// <summary>
    /// Walks along the summed weights until they reach the drawn number: with weights 30 and 70 a
    /// draw of 50 passes the first sum, 30, and stops at the second, 100. Without destinations in
    /// this chapter the result is -1, and `SpawnArmy` gives up.
    /// </summary>
    private int SelectProvinceFor(string armyId)
    {
        IArmyDestination[] destinations =
        [
            .. config.GetDestinations(armyId).Where(destination => destination.mapIndex == storage.currentChapter),
        ];
        int drawn = choice.Range(0, Math.Max(1, destinations.Sum(destination => destination.probability))),
            sum = 0;
        foreach (IArmyDestination destination in destinations)
            if ((sum += destination.probability) >= drawn)
                return destination.provinceId;
        return -1;
    }

    /// <summary>
    /// Each possible delay gets its own draw, with a growing chance. With delays of 60, 120 and 180
    /// and chances of .25, .5 and .75, draws of .4 and .3 give 120. If all fail the result is -1,
    /// and no army comes this time.
    /// </summary>
    private int SelectArmyDestinationTime()
    {
        float probability = config.arrivalProbability;
        for (
            int delay = config.initialArrivalTime;
            delay <= config.armyArrivalForehead;
            delay += config.foreheadStep, probability += config.arrivalProbabilityStep
        )
            if (probability > chance.Range(0, 1))
                return delay;
        return -1;
    }
}
