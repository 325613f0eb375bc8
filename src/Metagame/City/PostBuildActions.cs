/*
 * Carries out what a finished grade of a building changes elsewhere: a hero, healing, quest
 * rewards, the speed and capacity of resources, or the arena's events. PostBuildActionFactory
 * reads the settings as JSON, picks the class by their "type" and gives it the services it needs.
 * Creating an action applies nothing yet; the change comes with Perform. Each Perform here calls
 * finishedCallback as its last step, before it returns.
 */
using System.Text.Json.Nodes;
using Viruzurive.Common.Texts;
using Viruzurive.Player.Arenas;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Money;
using Viruzurive.Player.Quests;
using Viruzurive.Player.Storehouse;
using Viruzurive.Player.Warmode;

namespace Viruzurive.Metagame.City;

/// <summary>A change outside the city that the finished grade of a house brings.</summary>
public interface IPostBuildAction
{
    /// <summary>
    /// The callback may be null. A new action has to call it on every path that succeeds, as those
    /// here do, or a caller that waits for it would not go on.
    /// </summary>
    void Perform(Action? finishedCallback);
}

/// <param name="unlockBuildingGradeId">The name of the grade that brings the hero, in the sheet "city".</param>
public sealed class UnlockHeroPostBuildAction(string heroId, int level, string unlockBuildingGradeId, IHeroesUnlocker unlocker)
    : ObjectUnderProfiler,
        IPostBuildAction
{
    /// <summary>
    /// The id is passed through TechName once, here. Use this property and not the constructor's
    /// parameter, which still holds the id as it was written in the settings.
    /// </summary>
    public string unlockHeroId { get; } = heroId.TechName();
    public int unlockHeroLevel { get; } = level;
    public string unlockBuildingGradeId { get; } = unlockBuildingGradeId;

    public void Perform(Action? finishedCallback)
    {
        unlocker.Unlock(unlockHeroId, unlockHeroLevel);
        finishedCallback?.Invoke();
    }
}

/// <param name="healing">The healing of wounded heroes. It begins with the house's first grade; later ones only make it faster.</param>
public sealed class IncreaseHealAmountPostBuildAction(int restoreAmount, IWarmodeStorage storage, IHealingProcessor? healing)
    : IPostBuildAction
{
    /// <summary>The health that comes back each minute.</summary>
    public int restoreAmount { get; } = restoreAmount;

    public void Perform(Action? finishedCallback)
    {
        // The amount is set before healing resumes, so that healing starts with the new value.
        // Healing is null for every grade but the first, and then only the amount changes.
        storage.SetHeroesGeneralHealAmount(restoreAmount);
        healing?.Resume();
        finishedCallback?.Invoke();
    }
}

public sealed class IncreaseQuestsRewardsPostBuildAction(int rewardMultiplier, IQuestsStorage storage, IQuestsManager[] questsManagers)
    : IPostBuildAction
{
    public void Perform(Action? finishedCallback)
    {
        // The multiplier has to be stored before the managers are told to update, so that the new
        // value is in place when they work out their rewards.
        storage.rewardMultiplier = rewardMultiplier;
        foreach (IQuestsManager quests in questsManagers)
            quests.UpdateQuestsReward();
        finishedCallback?.Invoke();
    }
}

public sealed class ResourcesSpeedUpPostBuildAction(
    string[] currencies,
    int unlockSpeedUpLevel,
    ICurrencyRepository currencyRepository,
    IResourcesAccelerator resourcesAccelerator
) : ObjectUnderProfiler, IPostBuildAction
{
    public void Perform(Action? finishedCallback)
    {
        // Select is lazy: the names become currency ids only while SetLevel goes through them. A
        // failure in GetCurrencyId would thus show up inside SetLevel.
        resourcesAccelerator.SetLevel(currencies.Select(currencyRepository.GetCurrencyId), unlockSpeedUpLevel);
        finishedCallback?.Invoke();
    }
}

public sealed class ResourcesCapacityPostBuildAction(
    string[] currencies,
    int unlockCapacityLevel,
    ICurrencyRepository currencyRepository,
    IResourcesStorageCapacityProvider capacityProvider
) : ObjectUnderProfiler, IPostBuildAction
{
    /// <summary>
    /// Takes the same path as ResourcesSpeedUpPostBuildAction, with the names turned into ids
    /// during the call, but sets the level of the storage capacity.
    /// </summary>
    public void Perform(Action? finishedCallback)
    {
        capacityProvider.SetLevel(currencies.Select(currencyRepository.GetCurrencyId), unlockCapacityLevel);
        finishedCallback?.Invoke();
    }
}

public sealed class StartArenaEventsPostBuildAction(
    IArenaModeEventsRepository arenaModeEventsRepository,
    IAnalyticsTracker analyticsTracker
) : IPostBuildAction
{
    public void Perform(Action? finishedCallback)
    {
        // Access is unlocked for all modes before any notifications are activated, so none can
        // call the player to a mode that is still waiting for its turn in this loop.
        foreach (IArenaModeAccessUnlocker unlocker in arenaModeEventsRepository.AccessUnlockers)
            unlocker.UnlockAccess();
        foreach (IArenaModeNotificationRegulator regulator in arenaModeEventsRepository.NotificationRegulators)
            regulator.Activate();
        analyticsTracker.TrackSocialAddToCartEvent();
        finishedCallback?.Invoke();
    }
}

internal sealed class EmptyPostBuildAction : IPostBuildAction
{
    /// <summary>
    /// Does nothing but call back, so a caller that waits for the end goes on at once.
    /// </summary>
    public void Perform(Action? finishedCallback) => finishedCallback?.Invoke();
}

public interface IPostBuildActionFactory
{
    IPostBuildAction CreateAction(string buildingName, int grade, string settings);
}

/// <summary>Makes the actions from their settings. A new kind of action needs a line here.</summary>
public sealed class PostBuildActionFactory(IGameServicesProvider services) : IPostBuildActionFactory
{
    /// <summary>
    /// Settings such as {"type":"res_capacity","res":"gold;wood","level":2} give a
    /// ResourcesCapacityPostBuildAction for "gold" and "wood" at level 2. The text must be valid
    /// JSON, or Parse throws. A missing or unknown type ends in an ArgumentException, so a misspelt
    /// setting is noticed when the action is made and not when it is performed.
    /// </summary>
    public IPostBuildAction CreateAction(string buildingName, int grade, string settings)
    {
        JsonNode json = JsonNode.Parse(settings)!;
        // Asked for before the type is known, so it is needed even for actions that have nothing
        // to do with currencies.
        ICurrencyRepository currencies = services.Require<ICurrencyRepository>();
        // Two kinds depend on more than the settings. "unlock_hero" looks up the name of the grade
        // by building and grade, and "heal" fetches the healing processor for grade 1 only,
        // leaving it null for later grades. The rest ignore buildingName and grade.
        return Text("type") switch
        {
            "unlock_hero" => new UnlockHeroPostBuildAction(
                Text("heroId"),
                Number("level"),
                services.Require<ICityBuildingStructure>().GetBuildingBy(buildingName)?.GetGradeLocalizationId(grade) ?? "",
                new GivenHeroesUnlocker(
                    services.Require<IHeroesUnlocker>(),
                    services.Require<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY)
                )
            ),
            "heal" => new IncreaseHealAmountPostBuildAction(
                Number("amount"),
                services.Require<IWarmodeStorage>(),
                grade == 1 ? services.Get<IHealingProcessor>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER) : null
            ),
            "inc_quest_reward" => new IncreaseQuestsRewardsPostBuildAction(
                Number("multiplier"),
                services.Require<IQuestsStorage>(),
                [.. QuestsLoadingOperation.Kinds.Select(kind => services.Require<IQuestsManager>(kind))]
            ),
            "res_speed_up" => new ResourcesSpeedUpPostBuildAction(
                Text("res").Split(';'),
                Number("level"),
                currencies,
                services.Require<IResourcesAccelerator>()
            ),
            "res_capacity" => new ResourcesCapacityPostBuildAction(
                Text("res").Split(';'),
                Number("level"),
                currencies,
                services.Require<IResourcesStorageCapacityProvider>()
            ),
            "colliseum" => new StartArenaEventsPostBuildAction(
                services.Require<IArenaModeEventsRepository>(),
                services.Require<IAnalyticsTracker>()
            ),
            string type => throw new ArgumentException($"Unknown post action type {type}."),
        };

        // A missing key gives an empty text, but a value of another kind, such as a number, makes
        // GetValue throw.
        string Text(string key) => json[key]?.GetValue<string>() ?? "";
        // A missing key gives 0, so a forgotten "level" or "amount" raises no error and goes into
        // the action as 0. A number written in quotes throws.
        int Number(string key) => json[key]?.GetValue<int>() ?? 0;
    }
}
